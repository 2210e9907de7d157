/*
 * Loads the user's code and name, and shares a picture of the view that the caller attaches to the
 * returned ref. A press just sets a flag; the effect shares once flag and code are both there, so
 * a press before the code has come takes the same path as a later one.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {View} from 'react-native';
import {KTLRNLogger} from '../../core/logger';
import {InternalServerError} from '../../api/errors';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {userApi} from '../../api/userApi';
import {userService} from '../../api/userService';
import {sharePicture} from '../../native/share';
import {captureView} from '../../native/viewCapture';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';

/** Both at once, so that no picture leaves before its invitation is there. It can do without the name. */
async function fetchInvitation() {
  // The rejection is handled right here, so a failed profile request gives undefined even if the
  // request for the code fails too.
  const name = userApi.fetchUserProfile().then(
    ({data}) => data.name,
    () => undefined,
  );
  const {qr} = (await userService.getProfileQR()).data;
  if (!qr) throw new InternalServerError('The answer has no code');
  return {data: {qr, name: await name}};
}

/** Shares what `picture` shows. A press without a code asks for it again, and shares it when it has come. */
export function useShareCode() {
  const picture = useRef<View>(null);
  const [fetched] = useGetApiEffect(fetchInvitation);
  const [isWanted, setIsWanted] = useState(false);
  const [askAgain, {data: asked}] = useGetApiRequestEffect(fetchInvitation, {
    showsLoader: true,
    // Otherwise the wish would outlive the failure, and a code arriving later would be shared
    // without a new press.
    didReceiveErrorHandler: () => setIsWanted(false),
  });
  const {qr, name} = fetched ?? asked ?? {};

  const shareNow = async () => {
    try {
      const file = await whileLoading(() => captureView(picture));
      KTLRNLogger.info('Brisko', 'share qrcode captured');
      await sharePicture(file, 'Share your QRcode');
    } catch (error) {
      KTLRNLogger.error('Brisko', `failed to capture screenshot: ${String(error)}`);
      BannerNotification.genericError();
    }
  };
  const shareWanted = useEffectEvent(() => {
    // Cleared before sharing, so that the next press changes the flag again and sets off the
    // effect.
    setIsWanted(false);
    void shareNow();
  });
  // Effects run after React has committed the render, so the capture starts with the new code
  // already handed to the view.
  useEffect(() => {
    if (isWanted && qr) shareWanted();
  }, [isWanted, qr]);

  return {
    qr,
    name,
    picture,
    share() {
      setIsWanted(true);
      // With a code at hand the flag alone is enough, and nothing is requested again.
      if (!qr) void askAgain();
    },
  };
}
