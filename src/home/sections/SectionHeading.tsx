import React from 'react';
import {ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';

export const SectionHeading = ({text}: {text: string}) => (
  <ParaSmall
    text={text}
    weight={FontWeight.SemiBold}
    color={defaultColor(ColorType.Base, 2)}
    accessibilityRole="heading"
  />
);
