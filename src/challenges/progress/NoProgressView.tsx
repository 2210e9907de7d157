/*
 * A centred picture and title saying that progress isn't available. It makes no request and offers
 * no action; the caller passes its screen name so that this state can be told apart from the
 * filled page under a name of its own.
 */
import React from 'react';
import {Image} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {EmptyView} from '../../ui/states/EmptyView';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';

/** For an answer that holds no page at all. */
export function NoProgressView({screenName}: {screenName: string}) {
  // The title comes from the challenge texts, so the view needs no wording from its caller.
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <FullScreenWithCenterContent>
      <EmptyView
        icon={
          <Image source={AppAssets.images.activities.emptyActivityHistory} accessibilityIgnoresInvertColors />
        }
        title={t('ChallengeProgress-NudgeCard-ProgressNotAvailable-Title')}
        screenName={`${screenName}-EmptyView`}
      />
    </FullScreenWithCenterContent>
  );
}
