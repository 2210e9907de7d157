/*
 * Lists the children on the account and starts the import of further ones through Singpass. The
 * list's request object goes to the page, and its retry to the refocus hook. A press on a card
 * opens the information screen and hands it the child together with the limits, merged from the
 * answer and the defaults. The button at the end announces that a return from Singpass is expected
 * and then opens the login link.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userService, type Dependent, type DependentList} from '../../api/userService';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {CardDescription, CardTitle} from '../../ui/cards/cardParts';
import {ImageCard} from '../../ui/cards/imageCards';
import {Header1, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';
import {Page} from '../../ui/page/Page';
import {ageOf, getDependentIcon} from './childRules';
import {useSingpassDependentsAuthEffect} from './useSingpassDependentsAuthEffect';

/**
 * Stands in until the list has answered, and for a limit that the answer leaves out.
 */
const defaultConfig: DependentList['config'] = {maxAge: 18, maxCount: 5};

/** The children on the account. */
export function DependentListScreen({navigation}: ScreenProps<'DependentsList'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const [list, fetch] = useGetApiEffect(userService.fetchDependents);
  useRefocusEffect(fetch.retry);
  const {singpassDependentsAuthUrl, expectReturn} = useSingpassDependentsAuthEffect(false);
  // Merged field by field, the answer winning: a config of {maxAge: 16} gives {maxAge: 16,
  // maxCount: 5}. Before the first answer the spread of undefined adds nothing, and the defaults
  // stand alone.
  const config = {...defaultConfig, ...list?.config};

  return (
    <Page title={t('AddedProfiles-AppHeader')} screenName="DependentListScreen" request={fetch}>
      <Header1 weight={FontWeight.ExtraBold} text={t('AddedProfiles-Title')} />
      <ParaMed
        weight={FontWeight.SemiBold}
        color={ColorName.LinenDarkest}
        text={t('AddProfile-Desc', {maxAge: config.maxAge})}
      />
      <View style={styles.cards}>
        {list?.dependents.map(child => (
          <ChildCard
            key={child.dependentId}
            child={child}
            onPress={() =>
              navigation.navigate(Navigation.DependentInformation, {
                dependentId: child.dependentId,
                dependent: {...child, config},
              })
            }
          />
        ))}
      </View>
      <NormalPrimaryButton
        text={t('Global-CTA-AddProfileViaSingpass')}
        borderRadius={Radius.Small}
        appAnalyticsId="Users-DependentList-AddProfileViaSingpass"
        onPress={() => {
          // Has to come before the link is opened, because a login that nobody announced is
          // ignored: a Singpass link that reaches the app without this press starts no sync.
          expectReturn();
          // Not awaited, since the login's result doesn't come through this promise but later, as
          // a deep link.
          void openLink(singpassDependentsAuthUrl);
        }}
      />
    </Page>
  );
}

/**
 * One child of the list. The icon is asked for without a status, so it is not the greyed one. The
 * warning sign has no text beside it and therefore carries the child's name in its accessibility
 * label.
 */
function ChildCard({child, onPress}: {child: Dependent; onPress: () => void}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Undefined if the year is missing, zero or not a number, and then the card has no age line. A
  // child of 2016 is shown as 10 throughout 2026.
  const age = ageOf(child.yearOfBirth);
  return (
    <ImageCard
      imageSource={getDependentIcon(child.gender) as number}
      imageWidth={64}
      imageHeight={64}
      behaviour={{onPress}}
      appAnalyticsId="Dependent-Info-Card"
    >
      <View style={styles.card}>
        <View style={styles.texts}>
          <CardTitle text={child.name} />
          {age === undefined ? null : <CardDescription text={t('AddProfile-Card-Age', {age})} />}
        </View>
        {child.isAdult ? (
          <Image
            source={AppAssets.images.icons.redWarning}
            style={styles.warning}
            accessibilityLabel={t('DependentInformation-NudgeCard-Warning-Title', {name: child.name})}
          />
        ) : null}
      </View>
    </ImageCard>
  );
}

const styles = StyleSheet.create({
  cards: {gap: 4},
  card: {flexDirection: 'row', alignItems: 'center'},
  texts: {flex: 1},
  warning: {width: 16, height: 16, marginLeft: defaultSpacing(SpacingType.Small)},
});
