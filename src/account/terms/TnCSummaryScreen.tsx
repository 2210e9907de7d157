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
import {NavigationBar} from '../../ui/page/NavigationBar';
import {BackgroundType, ScreenContainer} from '../../ui/page/ScreenContainer';
import {ColorType, defaultColor, defaultSpacing, Opacity, SpacingType} from '../../ui/theme/theme';
import {TermsPage} from './TermsPage';
import {useReadToTheEnd} from './useReadToTheEnd';
import {useTermsAndConditionsEffect, type TnCSummaryParams} from './useTermsAndConditionsEffect';

const SCREEN_NAME = 'TnCSummaryScreen';

export function TnCSummaryScreen({navigation, route}: ScreenProps<typeof SCREEN_NAME>) {
  const params: TnCSummaryParams = route.params ?? {userFlow: UserTnCFlow.TNC_CONSENT};
  const {t} = useTranslation(USER_MANAGEMENT);
  const [terms, fetch] = useGetApiEffect(userService.fetchTnCSummary);
  const [{agreeBtnEnable}, actions] = useTermsAndConditionsEffect(params);
  const {isRead, onPageLayout, scrollProps} = useReadToTheEnd();
  usePreventHardwareBackPressEffect();

  const isSummaryOnly = params.userFlow === UserTnCFlow.TNC_SUMMARY;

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

  return (
    <ScreenContainer backgroundType={BackgroundType.light}>
      <NavigationBar
        title={t('Global-CTA-TermsConditions')}
        showBackButton={!isSummaryOnly}
        disableDefaultBackButtonAction
        backButtonAction={goBack}
        screenName={SCREEN_NAME}
      />
      {terms ? (
        <>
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
          {isSummaryOnly ? (
            <LargePrimaryButton
              text={t('Global-CTA-Next')}
              appAnalyticsId={`${SCREEN_NAME}-Seen-Next`}
              onPress={() => actions.summarySeenBtnHandler(terms.id)}
            />
          ) : (
            <>
              <View role="group" aria-disabled={!isRead} style={[styles.agree, !isRead && styles.locked]}>
                <CheckBoxWithText
                  text={t('TnCSummary-Text-IAgree')}
                  checked={agreeBtnEnable}
                  centerCheckBox
                  appAnalyticsId={`${SCREEN_NAME}-IAgreeCheck`}
                  onPress={() => isRead && actions.setAgreeBtnEnable(!agreeBtnEnable)}
                />
              </View>
              <LargePrimaryButton
                text={t('Global-CTA-Next')}
                disabled={!agreeBtnEnable}
                appAnalyticsId={`${SCREEN_NAME}-Next`}
                onPress={() => actions.agreeBtnHandler(terms.id)}
              />
            </>
          )}
        </>
      ) : (
        <FetchHandlerScreen fetch={fetch} />
      )}
    </ScreenContainer>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  content: {padding: medium, gap: medium},
  agree: {padding: medium, borderTopWidth: 1, borderTopColor: defaultColor(ColorType.Base, 4)},
  locked: {opacity: Opacity.Disabled, pointerEvents: 'none'},
});
