import React, {Fragment, type ReactNode} from 'react';
import {splitLines} from '../../core/text';
import {FontType, FontWeight} from '../theme/theme';
import {BulletPara} from './BulletPara';

interface BulletLinesProps {
  /** Empty lines are left out. */
  text: string;
  afterFirst?: ReactNode;
}

/** A paragraph for each line, with its bullet set apart where it has one. */
export const BulletLines = ({text, afterFirst}: BulletLinesProps) =>
  splitLines(text).map((line, index) => (
    <Fragment key={index}>
      <BulletPara text={line} type={FontType.ParaMed} weight={FontWeight.SemiBold} />
      {index === 0 ? afterFirst : null}
    </Fragment>
  ));
