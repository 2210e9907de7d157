/*
 * Asks for the code of a restricted challenge, has it verified and goes on to the challenge's
 * detail page. The details are fetched first, and the field appears only when they are there.
 * Verifying then either hands the code, team and organisation to the next page or marks the field
 * as invalid. The typed text and the mark are kept here, and refreshProgrammes is only carried
 * along.
 */
import React, {useState} from 'react';
import {Keyboard} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {useGoOnEffect} from '../../core/useGoOnEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {UserInput} from '../../ui/inputs/UserInput';
import {Page} from '../../ui/page/Page';
import {Header2, Header3} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {barColors} from '../barColors';
import {challengeService} from '../challengeService';
import {Contacts, When} from './ChallengeContent';

declare module '../../core/screenProps' {
  interface RouteParams {
    ChallengeEntryCode: {challengeId?: string; refreshProgrammes?: () => void};
  }
}

/**
 * The limit applies to the text as typed, so blanks around the code count towards it; enter
 * removes them only afterwards.
 */
const CODE_LENGTH = 8;

/** A restricted challenge opens with a code. */
export function ChallengeEntryCodeScreen({navigation, route}: ScreenProps<'ChallengeEntryCode'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const {challengeId = '', refreshProgrammes} = route.params ?? {};
  const [challenge, fetch] = useGetApiEffect(challengeService.fetchChallengeDetails, challengeId);
  const [code, setCode] = useState('');
  const [isInvalid, setIsInvalid] = useState(false);
  const goOn = useGoOnEffect();
  // Only a business error is taken to mean that the code is wrong. Any other failure leaves the
  // field unmarked, as nothing is known about the code then.
  const [verify] = usePostApiEffect(challengeService.verifyEntryCode, {
    showsLoader: true,
    // The code passed on is the one in the reply, not the typed text. The detail page shows the
    // team and the organisation only if both have come.
    didReceiveDataHandler: ({entryCode, teamName, organisationName}) =>
      goOn(() =>
        navigation.navigate(Navigation.ChallengeDetail, {
          challengeId,
          entryCode,
          teamName,
          organisationName,
          refreshProgrammes,
        }),
      ),
    // The mark stays until the text changes; pressing the button again doesn't clear it.
    didReceiveBusinessErrorHandler: () => setIsInvalid(true),
  });
  const enter = () => {
    Keyboard.dismiss();
    // Trimmed on sending only, while the field keeps what was typed: ' AB12 ' goes out as 'AB12'.
    void verify({challengeId, entryCode: code.trim()});
  };
  return (
    <Page
      title={t('ChallengeDetails-Header')}
      screenName="ChallengeEntryCodeScreen"
      route={route}
      hideShadow
      // Pulling down would take away what was typed.
      request={challenge ? undefined : fetch}
      {...barColors}
    >
      {challenge ? (
        <>
          <Header2 weight={FontWeight.ExtraBold} text={challenge.name} textAlign="left" />
          <When challenge={challenge} />
          <Header3
            weight={FontWeight.ExtraBold}
            text={t('ChallengeDetails-Heading-ChallengeEntryCode')}
            textAlign="left"
          />
          <UserInput
            label={t('Global-InputLabel-EnterCode')}
            inputTestID="challenge-entry-code"
            keyboardType="email-address"
            maxLength={CODE_LENGTH}
            value={code}
            onChange={text => {
              setCode(text);
              // The error was about the former text, so any edit takes it away.
              setIsInvalid(false);
            }}
            errors={isInvalid ? [t('Global-InputError-InvalidEntryCode')] : undefined}
          />
          <NormalPrimaryButton
            text={t('Global-CTA-Enter')}
            appAnalyticsId="ChallengeEntryCodeScreen-Enter"
            disabled={!code}
            onPress={enter}
          />
          <Contacts challenge={challenge} isRestricted screenName="ChallengeRestricted" />
        </>
      ) : null}
    </Page>
  );
}
