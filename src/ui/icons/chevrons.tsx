/*
 * Builds stroked arrow icons from a factory that takes the path, so size, colour and rounded ends
 * are set once.
 */
import React from 'react';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {ColorName} from '../theme/theme';

/**
 * Call it at module level: a call during render would make a new component type and remount the
 * icon.
 */
const chevron = (d: string) =>
  function Chevron(svg: SvgProps) {
    return (
      <Svg width={16} height={16} fill="none" {...svg}>
        <Path d={d} stroke={ColorName.LinenDarkest} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    );
  };

/** Marks a drop-down field. */
export const ChevronDownIcon = chevron('M3 6 8 11 13 6');
/** Ends the rows of a list. */
export const ListChevronIcon = chevron('M6 12 10 8 6 4');
