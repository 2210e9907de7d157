/*
 * Draws the terms page whose address arrives in the route's `fullTnCHtmlLink`, inside a light page
 * with a title. Missing route parameters do not throw.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {TermsPage} from './TermsPage';

export const TermsAndConditionsScreen = ({route}: ScreenProps<'TermsAndConditionsScreen'>) => (
  <Page
    title="Terms and Conditions"
    screenName="TermsAndConditionsScreen"
    backgroundType={BackgroundType.light}
  >
    <TermsPage address={route.params?.fullTnCHtmlLink ?? ''} />
  </Page>
);
