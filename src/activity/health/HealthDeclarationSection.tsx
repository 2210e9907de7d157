/*
 * Renders the answers to the health questionnaire with an optional confirm button. The chosen
 * answer belongs to the caller: a press goes out through setHealthDeclaration and comes back as
 * healthDeclaration, which checks the row, enables the button and reveals the warning. The same
 * content is wrapped either as a sheet with its own scrolling or as a plain section of a page.
 */
import React, {useRef} from 'react';
import {StyleSheet, View, type ScrollView} from 'react-native';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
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
import {SheetContent} from '../SheetContent';
import {HealthDeclaration, isHealthAnswer, type HealthAnswer} from './healthDeclaration';

interface HealthDeclarationSectionProps {
  /** The chosen answer; any other status checks no row. */
  healthDeclaration: string;
  setHealthDeclaration: (answer: HealthAnswer) => void;
  /**
   * Called without the answer, which the caller already holds.
   */
  confirmBtnHandler?: () => void;
  showConfirmButton?: boolean;
  /** The content of the sheet on the home page. */
  isGAQFlow?: boolean;
  /** Of the challenge that is being joined: whether it needs a declaration. */
  isGAQRequired?: boolean;
  /**
   * Locks both the answers and the confirm button, whatever has been chosen.
   */
  disabled?: boolean;
  navigation: Pick<ScreenNavigation, 'navigate'>;
  /** The warning has appeared below the answers: the page around should scroll to it. */
  onWarningShown?: () => void;
}

/**
 * Shown in this order. The const assertion keeps the exact enum values, so that each value is
 * accepted as a HealthAnswer.
 */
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
  const {healthDeclaration, setHealthDeclaration, isGAQFlow, isGAQRequired, disabled} = props;
  const {t} = useTranslation(USER_MANAGEMENT);
  const scroll = useRef<ScrollView>(null);
  // In the sheet the ref belongs to SheetContent, so the default scrolls there. On a page it stays
  // null and the default does nothing, so the page has to pass onWarningShown to get the
  // scrolling.
  const {onWarningShown = () => scroll.current?.scrollToEnd()} = props;
  // Tells a press from an answer that was there at the start. Nothing is drawn from it, so a ref
  // is enough.
  const hasChosen = useRef(false);
  const title = t(isGAQFlow ? 'HealthDeclaration-DashboardTitle' : 'HealthDeclaration-Title');
  const content = (
    <>
      <Header3 weight={FontWeight.ExtraBold} text={title} />
      <QuestionnaireLink {...props} />
      <VerticalRadioButton
        title={title}
        screenName="HealthDeclarationSection"
        radioButtons={rows.map(({text, value, ...more}) => ({
          text: t(text),
          description: 'description' in more ? t(more.description) : undefined,
          checked: healthDeclaration === value,
          disabled,
          // The flag is set first, so that it stands by the time the new answer lays out the
          // warning.
          onPress() {
            hasChosen.current = true;
            setHealthDeclaration(value);
          },
        }))}
      />
      {healthDeclaration === HealthDeclaration.unfit ? (
        // A page that opens with the warning begins at its top.
        <View onLayout={() => hasChosen.current && onWarningShown()}>
          <UnfitWarning isGAQRequired={isGAQRequired} />
        </View>
      ) : null}
    </>
  );
  // The button needs one of the declarable answers: '', 'none' and 'expired' keep it disabled even
  // when the form is open. Its label follows the user's language, while the accessibility text is
  // in English.
  const confirm = {
    text: t('Global-CTA-Confirm'),
    accessibilityText: t('Global-CTA-Confirm', {lng: SupportedLanguages.EN}),
    appAnalyticsId: 'HealthDeclaration-Confirm',
    disabled: disabled || !isHealthAnswer(healthDeclaration),
    onPress: props.confirmBtnHandler,
  };
  return isGAQFlow ? (
    <SheetContent scrollRef={scroll} button={props.showConfirmButton && <LargePrimaryButton {...confirm} />}>
      {content}
    </SheetContent>
  ) : (
    <View style={styles.section}>
      {content}
      {props.showConfirmButton ? <NormalPrimaryButton {...confirm} /> : null}
    </View>
  );
}

/**
 * The pressable text is nested in the sentence, so that the link flows with the words around it.
 * In the sheet another sentence comes first, with a trailing space to keep the two apart.
 */
function QuestionnaireLink({isGAQFlow, navigation}: HealthDeclarationSectionProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const look = {type: FontType.ParaMed, weight: FontWeight.SemiBold};
  const open = () => {
    const eventName = 'SettingsScreen-HealthDeclaration-GAQLink';
    logAnalyticsEvent({name: AnalyticsEvents.Clicked, params: {eventName}});
    navigation.navigate(Navigation.GAQ);
  };
  return (
    <Para {...look}>
      {isGAQFlow ? `${t('HealthDeclaration-Subtitle-Desc')} ` : ''}
      <Para
        {...look}
        text={t('HealthDeclaration-Subtitle')}
        color={defaultColor(ColorType.Primary, 0)}
        accessibilityRole="link"
        onPress={open}
      />
      {t('HealthDeclaration-Subtitle-Suffix')}
    </Para>
  );
}

function UnfitWarning({isGAQRequired}: {isGAQRequired?: boolean}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const isAboutMvpa = useFeatureFlag(featureToggleNames.gaqBasedDashboardToggle);
  // Compared with undefined because false also means joining, namely a challenge that needs no
  // declaration.
  const isJoining = isGAQRequired !== undefined;
  const warning = {
    title: t('HealthDeclaration-NudgeCard-Warning-Title'),
    description:
      t('HealthDeclaration-NudgeCard-Warning-Desc1') + t('HealthDeclaration-NudgeCard-Warning-Desc2'),
  };
  // With true, the card is an error with a title alone, whatever the toggle says. With false, the
  // general warning appears. With undefined, the toggle decides: on gives the MVPA text, off the
  // general warning.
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

const styles = StyleSheet.create({section: {gap: defaultSpacing(SpacingType.Medium)}});
