import {useCallback, useEffect, useRef} from 'react';
import {Navigation} from '../../app/core/routeNames';
import {useScreenNavigation} from '../../app/core/screenProps';
import type {ApiErrorBody} from '../../api/errorCodes';
import type {ApiResult} from '../../api/httpClient';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import type {ProtectedWriteRefusal} from '../../api/userApi';
import {handleWhenAccountLocked} from './handleWhenAccountLocked';
import type {OverrideLockedOutPage, SetBusy} from './otpRoute';

interface ProtectedWriteHandlers<Data> {
  didReceiveDataHandler?: (data: Data) => void;
  didReceiveErrorHandler?: () => void;
  didReceiveBusinessErrorHandler?: (body: ApiErrorBody) => void;
  didReceiveInternalErrorHandler?: (error: Error) => void;
}

/** One send with its challenge and its replays. */
interface Cycle<Body> {
  body?: Body;
  setBusy?: SetBusy;
  closeOtpScreen?: () => void;
  hasOpenedOtpScreen: boolean;
}

/**
 * A write that the back end takes only in an elevated session. When it asks for a one-time code, the
 * code's screen opens; after the right code the same body is sent again, and its outcome reaches the
 * caller as if the first attempt had given it.
 */
export function usePostApiWithOtpValidationEffect<Body, Data>(
  service: (body: Body) => Promise<ApiResult<Data>>,
  handlers: ProtectedWriteHandlers<Data> = {},
  overrideNavParamFuncWhenAccLocked?: OverrideLockedOutPage,
  overrideBackButtonAction?: () => void,
) {
  const navigation = useScreenNavigation();
  const cycle = useRef<Cycle<Body>>({hasOpenedOtpScreen: false});
  const endBusy = () => cycle.current.setBusy?.(false);

  const replay = (setBusy?: SetBusy, goBack?: () => void) => {
    if (setBusy && goBack) {
      Object.assign(cycle.current, {setBusy, closeOtpScreen: goBack});
      setBusy(true);
    }
    void newestSend.current(cycle.current.body as Body);
  };

  const [post, state] = usePostApiEffect(service, {
    didReceiveDataHandler(data) {
      endBusy();
      handlers.didReceiveDataHandler?.(data);
    },
    didReceiveErrorHandler() {
      endBusy();
      handlers.didReceiveErrorHandler?.();
    },
    didReceiveBusinessErrorHandler(refusal: ProtectedWriteRefusal) {
      const {otpToken, resendRemaining, mobileNumber, otpValidationStatus, message = ''} = refusal;
      if (otpValidationStatus === 'LOCKED') {
        return handleWhenAccountLocked(message, navigation.navigate, overrideNavParamFuncWhenAccLocked);
      }
      if (otpToken) {
        cycle.current.hasOpenedOtpScreen = true;
        return navigation.navigate(Navigation.Otp, {
          otpToken,
          isElevateSessionFlow: true,
          resendRemaining,
          recallFunc: replay,
          mobileNumber,
          overrideNavParamFuncWhenAccLocked,
          overrideBackButtonAction,
        });
      }
      if (cycle.current.hasOpenedOtpScreen) {
        cycle.current.hasOpenedOtpScreen = false;
        cycle.current.closeOtpScreen?.();
      }
      handlers.didReceiveBusinessErrorHandler?.(refusal);
    },
    didReceiveInternalErrorHandler: handlers.didReceiveInternalErrorHandler,
  });

  const newestSend = useRef(post);
  useEffect(() => {
    newestSend.current = post;
  });
  const send = useCallback((body: Body) => {
    cycle.current = {body, hasOpenedOtpScreen: false};
    return newestSend.current(body);
  }, []);
  return [send, state] as const;
}
