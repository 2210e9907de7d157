/*
 * Maps each redemption to its own card and holds no state. The status steers the colour, the badge
 * and the description together, while the name selects the wording for a top-up that is due.
 */
import React from 'react';
import {Image} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {SuccessBadge, WarningBadge} from '../../ui/cards/badges';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {RewardsName, RewardsStatus} from '../vocabulary';
import type {TransitLinkItem} from '../walletApi';

interface TransitLinkSectionProps {
  /**
   * An empty list renders nothing at all. Serial numbers serve as React keys and so have to differ
   * within the list.
   */
  transitLinks: TransitLinkItem[];
  screenName: string;
}

/** Top-ups of transit cards that wait for the user, or are still being processed. */
export const TransitLinkSection = ({transitLinks, screenName}: TransitLinkSectionProps) =>
  transitLinks.map(item => <TransitLinkCard key={item.serialNumber} item={item} screenName={screenName} />);

function TransitLinkCard({item, screenName}: {item: TransitLinkItem; screenName: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {serialNumber, name, status, lastDay} = item;
  // Only the exact processing status gets the warning look. Any other value, a missing one
  // included, is treated as ready for top-up.
  const isProcessing = status === RewardsStatus.PROCESSING;
  // The pattern is global so that every space is replaced: "Ready Now" gives
  // "MyRewards-Card-Status-Ready_Now". A missing status gives a key ending in "undefined"; if t
  // returns that key unchanged, the badge is undefined and the card has no label.
  const key = `MyRewards-Card-Status-${status?.replace(/ /g, '_')}`;
  // A state that this app doesn't know yet is shown in the back end's word.
  const badge = t(key) === key ? status : t(key);
  // The same lastDay has two meanings: here it is the day by which to top up, but for a processing
  // item it is passed as processedBy and this text goes unused.
  const dueText =
    name === RewardsName.SIMPLY_GO
      ? t('MyRewards-Card-SimplyGo-Desc-ReadyToTopUp', {dueDate: lastDay})
      : t('MyRewards-Card-TransitLink-Desc-ReadyToTopUp', {dueDate: lastDay});
  return (
    <NudgeCard
      behaviour={{status: isProcessing ? InfoType.Warning : InfoType.Success}}
      icon={
        <Image
          source={AppAssets.images.icons.alertBell}
          style={{width: 40, height: 40}}
          accessibilityIgnoresInvertColors
        />
      }
      title={name}
      label={badge && (isProcessing ? <WarningBadge text={badge} /> : <SuccessBadge text={badge} />)}
      description={
        isProcessing ? t('MyRewards-Card-SimplyGo-Desc-Processing', {processedBy: lastDay}) : dueText
      }
      appAnalyticsId={joinWithDelimiter([screenName, 'TransitLink-SectionList', `NudgeCard${serialNumber}`])}
    />
  );
}
