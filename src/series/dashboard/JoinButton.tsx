/*
 * Shows the button for joining a series and runs the steps behind it. A press either registers
 * directly or, when the health declaration is lacking, opens that screen first and goes on from
 * its callback. The button is blocked while a registration is loading.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {HealthDeclaration} from '../../activity/health/healthDeclaration';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import type {SeriesDetailsData} from '../seriesApi';
import {joinLabel, lacksHealthDeclaration, type Registration} from './joining';
import {useSeriesRegisterEffect} from './useSeriesRegisterEffect';

interface JoinButtonProps {
  seriesId: string;
  details: SeriesDetailsData;
  registration: Registration;
  /** A notice above says why. */
  disabled: boolean;
  /** Of the list that led here. */
  refreshProgrammes?: () => void | Promise<void>;
}

export function JoinButton({seriesId, details, registration, disabled, refreshProgrammes}: JoinButtonProps) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {register, isLoading} = useSeriesRegisterEffect(seriesId, details);
  const label = joinLabel(details, registration, Date.now());
  // No label means that there is nothing to join at present. This return has to stay below the
  // hooks, whose order must be the same in every render.
  if (!label) return null;

  const join = async () => {
    // Awaited first: if the refresh rejects, register is not called.
    await refreshProgrammes?.();
    await register();
  };
  const declareFirst = () =>
    navigation.navigate(Navigation.HealthDeclaration, {
      updateCallback(status) {
        // Any status but unfit goes on to join; unfit opens the dashboard afresh in place of the
        // current screen, without registering.
        if (status !== HealthDeclaration.unfit) return void join();
        navigation.replace(Navigation.SeriesDashboardScreen, {id: seriesId, seriesName: details.name});
      },
    });
  return (
    <LargePrimaryButton
      text={t(label)}
      disabled={disabled || isLoading}
      onPress={() => (lacksHealthDeclaration(details) ? declareFirst() : void join())}
      appAnalyticsId={joinWithDelimiter(['Series-Registration', pascalCase(t(label))])}
    />
  );
}
