import React, {type ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {SymbolButton} from '../buttons/buttons';
import {InfoCircleIcon} from '../icons/marks';
import {BottomModalBox} from './BottomModalBox';
import {SheetMessage} from './SheetMessage';

interface InfoButtonProps {
  /** What the explanation is about: the sheet's heading, and the button's name for a screen reader. */
  title: string;
  text?: string;
  /** More than a text: stands below it. */
  children?: ReactNode;
  icon?: ReactNode;
  layout?: StyleProp<ViewStyle>;
  screenName: string;
}

/** A small "i" that explains something in a sheet. */
export const InfoButton = ({title, text, children, icon, layout, screenName}: InfoButtonProps) => (
  <SymbolButton
    accessibilityText={title}
    layout={layout}
    appAnalyticsId={joinWithDelimiter([screenName, 'Info'])}
    onPress={() =>
      BottomModalBox.setupModal({
        showModal: true,
        closeOnBackPress: true,
        appAnalyticsId: joinWithDelimiter([screenName, 'Info']),
        children: (
          <SheetMessage title={title} text={text} screenName={screenName}>
            {children}
          </SheetMessage>
        ),
      })
    }
  >
    {icon ?? <InfoCircleIcon />}
  </SymbolButton>
);
