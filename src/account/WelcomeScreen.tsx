/*
 * Shows a carousel that turns by itself, with dots under it, and below them the ways to sign up,
 * log in or change the language. The slides come from a constant list of text keys and images,
 * translated as each slide is drawn. The carousel reports the slide it stops at, that number is
 * kept as state, and the dots are drawn from it. The buttons hand over to other screens by
 * navigation; the language button waits for a feature flag.
 */
import React, {useState} from 'react';
import {Image, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {Navigation} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {SingpassUserFlow} from '../core/sharedTypes';
import {joinWithDelimiter} from '../core/text';
import {AppAssets} from '../assets/AppAssets';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {NormalPrimaryButton, NormalSecondaryButton} from '../ui/buttons/buttons';
import {Carousel} from '../ui/cards/Carousel';
import {STATUS_BAR_HEIGHT} from '../ui/theme/deviceMetrics';
import {PageDots} from '../ui/cards/PageDots';
import {BackgroundType, ScreenContainer} from '../ui/page/ScreenContainer';
import {Head0, Head3, ParaMed} from '../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';
import {useHomeLineHeight} from '../ui/theme/useSystemButtonsHeight';
import {Touchable} from '../ui/buttons/Touchable';

const {icons} = AppAssets.images;

/**
 * Slides in the order they are shown; the length also sets the number of dots. The titles are
 * translation keys, not texts. `titleLineThree` is spelled out as undefined where there is no
 * third line, so that under `as const` each member of the union has the property and `renderItem`
 * can destructure it.
 */
export const WELCOME_SCREEN_CONFIG_ITEMS = [
  {
    titleLineOne: 'Welcome-Page-One-Line-One',
    titleLineTwo: 'Welcome-Page-One-Line-Two',
    titleLineThree: undefined,
    image: icons.tavrin,
  },
  {
    titleLineOne: 'Welcome-Page-Two-Line-One',
    titleLineTwo: 'Welcome-Page-Two-Line-Two',
    titleLineThree: undefined,
    image: icons.stayActive,
  },
  {
    titleLineOne: 'Welcome-Page-Three-Line-One',
    titleLineTwo: 'Welcome-Page-Three-Line-Two',
    titleLineThree: undefined,
    image: icons.sleepBetter,
  },
  {
    titleLineOne: 'Welcome-Page-Four-Line-One',
    titleLineTwo: 'Welcome-Page-Four-Line-Two',
    titleLineThree: undefined,
    image: icons.eatHealthy,
  },
  {
    titleLineOne: 'Welcome-Page-Five-Line-One',
    titleLineTwo: 'Welcome-Page-Five-Line-Two',
    titleLineThree: 'Welcome-Page-Five-Line-Three',
    image: icons.earnZestCoinsAndRewards,
  },
] as const;

/**
 * Compared with the whole translated first line, so it must match that translation to the letter.
 * With any difference, the slide falls back to the small first line and large second one.
 */
const APP_NAME = 'Tavrin';
/**
 * Time between two automatic turns of the carousel, in milliseconds.
 */
const TURN_EVERY_MS = 4000;
const SIDE_ROOM = 48;
/**
 * Part of the window's height given to each picture. In a window 390 wide and 800 high, a picture
 * gets a box of 342 by 320.
 */
const PICTURE_SHARE = 0.4;

export function WelcomeScreen({navigation}: ScreenProps<'Welcome'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const isMultilingual = useFeatureFlag(featureToggleNames.multilingualToggle);
  const {width, height} = useWindowDimensions();
  // Added to the bottom padding of the scrolled content, so that the last row can be scrolled
  // clear of the system's strip at the bottom edge.
  const homeLine = useHomeLineHeight();
  // Index of the slide in view. `onSnap` writes it and `PageDots` reads it; 0 stands for the first
  // slide.
  const [page, setPage] = useState(0);
  // Worked out at each render, because `useWindowDimensions` renders the screen again when the
  // window changes, for example on rotation. It can't move into the static styles. The image is
  // drawn with "contain", so it fits into this box without being cropped or distorted.
  const picture = {width: width - SIDE_ROOM, height: height * PICTURE_SHARE};

  return (
    <ScreenContainer backgroundType={BackgroundType.light}>
      <ScrollView contentContainerStyle={[styles.page, {paddingBottom: medium + homeLine}]}>
        <Carousel
          data={WELCOME_SCREEN_CONFIG_ITEMS}
          width={width}
          autoPlayMs={TURN_EVERY_MS}
          onSnap={setPage}
          testID="welcome-carousel"
          renderItem={({titleLineOne, titleLineTwo, titleLineThree, image}) => {
            // Tamil begins with the name, and goes on with its mere ending.
            const [First, Second] = t(titleLineOne) === APP_NAME ? [Head0, Head3] : [Head3, Head0];
            // An undefined key is passed through and never reaches `t`. The first slide gives two
            // texts and undefined, and the check of `title[2]` below then draws no third line; the
            // fifth slide gives three texts.
            const title = [titleLineOne, titleLineTwo, titleLineThree].map(line => line && t(line));
            return (
              <View style={styles.slide}>
                {/* One sentence, whose lines differ in size. */}
                <View accessible role="heading" aria-label={joinWithDelimiter(title, ' ')}>
                  <First weight={FontWeight.ExtraBold} text={title[0]} textAlign="center" />
                  <Second
                    weight={FontWeight.ExtraBold}
                    text={title[1]}
                    textAlign="center"
                    numberOfLines={2}
                  />
                  {title[2] ? (
                    <Head0 weight={FontWeight.ExtraBold} text={title[2]} textAlign="center" />
                  ) : null}
                </View>
                <Image source={image} style={[styles.picture, picture]} resizeMode="contain" />
              </View>
            );
          }}
        />
        <View style={styles.dots}>
          <PageDots count={WELCOME_SCREEN_CONFIG_ITEMS.length} page={page} />
        </View>
        <View style={styles.ways}>
          <NormalPrimaryButton
            text={t('LoginScreen.SignUpWithSingpass')}
            appAnalyticsId="WelcomeScreen-SignUpWithSingpass"
            onPress={() =>
              navigation.navigate(Navigation.SingpassConsentScreen, {
                userFlow: SingpassUserFlow.SIGNUP,
                showBackButton: true,
              })
            }
          />
          <NormalSecondaryButton
            text={t('LoginScreen.LoginButtonText')}
            appAnalyticsId="WelcomeScreen-Login"
            onPress={() => navigation.navigate(Navigation.Login, {showBackButton: true})}
          />
          {/* Its place is kept: the flag may arrive while a finger is on the button above. */}
          <View style={styles.lastRow}>
            {isMultilingual ? (
              <Touchable
                style={styles.language}
                appAnalyticsId="WelcomeScreen-ChangeLanguage"
                onPress={() =>
                  navigation.navigate(Navigation.ChangeLanguageScreen, {backTo: Navigation.Welcome})
                }
              >
                <Image source={icons.globe} />
                <ParaMed
                  weight={FontWeight.SemiBold}
                  color={defaultColor(ColorType.Primary, 0)}
                  text={t('Global-CTA-Change-Language')}
                  layout={styles.besideGlobe}
                />
              </Touchable>
            ) : null}
          </View>
        </View>
      </ScrollView>
    </ScreenContainer>
  );
}

/**
 * These two must stand above `styles`, which reads them while the module loads. `WelcomeScreen`
 * stands higher up and may still use `medium`, since it runs after the module has loaded.
 */
const medium = defaultSpacing(SpacingType.Medium);
const small = defaultSpacing(SpacingType.Small);

/**
 * `flexGrow` lets a short page fill the window while a long one scrolls. `ways` takes the height
 * that is left and pushes its buttons to the bottom. `lastRow` and `language` share the minimum
 * height of 44; if one changes, change the other too, or the buttons above move when the language
 * button appears.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    paddingTop: STATUS_BAR_HEIGHT + defaultSpacing(SpacingType.Largest),
  },
  slide: {alignItems: 'center', paddingHorizontal: medium},
  picture: {marginTop: medium},
  dots: {marginVertical: medium},
  ways: {
    flex: 1,
    justifyContent: 'flex-end',
    gap: medium,
    paddingHorizontal: defaultSpacing(SpacingType.Base),
  },
  besideGlobe: {flexShrink: 1},
  lastRow: {minHeight: 44},
  language: {flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: small, minHeight: 44},
});
