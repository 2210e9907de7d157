/*
 * Turns the error code from the route into a full-screen explanation. The code selects a heading,
 * a button text and perhaps a description from a table, with a general page for codes not listed,
 * and where a page has no description the back end's message takes its place. Two codes add
 * something: missing details are listed in the body, and a mismatch while verifying brings a
 * log-out button. The main button hands over to leaveSingpassFlow.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {BFFErrorCodes} from '../../api/errorCodes';
import {AppAssets} from '../../assets/AppAssets';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {usePreventHardwareBackPressEffect, useResetNavigationEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import {ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {LogOutButton} from '../LogOutButton';
import {leaveSingpassFlow} from './singpassFlows';

const goBack = 'Global-CTA-GoBack';

/** Heading and button by code; without a description the back end's own message is shown. */
const pages = {
  [BFFErrorCodes.SINGPASS_ACCOUNT_STATUS_ERROR]: {
    title: 'Global-Error-Title-CannotRegisterNRICFIN',
    button: goBack,
  },
  [BFFErrorCodes.SINGPASS_INVALID_PRIMARY_INFO_ERROR]: {
    title: 'Global-Error-Desc-SingpassProfileInvalidMissingInfo',
    description: 'Global-Error-Desc-MissingInvalidFields',
    button: goBack,
  },
  [BFFErrorCodes.SINGPASS_USER_EXISTING_ERROR]: {title: 'Global-Error-Title-NRICFINInUse', button: goBack},
  [BFFErrorCodes.SINGPASS_NRIC_MISMATCH_ERROR]: {
    title: 'Global-Error-Title-CannotVerifyNRICFIN',
    button: 'Global-CTA-TryAgain',
  },
  [BFFErrorCodes.SINGPASS_TECHNICAL_ERROR]: {title: 'Global-Label-SthWentWrong', button: 'Global-CTA-Okay'},
} as const;
/**
 * Has a description of its own, so for a missing or unlisted code the back end's message isn't
 * shown.
 */
const otherPage = {
  title: 'Global-Label-SthWentWrong',
  description: 'Global-Error-Desc-TryAgain',
  button: goBack,
} as const;

/**
 * The table's entries differ in shape. This common type lets description be read from any of them,
 * as undefined where an entry has none.
 */
type ErrorPage = {title: string; description?: string; button: string};

const SCREEN_NAME = 'SingpassValidationErrorScreen';

/** Why the person's data can't be used. Its one button leads back to where the flow began. */
export function SingpassValidationErrorScreen({navigation, route}: ScreenProps<typeof SCREEN_NAME>) {
  // Opened without params, the screen has no code and an empty message, and so ends up on the
  // general page.
  const {businessError = {}, userFlow} = route.params ?? {};
  const {code, message = ''} = businessError;
  const {t} = useTranslation(USER_MANAGEMENT);
  const {resetNavigation} = useResetNavigationEffect();
  usePreventHardwareBackPressEffect();

  // The cast only satisfies the compiler, as code may be missing or not in the table. The lookup
  // then gives undefined, and otherPage steps in.
  const page: ErrorPage = pages[code as keyof typeof pages] ?? otherPage;
  const {blocked, techError} = AppAssets.images.icons;
  const isTechnical = code === BFFErrorCodes.SINGPASS_TECHNICAL_ERROR;
  // Someone verifying may be logged in to an account that isn't theirs; trying again wouldn't
  // help, but logging out does.
  const isSomebodyElse =
    userFlow === SingpassUserFlow.VERIFY && code === BFFErrorCodes.SINGPASS_NRIC_MISMATCH_ERROR;

  // An account status error has no description, so its subheading is the message. The missing-info
  // page does have one, so there the message appears in the body instead, under its own bold line.
  // Closing three screens takes in this one and the two that the personal information screen would
  // close.
  return (
    <FullScreen
      headerText={t(page.title)}
      subheaderText={t(page.description ?? message)}
      icon={<Image source={isTechnical ? techError : blocked} />}
      buttonText={t(page.button)}
      onPress={() => leaveSingpassFlow({userFlow, navigation, resetNavigation, screensToClose: 3})}
      footer={isSomebodyElse ? <LogOutButton layout={styles.logOut} /> : undefined}
      screenName={SCREEN_NAME}
    >
      {code === BFFErrorCodes.SINGPASS_INVALID_PRIMARY_INFO_ERROR ? (
        <View style={styles.missing}>
          <ParaMed
            weight={FontWeight.ExtraBold}
            textAlign="center"
            text={t('Global-Error-Desc-SingpassInvalidMissingInfo')}
          />
          <ParaMed weight={FontWeight.Regular} textAlign="center" text={message} />
        </View>
      ) : null}
    </FullScreen>
  );
}

const large = defaultSpacing(SpacingType.Large);

const styles = StyleSheet.create({
  missing: {marginBottom: large},
  logOut: {marginTop: large},
});
