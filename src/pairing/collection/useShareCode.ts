import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {View} from 'react-native';
import {KTLRNLogger} from '../../core/logger';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {userService} from '../../api/userService';
import {sharePicture} from '../../native/share';
import {captureView} from '../../native/viewCapture';
import {BannerNotification} from '../../ui/overlays/banners';

/** Shares what `picture` shows. A press without a code asks for it again, and shares it when it has come. */
export function useShareCode() {
  const picture = useRef<View>(null);
  const [fetched] = useGetApiEffect(userService.getProfileQR);
  const [isWanted, setIsWanted] = useState(false);
  const [askAgain, {data: asked}] = useGetApiRequestEffect(userService.getProfileQR, {
    showsLoader: true,
    didReceiveErrorHandler: () => setIsWanted(false),
  });
  const qr = fetched?.qr ?? asked?.qr;

  const shareNow = async () => {
    try {
      const file = await captureView(picture);
      KTLRNLogger.info('Brisko', 'share qrcode captured');
      await sharePicture(file, 'Share your QRcode');
    } catch (error) {
      KTLRNLogger.error('Brisko', `failed to capture screenshot: ${String(error)}`);
      BannerNotification.genericError();
    }
  };
  const shareWanted = useEffectEvent(() => {
    setIsWanted(false);
    void shareNow();
  });
  useEffect(() => {
    if (isWanted && qr) shareWanted();
  }, [isWanted, qr]);

  return {
    qr,
    picture,
    share() {
      setIsWanted(true);
      if (!qr) void askAgain();
    },
  };
}
