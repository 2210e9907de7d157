import React from 'react';
import Svg, {Circle, Path} from 'react-native-svg';
import {ColorName} from '../../ui/theme/theme';

/** A tick on a medal, with a few sparks around it. */
export const GAQSuccessIllustration = () => (
  <Svg width={153} height={146} viewBox="0 0 153 146" fill="none" accessibilityElementsHidden>
    <Path d="M52 92 38 138l21-9 13 15 12-43Z" fill={ColorName.CuriousBlue} />
    <Path d="m101 92 14 46-21-9-13 15-12-43Z" fill={ColorName.CuriousBlue} />
    <Circle cx={76.5} cy={62} r={48} fill={ColorName.DelightGreen} />
    <Circle cx={76.5} cy={62} r={38} fill="white" />
    <Path
      d="m58 62 13 14 25-28"
      stroke={ColorName.DelightGreen}
      strokeWidth={9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path
      d="M14 38v12M8 44h12M139 22v12M133 28h12M136 84v8M132 88h8M18 92v8M14 96h8"
      stroke={ColorName.BrightSun}
      strokeWidth={4}
      strokeLinecap="round"
    />
  </Svg>
);
