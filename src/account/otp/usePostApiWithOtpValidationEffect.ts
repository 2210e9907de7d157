import {useCallback, useRef} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import type {ApiErrorBody} from '../../api/errorCodes';
import type {ApiResult} from '../../api/httpClient';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import type {ProtectedWriteRefusal} from '../../api/userApi';
import {handleWhenAccountLocked} from './handleWhenAccountLocked';
import type {OverrideLockedOutPage} from './otpRoute';

interface ProtectedWriteHandlers<Data> {
  showsLoader?: boolean;
  didReceiveDataHandler?: (data: Data) => void;
  didReceiveErrorHandler?: () => void;
  didReceiveBusinessErrorHandler?: (body: ApiErrorBody) => void;
  didReceiveInternalErrorHandler?: (error: Error) => void;
}

/** One send with its challenge and its replays. */
interface Cycle<Body> {
  body: Body;
  /** Known once the right code has been entered. */
  closeOtpScreen?: () => void;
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
  const cycle = useRef<Cycle<Body>>(undefined);

  const replay = async (closeOtpScreen: () => void) => {
    if (!cycle.current) return;
    const {body} = cycle.current;
    cycle.current = {body, closeOtpScreen};
    await post(body);
  };

  const [post, state] = usePostApiEffect(service, {
    showsLoader: handlers.showsLoader,
    didReceiveDataHandler: handlers.didReceiveDataHandler,
    didReceiveErrorHandler: handlers.didReceiveErrorHandler,
    didReceiveBusinessErrorHandler(refusal: ProtectedWriteRefusal) {
      const {otpToken, resendRemaining, mobileNumber, otpValidationStatus, message = ''} = refusal;
      if (otpValidationStatus === 'LOCKED') {
        return handleWhenAccountLocked(message, navigation.navigate, overrideNavParamFuncWhenAccLocked);
      }
      if (otpToken) {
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
      cycle.current?.closeOtpScreen?.();
      handlers.didReceiveBusinessErrorHandler?.(refusal);
    },
    didReceiveInternalErrorHandler(error) {
      // The code has done its work and would be refused a second time. The caller's own button sends again.
      cycle.current?.closeOtpScreen?.();
      handlers.didReceiveInternalErrorHandler?.(error);
    },
  });

  const send = useCallback(
    (body: Body) => {
      cycle.current = {body};
      return post(body);
    },
    [post],
  );
  return [send, state] as const;
}
