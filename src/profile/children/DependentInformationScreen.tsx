/*
 * Shows one child's data without letting them be edited, and lets the parent remove the child.
 * useDependentInfoEffect supplies the child, the age and the removal handler; the screen lays them
 * out and hands name and id back on the press. The consent box is drawn checked and disabled with
 * a press handler that does nothing, as it only displays a consent here. For an adult child a
 * warning card comes first.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {SupportedLanguages} from '../../i18n/i18n';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {AccessibilityLabels} from '../../ui/icons/accessibilityLabels';
import {CheckBox} from '../../ui/inputs/checkBoxes';
import {Header2} from '../../ui/text/text';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {ColorName, FontWeight, Radius} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {genderWord} from './childRules';
import {ConsentRow} from './ConsentRow';
import {useDependentInfoEffect} from './useDependentInfoEffect';

/**
 * One key for both the visible label and the accessibility text, which is looked up in English
 * whatever language the app shows.
 */
const REMOVE = 'DependentInformation-Button-RemoveChildProfile';

export function DependentInformationScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {child, age, onRemoveMemberPress} = useDependentInfoEffect();
  // The defaults step in for undefined only, not for null. Without an id there is nothing to
  // remove, so the button at the bottom is then disabled, while the rest of the page still
  // renders.
  const {dependentId = '', name = '', identifier, yearOfBirth, gender = '', isAdult} = child;
  // Only M and F have a word. For a child with gender U this is undefined, and the line for the
  // sex is left out instead of standing there blank.
  const word = genderWord(gender);
  return (
    <Page title={t('DependentInformation-AppHeader')} screenName="DependentInformationScreen">
      {isAdult ? (
        <NudgeCard
          behaviour={{onPress: undefined}}
          borderColor={ColorName.HotCinnamon}
          icon={<Image source={AppAssets.images.icons.redWarning} style={styles.warning} />}
          title={t('DependentInformation-NudgeCard-Warning-Title', {name})}
          description={t('DependentInformation-NudgeCard-Warning-Desc', {name, age})}
          appAnalyticsId="DependentInformationScreen-Not-Allowed-To-Book-Warning"
        />
      ) : null}
      <Header2 weight={FontWeight.ExtraBold} text={t('DependentInformation-ProfileCard-Title')} />
      <View>
        <TextWithLabel label={t('Global-InputLabel-Name')} text={name} />
        <TextWithLabel label={t('DependentInformation-ProfileCard-BirthCert')} text={identifier} />
        <TextWithLabel label={t('DependentInformation-ProfileCard-YOB')} text={yearOfBirth || ''} />
        {word ? <TextWithLabel label={t('Global-InputLabel-Sex')} text={word} /> : null}
      </View>
      <ConsentRow
        checkBox={
          <CheckBox
            checked
            disabled
            onPress={() => undefined}
            accessibilityText={AccessibilityLabels.AGREE_TO_TERMS_AND_CONDITIONS_CHECKBOX}
            appAnalyticsId="DependentInformationScreen-ParentConsentCheck"
          />
        }
      />
      <NormalPrimaryButton
        text={t(REMOVE)}
        accessibilityText={t(REMOVE, {lng: SupportedLanguages.EN})}
        borderRadius={Radius.Small}
        disabled={!dependentId}
        appAnalyticsId="Users-DependentInformationScreen-RemoveChildProfile"
        onPress={() => onRemoveMemberPress(name, dependentId)}
      />
    </Page>
  );
}

const styles = StyleSheet.create({warning: {width: 16, height: 16}});
