import React, {type ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {pascalCase} from '../../core/text';
import {LinkLargeButton, NormalPrimaryButton} from '../buttons/buttons';
import {isiPhoneX} from '../theme/deviceMetrics';
import {ScreenContainer, type BackgroundType} from './ScreenContainer';
import {Header1, ParaLarge} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface FullScreenProps {
  headerText: string;
  subheaderText?: string;
  buttonText: string;
  onPress: () => void;
  icon?: ReactNode;
  backgroundType?: BackgroundType;
  children?: ReactNode;
  /** Another way on, under the button. */
  link?: {text: string; onPress: () => void};
  footer?: ReactNode;
  screenName: string;
}

/** A page that says one thing and offers one way on. Its content sits a third of the way down. */
export const FullScreen = ({
  headerText,
  subheaderText,
  buttonText,
  onPress,
  icon,
  backgroundType,
  children,
  link,
  footer,
  screenName,
}: FullScreenProps) => (
  <ScreenContainer backgroundType={backgroundType}>
    <ScrollView contentContainerStyle={styles.page} scrollIndicatorInsets={{right: 1}}>
      <View style={styles.above} />
      <View style={styles.content}>
        <View style={styles.header}>
          <Header1 text={headerText} weight={FontWeight.ExtraBold} textAlign="center" />
        </View>
        <View style={styles.icon}>{icon}</View>
        {subheaderText ? (
          <ParaLarge
            text={subheaderText}
            weight={FontWeight.SemiBold}
            textAlign="center"
            testID="sub-header-text"
            accessibilityText={subheaderText}
            layout={styles.subheader}
          />
        ) : null}
        {children}
        <NormalPrimaryButton
          text={buttonText}
          accessibilityText={buttonText}
          layout={styles.button}
          appAnalyticsId={`${screenName}-${pascalCase(buttonText)}`}
          onPress={onPress}
        />
        {link ? (
          <LinkLargeButton
            text={link.text}
            layout={styles.link}
            appAnalyticsId={`${screenName}-${pascalCase(link.text)}`}
            onPress={link.onPress}
          />
        ) : null}
        {footer}
      </View>
      <View style={styles.below} />
    </ScrollView>
  </ScreenContainer>
);

const large = defaultSpacing(SpacingType.Large);

const styles = StyleSheet.create({
  page: {flexGrow: 1},
  above: {flex: 1, minHeight: defaultSpacing(SpacingType.Largest)},
  below: {flex: 2, minHeight: defaultSpacing(SpacingType.ExtraLarge)},
  content: {
    marginHorizontal: large,
    marginVertical: isiPhoneX() ? large : defaultSpacing(SpacingType.Medium),
  },
  header: {marginHorizontal: defaultSpacing(SpacingType.Medium), marginBottom: large},
  icon: {height: 160, alignItems: 'center', justifyContent: 'center', marginBottom: large},
  subheader: {marginBottom: large},
  button: {padding: defaultSpacing(SpacingType.Small)},
  link: {marginTop: large},
});
