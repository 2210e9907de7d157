/*
 * Shows a page of translated text about the goals for steps, MVPA and sleep, closing with a link
 * to a website. The address of that site comes from the app state, not from the translations. The
 * route may name a screen to return to, which then replaces the page's usual way back.
 */
import React, {type ReactNode} from 'react';
import {useAppState} from '../../core/appState';
import {Navigation, type RouteName} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {ACTIVITY_CHALLENGE_DASHBOARD, COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {LinkInMiddleText} from '../../ui/text/LinkInMiddleText';
import {Header2, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';

/**
 * Merges this route's parameters into the shared RouteParams interface, which lets ScreenProps
 * type route.params below. It exists for the compiler only and does nothing at run time.
 */
declare module '../../core/screenProps' {
  interface RouteParams {
    MyPersonalGoalsScreen: {backTo?: RouteName};
  }
}

/**
 * Takes children where Plain takes a text; both fix the weight so that headings and paragraphs
 * stay alike down the page.
 */
const Bold = ({children}: {children: ReactNode}) => (
  <ParaMed weight={FontWeight.ExtraBold}>{children}</ParaMed>
);
const Plain = ({text}: {text: string}) => <ParaMed weight={FontWeight.Regular} text={text} />;

/**
 * The goal sheet opens this screen without parameters.
 */
export function MyPersonalGoalsScreen({navigation, route}: ScreenProps<'MyPersonalGoalsScreen'>) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {t: tCommon} = useTranslation(COMMON);
  // The selector picks this one setting. It may be missing, hence the fallback where the link is
  // opened.
  const website = useAppState(({externalConfigs}) => externalConfigs.TAVR_APP_PELMORA_WEBSITE);
  // When set, going back navigates to that route and tells it through backFrom where the user came
  // from. Otherwise onBack is undefined and Page is left to handle it.
  const backTo = route.params?.backTo;
  return (
    <Page
      title={t('ActivityChallenge-MyPersonalGoals-AppHeader')}
      screenName="MyPersonalGoalsScreen"
      onBack={
        backTo ? () => navigation.navigate(backTo, {backFrom: Navigation.MyPersonalGoalsScreen}) : undefined
      }
    >
      <Header2 weight={FontWeight.ExtraBold} text={t('ActivityChallenge-MyPersonalGoals-Header')} />
      <Plain text={t('ActivityChallenge-MyPersonalGoals-Description')} />
      <Bold>{tCommon('Global-Label-Steps')}</Bold>
      <Plain text={t('ActivityChallenge-MyPersonalGoals-Desc1')} />
      <Bold>{`${t('ActivityChallenge-MyPersonalGoals-Header1')} (${tCommon('Global-Label-MVPA')})`}</Bold>
      <Plain text={t('ActivityChallenge-MyPersonalGoals-Desc2')} />
      <Bold>{tCommon('Global-Label-Sleep')}</Bold>
      <Plain text={t('ActivityChallenge-MyPersonalGoals-Desc3-0')} />
      <Plain text={t('ActivityChallenge-MyPersonalGoals-Desc3-1')} />
      <Plain text={t('ActivityChallenge-MyPersonalGoals-Desc3-2')} />
      <LinkInMiddleText
        firstHalfText={`${t('ActivityChallenge-MyPersonalGoals-Desc3-3-FirstHalf')} `}
        linkText="Pelmora website"
        secondHalfText={` ${t('ActivityChallenge-MyPersonalGoals-Desc3-3-SecondHalf')}`}
        fontSize={14}
        lineHeight={20}
        onPress={() => void openLink(website ?? '')}
      />
    </Page>
  );
}
