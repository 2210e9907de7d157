/*
 * Draws the profile tab's landing page as a greeting followed by a column of cards. A single hook
 * supplies the user, the tracker data, the loader handed to the page and the navigation callbacks,
 * so the component keeps no state of its own. Feature flags, a config value and the shared unread
 * count then decide which cards appear and what they say. Parts that depend on the user are left
 * out until there is one, while the messages card is drawn in every case.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {AppConfig} from '../core/appConfig';
import {useAppState} from '../core/appState';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {ValidityEllipse} from '../activity/ValidityEllipse';
import {AppAssets} from '../assets/AppAssets';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {SoftPairedTrackerNudgeCard} from '../tracker/SoftPairedTrackerNudgeCard';
import {SuccessBadge} from '../ui/cards/badges';
import {CardWrapper} from '../ui/cards/CardWrapper';
import {RedDotIcon} from '../ui/icons/TabIcons';
import {Page} from '../ui/page/Page';
import {Header2, ParaMed} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';
import {InformationCard, PictureCard} from './ProfileCards';
import {useProfileEffect} from './useProfileEffect';

/**
 * Read once when the module loads, so both image groups must already exist in AppAssets by then.
 */
const {icons, trackers} = AppAssets.images;

export function ProfileScreen() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const profile = useProfileEffect();
  // Either of these can be missing while the page is drawn. Without trackerData the nudge card
  // replaces the tracker card, and softPairedTracker goes to whichever of the two is shown: as a
  // badge on the first, as a prop on the second.
  const {user, trackerData, softPairedTracker} = profile;
  // An absent count is treated as zero, which gives the plain description and no red dot. With 3
  // unread messages the dot appears and the second text receives count 3.
  const unread = useAppState('unreadMessagesCount') ?? 0;
  const hasQrCard = useFeatureFlag(featureToggleNames.profileQRToggle);
  const isDebugging = useFeatureFlag(featureToggleNames.tavrAppDebugViewToggle);
  // The config value is text, so it is compared with 'true'; a bare truthiness test would also
  // accept the text 'false'. Both conditions must hold, and the badge still needs trackerData,
  // because it sits inside the tracker card.
  const hasUpdate = AppConfig.firmwareUpdate === 'true' && profile.updateAvailable;
  // Falls back to 0 when the user or the list of dependents is missing. Zero picks the text
  // without a number, and 2 dependents pick the one that receives count 2. The card itself depends
  // on profile.showDependents, not on this count, so an empty list can still have a card.
  const childCount = user?.dependents?.length ?? 0;

  // The order of the children is the order on screen. The secondary card switches its label and
  // its value on the same isSingpassVerified test, and the two must stay in step: a verified user
  // sees the emergency contact, or '-' when that is empty, and others see the postal code. The
  // health card shows its validity mark only when the user has a declaration, whose fields are
  // spread into ValidityEllipse as props.
  return (
    <Page
      title={t('ProfileScreen.Profile-AppHeader')}
      screenName="ProfileScreen"
      showBackButton={false}
      request={profile.fetch}
      contentStyle={styles.cards}
      actionButton={{
        icon: icons.settings,
        accessibilityText: 'Setting',
        actionName: 'settings',
        onPress: profile.navigateToSetting,
      }}
    >
      <View style={styles.greeting}>
        <ParaMed weight={FontWeight.SemiBold} text={t('ProfileScreen.Profile-Title-Hello')} />
        <Header2 weight={FontWeight.ExtraBold} text={user?.name} textAlign="center" />
      </View>
      {hasQrCard ? (
        <PictureCard
          name="MyQR"
          picture={icons.profileQRCode}
          title={t('ProfileScreen.Profile-Card-MyQRCode-Desc')}
          onPress={profile.navigateToMyQRCode}
        />
      ) : null}
      {trackerData ? (
        <PictureCard
          name="MyFitnessTracker"
          picture={trackers.active}
          badges={
            <View style={styles.badges}>
              {hasUpdate ? <SuccessBadge text="UPDATE AVAILABLE" layout={styles.badge} /> : null}
              {softPairedTracker ? (
                <SuccessBadge text={t('ProfileScreen.Profile-Card-MyTracker-Found')} layout={styles.badge} />
              ) : null}
            </View>
          }
          caption={t('ProfileScreen.Profile-Card-MyTracker-Title')}
          title={trackerData.displayInformation?.name}
          onPress={profile.navigateToTrackerManagement}
        />
      ) : (
        <SoftPairedTrackerNudgeCard softPairedTracker={softPairedTracker} screenName="Profile" />
      )}
      <PictureCard
        name="Messages"
        picture={icons.notificationBell}
        caption={t('ProfileScreen.Profile-Card-Messages-Title')}
        captionMark={unread > 0 ? <RedDotIcon /> : null}
        title={
          unread > 0
            ? t('ProfileScreen.Profile-Card-Messages-Desc2', {count: unread})
            : t('ProfileScreen.Profile-Card-Messages-Desc1')
        }
        onPress={profile.navigateToMessagesInbox}
      />
      {user ? (
        <>
          <PictureCard
            name="HealthDeclaration"
            picture={icons.gaqDeclaration}
            badges={
              user.gaqDeclaration ? (
                <View style={styles.validity}>
                  <ValidityEllipse {...user.gaqDeclaration} />
                </View>
              ) : null
            }
            caption={t('ProfileScreen.Profile-Card-HealthDeclaration-Title')}
            onPress={profile.navigateToHealthStatus}
          />
          {profile.showDependents ? (
            <PictureCard
              name="AddedProfiles"
              picture={icons.dependents}
              caption={t('ProfileScreen.Profile-Card-AddedProfiles-Title')}
              title={
                childCount
                  ? t('ProfileScreen.Profile-Card-AddedProfiles-Desc2', {count: childCount})
                  : t('ProfileScreen.Profile-Card-AddedProfiles-Desc1')
              }
              onPress={profile.navigateToDependentsList}
            />
          ) : null}
          <InformationCard
            name="PrimaryInfo"
            heading={t('ProfileScreen.Profile-Title-PrimaryInfo')}
            label={t('ProfileScreen.Global-InputLabel-Mobile')}
            value={user.mobileNumber}
            onPress={profile.navigateToPrimaryInformation}
          />
          <InformationCard
            name="SecondaryInfo"
            heading={t('ProfileScreen.Profile-Title-SecondaryInfo')}
            label={
              user.isSingpassVerified
                ? t('ProfileScreen.Global-InputLabel-EmergencyContact')
                : t('ProfileScreen.Global-InputLabel-PostalCode')
            }
            value={user.isSingpassVerified ? user.emergencyContactNumber || '-' : user.postalCode}
            onPress={profile.navigateToSecondaryInformation}
          />
        </>
      ) : null}
      {isDebugging ? (
        <CardWrapper behaviour={{onPress: profile.navigateToDebugViews}} appAnalyticsId="Profile-DebugViews">
          <ParaMed weight={FontWeight.SemiBold} text="Debug Views" />
        </CardWrapper>
      ) : null}
    </Page>
  );
}

/**
 * Badges wrap onto a new row when they don't fit side by side. The column gap only separates
 * neighbours in a row, so the bottom margin on each badge is what keeps wrapped rows apart.
 */
const styles = StyleSheet.create({
  cards: {gap: 4},
  greeting: {alignItems: 'center', marginBottom: defaultSpacing(SpacingType.Medium)},
  badges: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 4},
  badge: {marginBottom: 4},
  validity: {alignSelf: 'flex-start', marginBottom: 4},
});
