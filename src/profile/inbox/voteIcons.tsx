import React from 'react';
import Svg, {G, Path, type SvgProps} from 'react-native-svg';

const CUFF = 'M5 14h4v13H5z';
const HAND =
  'M12 26V15l5-10c2 0 3 1.5 3 3l-1 5h6c1.6 0 2.6 1.3 2.3 2.8l-1.7 8.5c-.3 1.6-1.4 2.7-3 2.7H15c-1.2 0-2-.4-3-1Z';
const GREEN = '#45BE93';
const RED_ORANGE = '#DB4B1E';

interface ThumbProps extends SvgProps {
  isDown?: boolean;
  isSelected?: boolean;
}

function Thumb({isDown, isSelected, ...svg}: ThumbProps) {
  const color = isDown ? RED_ORANGE : GREEN;
  return (
    <Svg width={32} height={32} viewBox="0 0 32 32" fill="none" {...svg}>
      <G
        transform={isDown ? 'rotate(180 16 16)' : undefined}
        stroke={color}
        strokeWidth={2}
        strokeLinejoin="round"
      >
        <Path d={CUFF} fill={isSelected ? color : 'none'} />
        <Path d={HAND} />
      </G>
    </Svg>
  );
}

export const ThumbsUpIcon = (svg: SvgProps) => <Thumb {...svg} />;
export const ThumbsUpSelectedIcon = (svg: SvgProps) => <Thumb {...svg} isSelected />;
export const ThumbsDownIcon = (svg: SvgProps) => <Thumb {...svg} isDown />;
export const ThumbsDownSelectedIcon = (svg: SvgProps) => <Thumb {...svg} isDown isSelected />;
