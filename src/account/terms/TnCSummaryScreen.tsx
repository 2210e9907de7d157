/*
 * Shows the terms and leads on to their acknowledgement. The summary fetched first supplies both
 * the address of the page and the id that the answer is sent with. One screen serves two modes: a
 * plain summary needs just Next, while an agreement needs the page read to its end, then the box
 * ticked, then Next. What Next sets going is decided in `useTermsAndConditionsEffect`, from the
 * flow in the route parameters.
 */
import React from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {UserTnCFlow} from '../../core/sharedTypes';
import {logoutAndRedirect} from '../../api/logout';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userService} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {CheckBoxWithText} from '../../ui/inputs/checkBoxes';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {WarningIcon} from '../../ui/icons/marks';
import {Page} from '../../ui/page/Page';
import {BackgroundType} from '../../ui/page/ScreenContainer';
import {ColorType, defaultColor, defaultSpacing, Opacity, SpacingType} from '../../ui/theme/theme';
import {TermsPage} from './TermsPage';
import {useReadToTheEnd} from './useReadToTheEnd';
import {useTermsAndConditionsEffect, type TnCSummaryParams} from './useTermsAndConditionsEffect';

/**
 * Its literal type also picks the route parameters in `ScreenProps`, so it must match the name
 * under `RouteParams`.
 */
const SCREEN_NAME = 'TnCSummaryScreen';

export function TnCSummaryScreen({navigation, route}: ScreenProps<typeof SCREEN_NAME>) {
  // Opened without parameters, the screen asks for plain consent.
  const params: TnCSummaryParams = route.params ?? {userFlow: UserTnCFlow.TNC_CONSENT};
  const {t} = useTranslation(USER_MANAGEMENT);
  const [terms, fetch] = useGetApiEffect(userService.fetchTnCSummary);
  const [{agreeBtnEnable}, actions] = useTermsAndConditionsEffect(params);
  // Both `onPageLayout` and `scrollProps` are needed: one measures the page, the other the
  // scrolling. A page laid out at 100 with a height of 1900 ends at 2000 and counts as read once
  // 1980 has been visible.
  const {isRead, onPageLayout, scrollProps} = useReadToTheEnd();
  usePreventHardwareBackPressEffect();

  const isSummaryOnly = params.userFlow === UserTnCFlow.TNC_SUMMARY;

  // A sign-up can simply step back. In the other flows leaving means logging out, so the user is
  // asked first; Continue has no handler of its own and changes nothing.
  const goBack = () => {
    if (params.isSignupFlow) return navigation.goBack();
    Alert.alert(t('Global-Back-Prompt-T&C-Title'), t('Global-Back-Prompt-Prompt-T&C-Description'), [
      {
        text: t('Global-CTA-LogOut'),
        onPress: () => void logoutAndRedirect(navigation.navigate, Navigation.Login),
      },
      {text: t('Global-Alert-Continue')},
    ]);
  };

  // Stays falsy until the summary is there, which keeps the button away while there is no id to
  // send.
  const next = terms && {
    text: t('Global-CTA-Next'),
    ...(isSummaryOnly
      ? {appAnalyticsId: `${SCREEN_NAME}-Seen-Next`, onPress: () => actions.summarySeenBtnHandler(terms.id)}
      : {
          appAnalyticsId: `${SCREEN_NAME}-Next`,
          disabled: !agreeBtnEnable,
          onPress: () => actions.agreeBtnHandler(terms.id),
        }),
  };
  return (
    <Page
      title={t('Global-CTA-TermsConditions')}
      screenName={SCREEN_NAME}
      backgroundType={BackgroundType.light}
      showBackButton={!isSummaryOnly}
      onBack={goBack}
      hasOwnScrolling
      bottom={next ? <LargePrimaryButton {...next} /> : null}
    >
      {terms ? (
        <ScrollView contentContainerStyle={styles.content} {...scrollProps}>
          {isSummaryOnly ? null : (
            <NudgeCard
              behaviour={{status: InfoType.Warning}}
              icon={<WarningIcon />}
              description={t('TNC-ScrollDown-Description')}
              appAnalyticsId={`${SCREEN_NAME}-ScrollDown`}
              accessibilityRole="text"
            />
          )}
          <TermsPage address={terms.htmlLink} onLayout={onPageLayout} />
        </ScrollView>
      ) : (
        <FetchHandlerScreen fetch={fetch} />
      )}
      {terms && !isSummaryOnly ? (
        <View role="group" aria-disabled={!isRead} style={[styles.agree, !isRead && styles.locked]}>
          <CheckBoxWithText
            text={t('TnCSummary-Text-IAgree')}
            checked={agreeBtnEnable}
            centerCheckBox
            appAnalyticsId={`${SCREEN_NAME}-IAgreeCheck`}
            onPress={() => isRead && actions.setAgreeBtnEnable(!agreeBtnEnable)}
          />
        </View>
      ) : null}
    </Page>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

/**
 * `locked` dims the box and stops touches until the page is read; the press handler checks
 * `isRead` too.
 */
const styles = StyleSheet.create({
  content: {padding: medium, gap: medium},
  agree: {padding: medium, borderTopWidth: 1, borderTopColor: defaultColor(ColorType.Base, 4)},
  locked: {opacity: Opacity.Disabled, pointerEvents: 'none'},
});
