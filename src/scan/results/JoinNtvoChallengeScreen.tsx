import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {scanApi, type NtvoChallenge} from '../scanApi';
import {ScanLoader} from './ScanLoader';
import {leaveScan, maybeLater, ScanMessage} from './ScanMessage';
import {ScanQrGenericErrorScreen} from './ScanQrGenericErrorScreen';

function join({id, entryCodeRequired, hasRegistered, hasWithdrawn}: NtvoChallenge) {
  const next =
    entryCodeRequired && !hasWithdrawn
      ? {routeName: Navigation.ChallengeEntryCode, params: {challengeId: id}}
      : {routeName: Navigation.ChallengeDetail, params: {challengeId: id, hasRegistered, hasWithdrawn}};
  leaveScan({routeName: Navigation.Challenges}, next);
}

export function JoinNtvoChallengeScreen() {
  const [challenge, fetch] = useGetApiEffect(scanApi.getNtvoChallenge);
  if (fetch.isError) return <ScanQrGenericErrorScreen />;
  if (!challenge) return <ScanLoader />;
  return (
    <ScanMessage
      picture={AppAssets.images.icons.ntvo}
      title="NTVO-Error-NotJoined-Title"
      text="NTVO-Error-NotJoined-Desc"
      button={{text: 'Global-CTA-JoinNow', onPress: () => join(challenge)}}
      link={maybeLater}
      screenName="JoinNTVOChallengeScreen"
    />
  );
}
