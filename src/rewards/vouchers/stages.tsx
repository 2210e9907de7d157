/*
 * Three views for the wizard in which a voucher is used: a reminder, the choice between in-store
 * and online, and the closing message. They keep no state of their own. The choice comes in as
 * chosenMode and goes back through onUsageModeChanged, while the buttons that lead on are set up
 * in useVoucherStages.
 */
import React from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {IllustrationCard} from '../../ui/cards/imageCards';
import {Header3, ParaLarge} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {RewardUsageMode} from '../vocabulary';

const {rewards} = AppAssets.images;

export function ReminderStage() {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  return (
    <View style={styles.stage}>
      <Image source={rewards.whenMakingPayment} accessibilityIgnoresInvertColors />
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('VoucherDetails-Modal-Title-TapNext')}
        textAlign="center"
      />
    </View>
  );
}

interface UsageModeSelectionStageProps {
  /**
   * Undefined until the user has chosen. useVoucherStages keeps the button of this stage disabled
   * for that long.
   */
  chosenMode?: string;
  /** Undefined when the choice is taken back. */
  onUsageModeChanged: (mode: string | undefined) => void;
  /**
   * First part of the cards' analytics ids.
   */
  screenName: string;
}

export function UsageModeSelectionStage({
  chosenMode,
  onUsageModeChanged,
  screenName,
}: UsageModeSelectionStageProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The mode serves as React key and as the value reported, so it has to be unique in this list.
  // The card name goes into the analytics id only.
  const modes = [
    {
      mode: RewardUsageMode.IN_STORE,
      picture: rewards.useInStore,
      title: t('VoucherDetails-Modal-Heading-InStore'),
      description: t('VoucherDetails-Modal-Desc-InStore'),
      card: 'InStoreCard',
    },
    {
      mode: RewardUsageMode.ONLINE,
      picture: rewards.useOnline,
      title: t('VoucherDetails-Modal-Heading-Online'),
      description: t('VoucherDetails-Modal-Desc-Online'),
      card: 'OnlineCard',
    },
  ];
  return (
    <View style={styles.choice}>
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('VoucherDetails-Modal-Title-Where')}
        textAlign="center"
      />
      {modes.map(({mode, picture, title, description, card}) => (
        <IllustrationCard
          key={mode}
          imageSource={picture}
          title={title}
          description={description}
          behaviour={{
            selected: mode === chosenMode,
            // Switching a card on reports its mode, switching it off reports undefined. Both cards
            // compare themselves with the same chosenMode, so no more than one is selected.
            onStateChange: isSelected => onUsageModeChanged(isSelected ? mode : undefined),
          }}
          appAnalyticsId={joinWithDelimiter([screenName, 'UsageModeSelectionStage', card])}
        />
      ))}
    </View>
  );
}

/**
 * Uses the same translated sentence as the banner that useVoucherStages shows when a PIN succeeds
 * after the wizard has gone.
 */
export function FinishWithSuccessStage({name}: {name: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  return (
    <View style={styles.stage}>
      <Image source={rewards.useVoucher} accessibilityIgnoresInvertColors />
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('VoucherDetails-Modal-Title-Success')}
        textAlign="center"
      />
      <ParaLarge
        weight={FontWeight.SemiBold}
        text={t('VoucherDetails-Modal-Desc-Success', {RewardName: name})}
        textAlign="center"
      />
    </View>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  stage: {alignItems: 'center', gap: medium, paddingBottom: defaultSpacing(SpacingType.Largest)},
  choice: {gap: medium, paddingBottom: defaultSpacing(SpacingType.Large)},
});
