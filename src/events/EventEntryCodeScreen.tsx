/*
 * Takes an entry code of five characters, asks for the session behind it and opens that session's
 * page. The typed text is held as it is, while the code without blanks is derived from it on each
 * draw and used for checking and sending. A refusal is kept with the code it belongs to, which
 * blocks that code and shows the reason both in a banner and at the field.
 */
import React, {useState} from 'react';
import {StyleSheet} from 'react-native';
import {BFFErrorCodes} from '../api/errorCodes';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {Navigation} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {removeSpaces} from '../core/text';
import {EVENT_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {NormalPrimaryButton} from '../ui/buttons/buttons';
import {UserInput} from '../ui/inputs/UserInput';
import {BannerNotification} from '../ui/overlays/banners';
import {Page} from '../ui/page/Page';
import {Header2} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';
import {eventsApi} from './eventsService';

/**
 * Also the length required: a shorter code can't be submitted.
 */
const ENTRY_CODE_MAX_LENGTH = 5;

/**
 * Translation keys for the refusals that have a text of their own. With any other code the
 * refusal's own message is shown.
 */
const refusals: Record<string, string> = {
  [BFFErrorCodes.EVENT_ENTRYCODE_NOT_FOUND]: 'Global-BannerError-InvalidCode',
  [BFFErrorCodes.NO_SESSIONS_FOR_ENTRY_CODE]: 'Global-BannerError-NoUpcomingSessionForCode',
};

/** Partner events are listed nowhere; their code opens the next session. */
export function EventEntryCodeScreen({navigation, route}: ScreenProps<'EventEntryCode'>) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const [code, setCode] = useState('');
  /** Stays until another code is typed. */
  const [refused, setRefused] = useState<{code: string; reason?: string}>();
  // Pasted codes often bring a blank along.
  const wanted = removeSpaces(code);
  const [submit] = usePostApiEffect(eventsApi.fetchLatestEventSessionByEntryCode, {
    showsLoader: true,
    didReceiveDataHandler(session) {
      // An answer without a session leaves the screen as it is, with no error.
      if (!session) return;
      navigation.navigate(Navigation.EventSessionDetail, {
        eventId: session.event.id,
        sessionId: session.id,
        backTo: Navigation.ExploreEvents,
      });
    },
    didReceiveBusinessErrorHandler(refusal) {
      const key = refusals[refusal.code ?? ''];
      const reason = key ? t(key) : refusal.message;
      // Kept without blanks, as it is compared with the next wanted code.
      setRefused({code: wanted, reason});
      BannerNotification.genericError(reason);
    },
  });
  // "HERO" is too short, " HERON" counts as five, and HERON is blocked once it has been refused.
  const isValid = wanted.length === ENTRY_CODE_MAX_LENGTH && wanted !== refused?.code;
  // The check is repeated here because the keyboard's submit key calls this too, and the button's
  // disabled state doesn't hold that back.
  const send = () => {
    if (isValid) void submit(wanted);
  };

  return (
    <Page title={t('EntryCode-AppHeader')} screenName="EventEntryCodeScreen" route={route}>
      <Header2 text={t('EntryCode-Title')} weight={FontWeight.ExtraBold} />
      <UserInput
        label={t('Global-InputLabel-EntryCode')}
        placeholder={t('Global-InputText-EnterCode')}
        value={code}
        onChange={text => {
          // The field's own limit would count the blanks, and cut the code.
          const typed = removeSpaces(text);
          // " HERONS" has six characters without its blank and is cut to "HERON". " HERON" has
          // five, so it stays as typed, blank included.
          setCode(typed.length > ENTRY_CODE_MAX_LENGTH ? typed.slice(0, ENTRY_CODE_MAX_LENGTH) : text);
          // Any edit takes the error away, so the same code can be sent again after being retyped.
          setRefused(undefined);
        }}
        onSubmitEditing={send}
        errors={refused?.reason ? [refused.reason] : undefined}
        autoFocus
      />
      <NormalPrimaryButton
        text={t('Global-CTA-Submit')}
        accessibilityText="Submit"
        disabled={!isValid}
        onPress={send}
        appAnalyticsId="Events-EntryCode-Submit"
        layout={styles.button}
      />
    </Page>
  );
}

const styles = StyleSheet.create({button: {marginTop: defaultSpacing(SpacingType.Small)}});
