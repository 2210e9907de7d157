/*
 * Writes a step's place in the workout, with the total nested in the same line of text so that
 * both wrap and align as one, the total in its own colour.
 */
import React from 'react';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaSmall} from '../../ui/text/text';
import {ColorName, FontWeight} from '../../ui/theme/theme';

/** "Step 2/5" */
export function StepLine({step, total}: {step: number; total: number}) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  return (
    <ParaSmall weight={FontWeight.SemiBold}>
      {`${t('Workout-Label-Step')} ${step}`}
      <ParaSmall weight={FontWeight.SemiBold} color={ColorName.LinenDark} text={`/${total}`} />
    </ParaSmall>
  );
}
