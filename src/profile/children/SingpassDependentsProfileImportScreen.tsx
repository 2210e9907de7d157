/*
 * Lets the parent choose among the children found by Singpass, give consent and add them. The
 * children, the choice, the consent and the request all live in
 * useSingpassDependentsProfileEffect; this screen draws them and sends each press back there. A
 * child with a known status is shown but disabled. The button at the end needs the consent and at
 * least one chosen child before it runs addProfilesHandler.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {SupportedLanguages} from '../../i18n/i18n';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {AccessibilityLabels} from '../../ui/icons/accessibilityLabels';
import {InfoIcon} from '../../ui/icons/marks';
import {BlackCheckBox} from '../../ui/inputs/checkBoxes';
import {Header2, ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {DependentProfileStatus, profileStatusOf} from './childRules';
import {ConsentRow} from './ConsentRow';
import {DependentSelectionCard} from './DependentSelectionCard';
import {useSingpassDependentsProfileEffect} from './useSingpassDependentsProfileEffect';

/**
 * Shared by the page, its empty state and the analytics id of the consent box. The other analytics
 * ids are written out below and don't follow a change made here.
 */
const SCREEN_NAME = 'SingpassDependentsProfileImportScreen';

/** Whom of the children found by Singpass the user wants on the account. */
export function SingpassDependentsProfileImportScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const family = useSingpassDependentsProfileEffect();
  // The choice has to hold the same objects as dependents, because hasSelected is found with
  // includes, which compares by identity: an equal copy of a child would be drawn as not chosen.
  const {dependents, selectedNewDependents, guardianConsent} = family;
  // One unavailable child is enough for the explanation under the list, and several still bring up
  // just one card. Children who are already added or updated don't cause it, as their badges stand
  // for themselves.
  const isAnyUnavailable = dependents.some(
    child => profileStatusOf(child) === DependentProfileStatus.PROFILE_UNAVAILABLE,
  );
  // The identifier is the key of each child, so it must not occur twice in the list. Only cards
  // after the first get a line above them: of three children, those at index 1 and 2. The consent
  // box passes on the opposite of what it shows at the moment, so its state changes only through
  // the hook.
  return (
    <Page
      title={t('AddProfile-AppHeader')}
      screenName={SCREEN_NAME}
      onBack={family.backActionHandler}
      request={family.fetch}
      empty={{
        show: dependents.length === 0,
        icon: <Image source={AppAssets.images.icons.noDependents} />,
        title: t('AddProfile-Empty-Title'),
        description: t('AddProfile-Empty-Desc'),
        screenName: SCREEN_NAME,
      }}
    >
      <Header2 weight={FontWeight.ExtraBold} text={t('AddProfile-Title')} />
      <ParaMed
        weight={FontWeight.SemiBold}
        text={t('AddProfile-Desc2', {maxAge: family.allowedMaxAge, NRIC: family.userNric})}
      />
      <View>
        {dependents.map((child, index) => (
          <View key={child.identifier} style={index > 0 && styles.line}>
            <DependentSelectionCard
              dependent={child}
              disabled={profileStatusOf(child) !== undefined}
              hasSelected={selectedNewDependents.includes(child)}
              stateChanged={family.select}
            />
          </View>
        ))}
      </View>
      {isAnyUnavailable ? (
        <NudgeCard
          behaviour={{status: InfoType.Default}}
          backgroundColor={ColorName.White}
          icon={<InfoIcon />}
          description={t('AddProfile-NudgeCard-UnavailableProfiles')}
          appAnalyticsId="SingPassDependentsProfileImportScreen-AddProfile-UnavailableProfilesCard"
        />
      ) : null}
      <ConsentRow
        color={ColorName.Black}
        checkBox={
          <BlackCheckBox
            checked={guardianConsent}
            onPress={() => family.setGuardianConsent(!guardianConsent)}
            accessibilityText={AccessibilityLabels.AGREE_TO_TERMS_AND_CONDITIONS_CHECKBOX}
            appAnalyticsId={`${SCREEN_NAME}-GuardianConsentCheck`}
          />
        }
      />
      <NormalPrimaryButton
        text={t('Global-CTA-AddProfile')}
        accessibilityText={t('Global-CTA-AddProfile', {lng: SupportedLanguages.EN})}
        disabled={!guardianConsent || selectedNewDependents.length === 0}
        appAnalyticsId="SingPassDependent-ProfileImport-AddProfile"
        onPress={family.addProfilesHandler}
      />
    </Page>
  );
}

/**
 * The margin lies above the border and the padding below it. As both are the same, the line runs
 * midway between two cards.
 */
const styles = StyleSheet.create({
  line: {
    marginTop: defaultSpacing(SpacingType.Small),
    paddingTop: defaultSpacing(SpacingType.Small),
    borderTopWidth: 1,
    borderTopColor: ColorName.LinenMedium,
  },
});
