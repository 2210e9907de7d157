import React from 'react';
import {Image, StyleSheet, useWindowDimensions, View} from 'react-native';
import {joinWithDelimiter} from '../../../core/text';
import {useGetApiEffect} from '../../../api/useGetApiEffect';
import {AppAssets} from '../../../assets/AppAssets';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {LargePrimaryButtonHeight} from '../../../ui/buttons/buttons';
import {Badge} from '../../../ui/cards/badges';
import {InfoType} from '../../../ui/cards/CardWrapper';
import {ImageCard} from '../../../ui/cards/imageCards';
import {BottomModal} from '../../../ui/overlays/BottomModal';
import {RefreshableFlatList} from '../../../ui/states/RefreshableLists';
import {Header3, ParaLarge} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import {progressApi, type ChallengeRewardItem, type PassportStamp} from '../progressApi';
import {ChallengeMetrics, displayNameOf} from './passportRules';

interface RewardsModalViewProps {
  show: boolean;
  selectedStamp?: PassportStamp;
  onClose: () => void;
  metric: string;
  totalCollected: number;
  screenName: string;
}

/** What a bonus stamp will unlock. */
export function RewardsModalView({show, selectedStamp, onClose, ...sheet}: RewardsModalViewProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const {height} = useWindowDimensions();
  const [rewards, request] = useGetApiEffect(
    progressApi.fetchChallengeRewards,
    selectedStamp?.rewardsBasketId,
  );
  return (
    <BottomModal
      show={show}
      showCancelButton
      onCancel={onClose}
      hasOwnScrolling
      appAnalyticsId={joinWithDelimiter([sheet.screenName, 'RewardsModalView'])}
    >
      <View style={[styles.content, {height: 0.8 * height - LargePrimaryButtonHeight}]}>
        <RefreshableFlatList
          apiEffect={request}
          emptyViewDetails={{
            show: !rewards?.length,
            icon: <Image source={AppAssets.images.icons.rewardsGiftBox} accessibilityIgnoresInvertColors />,
            title: t('RewardsModal-Empty-Title'),
            screenName: 'RewardsModalView-EmptyView',
          }}
          data={rewards}
          keyExtractor={(_reward, index) => String(index)}
          renderItem={({item}) => <ChallengeRewardDisplay {...item} />}
          ItemSeparatorComponent={Line}
          ListHeaderComponent={
            <RewardsHeader
              {...sheet}
              missingStamp={(selectedStamp?.number ?? 0) - sheet.totalCollected}
              rewardCount={rewards?.length ?? 0}
            />
          }
        />
      </View>
    </BottomModal>
  );
}

interface RewardsHeaderProps {
  metric: string;
  missingStamp: number;
  rewardCount: number;
}

function RewardsHeader({metric, missingStamp, rewardCount}: RewardsHeaderProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const badge = t('RewardsModal-Badge-Label', {metricText: displayNameOf(metric)}).toUpperCase();
  return (
    <View style={styles.header}>
      <View style={styles.badge}>
        <Badge
          text={badge}
          textColor={ColorName.LinenDark}
          backgroundColor={badgeColors.get(metric) ?? ColorName.LightHotCinnamon}
        />
      </View>
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('RewardsModal-Badge-Header', {
          missingStamp,
          unit: missingStamp > 1 ? t('RewardModal-Stamp_plural') : t('RewardModal-Stamp'),
          rewardMessage: rewardCount > 1 ? t('RewardsModal-Message_plural') : t('RewardsModal-Message'),
        })}
      />
    </View>
  );
}

const badgeColors = new Map<string, string>([
  [ChallengeMetrics.FOOD, ColorName.LightBrightSun],
  [ChallengeMetrics.DRINK, ColorName.LightCuriousBlue],
  [ChallengeMetrics.MEAL_LOG, ColorName.LightDelightGreen],
]);

const {zestCoins, healthTip} = AppAssets.images.ntvo;
const typePictures = new Map(Object.entries({zestcoin: zestCoins, healthTip}));

const ChallengeRewardDisplay = ({name, imageUrl, type}: ChallengeRewardItem) => (
  <ImageCard
    behaviour={{status: InfoType.Default}}
    imageSource={typePictures.get(type) ?? {uri: imageUrl}}
    imageWidth={80}
    imageHeight={80}
    resizeMode="contain"
    testID="reward-item"
    appAnalyticsId="ChallengeReward-Item-Image-Card"
  >
    <ParaLarge weight={FontWeight.ExtraBold} text={name} disableDynamicFont />
  </ImageCard>
);

const Line = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  content: {flexShrink: 1, paddingHorizontal: defaultSpacing(SpacingType.Large)},
  header: {gap: defaultSpacing(SpacingType.Small), marginBottom: defaultSpacing(SpacingType.Medium)},
  badge: {alignItems: 'flex-start'},
  line: {height: 1, backgroundColor: ColorName.Linen},
});
