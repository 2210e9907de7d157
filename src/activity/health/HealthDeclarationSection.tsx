import React, {useRef, type ReactNode} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {SupportedLanguages} from '../../i18n/i18n';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {VerticalRadioButton} from '../../ui/inputs/radioButtons';
import {Header3, Para} from '../../ui/text/text';
import {
  ColorType,
  defaultColor,
  defaultSpacing,
  FontType,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import {HealthDeclaration, isHealthAnswer, type HealthAnswer} from './healthDeclaration';

interface HealthDeclarationSectionProps {
  /** The chosen answer; any other status checks no row. */
  healthDeclaration: string;
  setHealthDeclaration: (answer: HealthAnswer) => void;
  confirmBtnHandler?: () => void;
  showConfirmButton?: boolean;
  /** In the sheet on the home page. */
  isGAQFlow?: boolean;
  /** Of the challenge that is being joined: whether it needs a declaration. */
  isGAQRequired?: boolean;
  disabled?: boolean;
  navigation: Pick<ScreenNavigation, 'navigate'>;
  /** The warning has appeared below the answers: the page around should scroll to it. */
  onWarningShown?: () => void;
}

const rows = [
  {text: 'HealthDeclaration-Radio-Yes', value: HealthDeclaration.fit},
  {
    text: 'HealthDeclaration-Radio-YesWithCondition',
    value: HealthDeclaration.conditionalFit,
    description: 'HealthDeclaration-Radio-YesWithCondition-Desc',
  },
  {text: 'HealthDeclaration-Radio-No', value: HealthDeclaration.unfit},
] as const;

/** The three answers to the questionnaire, with a link to its page and a warning under the last one. */
export function HealthDeclarationSection(props: HealthDeclarationSectionProps) {
  const {healthDeclaration, setHealthDeclaration, isGAQFlow, isGAQRequired, disabled, onWarningShown} = props;
  const {t} = useTranslation(USER_MANAGEMENT);
  return (
    <Frame {...props}>
      {scrollToEnd => (
        <>
          <Header3
            weight={FontWeight.ExtraBold}
            text={t(isGAQFlow ? 'HealthDeclaration-DashboardTitle' : 'HealthDeclaration-Title')}
          />
          <QuestionnaireLink {...props} />
          <VerticalRadioButton
            screenName="HealthDeclarationSection"
            radioButtons={rows.map(({text, value, ...more}) => ({
              text: t(text),
              description: 'description' in more ? t(more.description) : undefined,
              checked: healthDeclaration === value,
              disabled,
              onPress: () => setHealthDeclaration(value),
            }))}
          />
          {healthDeclaration === HealthDeclaration.unfit ? (
            <View onLayout={onWarningShown ?? scrollToEnd}>
              <UnfitWarning isGAQRequired={isGAQRequired} />
            </View>
          ) : null}
        </>
      )}
    </Frame>
  );
}

interface FrameProps extends Omit<HealthDeclarationSectionProps, 'setHealthDeclaration'> {
  children: (scrollToEnd: (() => void) | undefined) => ReactNode;
}

/** In the sheet the answers scroll above a button that stays in sight. */
function Frame({isGAQFlow, showConfirmButton, children, ...section}: FrameProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {height} = useWindowDimensions();
  const scroll = useRef<ScrollView>(null);
  const confirm = {
    text: t('Global-CTA-Confirm'),
    accessibilityText: t('Global-CTA-Confirm', {lng: SupportedLanguages.EN}),
    appAnalyticsId: 'HealthDeclaration-Confirm',
    disabled: section.disabled || !isHealthAnswer(section.healthDeclaration),
    onPress: section.confirmBtnHandler,
  };
  if (!isGAQFlow) {
    return (
      <View style={styles.section}>
        {children(undefined)}
        {showConfirmButton ? <NormalPrimaryButton {...confirm} /> : null}
      </View>
    );
  }
  return (
    <>
      <ScrollView
        ref={scroll}
        style={{maxHeight: height * MOST_OF_THE_SCREEN}}
        contentContainerStyle={[styles.section, styles.inSheet]}
      >
        {children(() => scroll.current?.scrollToEnd())}
      </ScrollView>
      {showConfirmButton ? <LargePrimaryButton {...confirm} /> : null}
    </>
  );
}

function QuestionnaireLink({isGAQFlow, navigation}: HealthDeclarationSectionProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const look = {type: FontType.ParaMed, weight: FontWeight.SemiBold};
  return (
    <Para {...look}>
      {isGAQFlow ? `${t('HealthDeclaration-Subtitle-Desc')} ` : ''}
      <Para
        {...look}
        text={t('HealthDeclaration-Subtitle')}
        color={defaultColor(ColorType.Primary, 0)}
        accessibilityRole="link"
        onPress={() => navigation.navigate(Navigation.GAQ)}
      />
      {t('HealthDeclaration-Subtitle-Suffix')}
    </Para>
  );
}

function UnfitWarning({isGAQRequired}: {isGAQRequired?: boolean}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const isAboutMvpa = useFeatureFlag(featureToggleNames.gaqBasedDashboardToggle);
  const isJoining = isGAQRequired !== undefined;
  const warning = {
    title: t('HealthDeclaration-NudgeCard-Warning-Title'),
    description:
      t('HealthDeclaration-NudgeCard-Warning-Desc1') + t('HealthDeclaration-NudgeCard-Warning-Desc2'),
  };
  const texts = isGAQRequired
    ? {title: t('HealthDeclaration-NudgeCard-UnableToParticipate-Title')}
    : !isJoining && isAboutMvpa
      ? {title: t('HealthDeclaration-MVPA-Information-Header'), description: t('Global-MVPAWarning-Desc')}
      : warning;
  return (
    <NudgeCard
      {...texts}
      behaviour={{status: isGAQRequired ? InfoType.Error : InfoType.Warning}}
      icon={<WarningIcon />}
      appAnalyticsId={`HealthDeclarationSection-WarningCardFor${isJoining ? 'ChallengeRegistration' : 'HealthDeclaration'}`}
    />
  );
}

const MOST_OF_THE_SCREEN = 0.8;
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  section: {gap: medium},
  inSheet: {paddingHorizontal: medium, paddingBottom: medium},
});
