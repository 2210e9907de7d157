import React, {type ReactNode} from 'react';
import {Image, ScrollView, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {pascalCase} from '../../core/text';
import {LinkMedButton, NormalPrimaryButton} from '../buttons/buttons';
import {BackgroundType, ScreenContainer} from './ScreenContainer';
import {Header1, ParaLarge} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

/** What the caller wants said. All texts arrive translated. */
export interface GlobalModalScreenProps {
  title: string;
  image: ImageSourcePropType;
  /** Without it, the picture's own size. */
  imageSize?: {width: number; height: number};
  description: string;
  buttonTitle: string;
  action: () => void;
  secondaryButtonTitle?: string;
  secondaryAction?: () => void;
  /** Shown by the page with Zestcoins alone. */
  zestCoins?: number | string;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    GlobalModalScreen: {globalModalScreenProps: GlobalModalScreenProps};
    GlobalModalWithZestCoinsScreen: {globalModalScreenProps: GlobalModalScreenProps};
  }
}

export function GlobalModalScreen({route}: ScreenProps<'GlobalModalScreen'>) {
  const {globalModalScreenProps: message} = route.params!;
  const {secondaryButtonTitle, secondaryAction} = message;
  return (
    <MessagePage message={message} analyticsPrefix="GlobalModel">
      {secondaryButtonTitle ? (
        <LinkMedButton
          text={secondaryButtonTitle}
          layout={styles.button}
          appAnalyticsId={`GlobalModel-${pascalCase(secondaryButtonTitle)}`}
          onPress={() => secondaryAction?.()}
        />
      ) : null}
    </MessagePage>
  );
}

interface MessagePageProps {
  message: GlobalModalScreenProps;
  analyticsPrefix: string;
  aboveButton?: ReactNode;
  children?: ReactNode;
}

export const MessagePage = ({message, analyticsPrefix, aboveButton, children}: MessagePageProps) => (
  <ScreenContainer backgroundType={BackgroundType.light}>
    <ScrollView contentContainerStyle={styles.content}>
      <Header1 text={message.title} weight={FontWeight.ExtraBold} textAlign="center" layout={styles.text} />
      <View style={styles.picture}>
        <Image source={message.image} style={message.imageSize} accessibilityIgnoresInvertColors />
      </View>
      <ParaLarge
        text={message.description}
        weight={FontWeight.SemiBold}
        textAlign="center"
        layout={styles.text}
      />
      {aboveButton}
      <NormalPrimaryButton
        text={message.buttonTitle}
        layout={styles.button}
        appAnalyticsId={`${analyticsPrefix}-${pascalCase(message.buttonTitle)}`}
        onPress={message.action}
      />
      {children}
    </ScrollView>
  </ScreenContainer>
);

const large = defaultSpacing(SpacingType.Large);

const styles = StyleSheet.create({
  content: {flexGrow: 1, justifyContent: 'center'},
  text: {marginHorizontal: large},
  picture: {alignItems: 'center', marginVertical: large},
  button: {marginTop: large, marginHorizontal: large},
});
