import React, {useState} from 'react';
import {StyleSheet, TextInput, View, type TextInputProps} from 'react-native';
import {CustomerService} from '../../core/customerService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {FieldErrors, useErrorLink} from '../../ui/inputs/FieldErrors';
import {Header2, ParaSmall} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultSpacing,
  defaultTypography,
  FontType,
  FontWeight,
  KTL_MAX_FONT_SIZE_MULTIPLIER,
  palettes,
  Radius,
  SpacingType,
} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {LONGEST_DESCRIPTION} from './reportText';
import {useReportIssueEffect} from './useReportIssueEffect';

const SCREEN_NAME = 'ReportIssueScreen';

export function ReportIssueScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const report = useReportIssueEffect();
  const label = t('DiagnosticReport-InputLabel-DescriptionIssue');
  const link = useErrorLink(!!report.descriptionErrors?.length);
  return (
    <Page title={t('DiagnosticReport-AppHeader')} screenName={SCREEN_NAME}>
      <Header2 weight={FontWeight.ExtraBold} text={t('DiagnosticReport-Title')} />
      <NudgeCard
        behaviour={{status: InfoType.Default}}
        icon={<WarningIcon />}
        title={t('DiagnosticReport-NudgeCard-Title')}
        description={t('DiagnosticReport-NudgeCard-Desc', {hotline: CustomerService.HOTLINE})}
        appAnalyticsId={`${SCREEN_NAME}-DiagnosticReport-NudgeCard`}
        link={{
          text: t('Global-CTA-CallNow'),
          onPress: report.handleCallNow,
          appAnalyticsId: `${SCREEN_NAME}-DiagnosticReport-NudgeCard-CallNowLink`,
        }}
      />
      <View>
        <ParaSmall weight={FontWeight.SemiBold} text={label} color={ColorName.LinenDark} />
        <DescriptionInput
          aria-label={label}
          {...link.field}
          placeholder={t('DiagnosticReport-InputText-ShareDetails')}
          value={report.description}
          onChangeText={report.descriptionChanged}
        />
        <FieldErrors id={link.id} errors={report.descriptionErrors} />
      </View>
      <NormalPrimaryButton
        text={t('Global-CTA-Send')}
        appAnalyticsId="Users-ReportIssue-Send"
        onPress={report.submitBtnHandler}
      />
    </Page>
  );
}

function DescriptionInput(props: TextInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <TextInput
      {...props}
      multiline
      // One more than fits, so that it can be refused with a reason.
      maxLength={LONGEST_DESCRIPTION + 1}
      maxFontSizeMultiplier={KTL_MAX_FONT_SIZE_MULTIPLIER}
      placeholderTextColor={ColorName.LinenDark}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[styles.input, isFocused && {borderColor: palettes.activeTextInputBorder}]}
    />
  );
}

const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  input: {
    ...defaultTypography(FontType.ParaMed, FontWeight.SemiBold),
    height: 169,
    marginTop: small,
    padding: small,
    textAlignVertical: 'top',
    color: defaultColor(ColorType.Base, 1),
    backgroundColor: ColorName.White,
    borderWidth: 1,
    borderRadius: Radius.Small,
    borderColor: palettes.inactiveTextInputBorder,
  },
});
