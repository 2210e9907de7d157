/*
 * Turns recommended programmes into a sideways row of tiles, kept in the order they arrive. The
 * component fetches nothing: the items come as a prop, each becomes a ProgrammeTile, and
 * ScrollViewSection puts the heading and the way to the full list around them. A press hands the
 * item, the navigation function and two feature flags to recommendationOnPressHandler, so where it
 * leads is settled there.
 */
import React from 'react';
import {useWindowDimensions} from 'react-native';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {recommendationOnPressHandler} from '../../challenges/programmes/openProgramme';
import type {RecommendationItem} from '../../challenges/programmes/programme';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaSmallest} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {ProgrammeTile} from './ProgrammeTile';
import {ScrollViewSection} from './ScrollViewSection';

/** What the back end recommends; without anything there is no section. */
export function JustForYouSection({items, screenName}: {items?: RecommendationItem[]; screenName: string}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // A tile is the window's width divided by 2.4: a window of 384 gives tiles of 160, so a third
  // one is cut off at the edge and shows that the row goes on.
  const {width} = useWindowDimensions();
  // Both flags are read while rendering, since hooks can't be called from the press handler that
  // needs them.
  const usesBrowser = useFeatureFlag(featureToggleNames.useInAppBrowserRecommendationToggle);
  const encryptsId = useFeatureFlag(featureToggleNames.useEncryptedUserIdToggle);
  // Has to stay below the hooks: React needs the same hooks on each render, and the items may come
  // later than the first one.
  if (!items?.length) return null;
  const id = joinWithDelimiter([screenName, 'RecommendedForYouSection']);
  return (
    <ScrollViewSection
      title={t('Home-RecommendedForYou-Heading')}
      viewAllAction={() => navigate(Navigation.RecommendationsListScreen)}
      screenName={id}
    >
      {items.map((item, index) => (
        <ProgrammeTile
          key={`${item.type}-${item.id}`}
          width={width / 2.4}
          pictureHeight={90}
          pictureUrl={item.dashboardImageUrl}
          placeholder={AppAssets.images.icons.rewardsCataloguePlaceHolder}
          name={item.name}
          onPress={() => recommendationOnPressHandler(item, navigate, usesBrowser, encryptsId)}
          appAnalyticsId={joinWithDelimiter([id, 'Programme', `Card${index + 1}`])}
          appAnalyticsParams={{
            recommendedProgrammeId: sha256Hex(item.id),
            type: pascalCase(item.type),
            partnerProgrammeType: item.partnerProgrammeType,
          }}
        >
          {item.description ? (
            <ParaSmallest weight={FontWeight.SemiBold} text={item.description} numberOfLines={2} />
          ) : null}
        </ProgrammeTile>
      ))}
    </ScrollViewSection>
  );
}
