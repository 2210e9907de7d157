import React from 'react';
import {IncompatibleTracker} from '../../tracker/support/IncompatibleTracker';
import {ModalContentType, type GetChildren} from '../../ui/overlays/BottomModalBox';

/** What the app-wide sheet shows when it is opened by name. */
export const getChildren: GetChildren = (type, hide) => {
  switch (type) {
    case ModalContentType.IncompatibleTrackerModal:
      return {children: <IncompatibleTracker onPress={hide} />, height: 405};
  }
};
