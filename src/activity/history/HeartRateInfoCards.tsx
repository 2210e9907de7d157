/*
 * Shows two cards that explain the heart rate numbers. The first opens from a short text to five
 * paragraphs, a table of zones and a note, while the second is open from the start. Nothing is
 * calculated here: the texts are translations, and the maximum arrives ready to print.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {ACTIVITY_HISTORY} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaMed, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {ColorName, FontWeight} from '../../ui/theme/theme';
import {CollapsibleCard} from './CollapsibleCard';

interface HeartRateInfoCardsProps {
  /** With its unit. */
  maxHeartRate: string;
  /**
   * Each card adds a part of its own, which keeps their analytics ids apart.
   */
  screenName: string;
}

/**
 * Keys built on this cannot be found by searching for the whole key.
 */
const PREFIX = 'ActivityHistory-Modal-MVPACalc-NudgeCard';

export function HeartRateInfoCards({maxHeartRate, screenName}: HeartRateInfoCardsProps) {
  const {t} = useTranslation(ACTIVITY_HISTORY);
  // The first row is the heading and is set in bold by its index, so it has to stay first. The
  // texts also serve as React keys: zone names must differ from each other, and so must the two
  // texts of a row. The shares do not follow a change to the factors in `heartRateZones`.
  const zones = [
    [t('ActivityHistory-Label-HRZone'), t('ActivityHistory-Label-%MaxHR')],
    [t(`${PREFIX}-Label-Light`), t('ActivityHistory-Label-Light%MaxHR')],
    [t(`${PREFIX}-Label-Moderate`), t('ActivityHistory-Label-Moderate%MaxHR')],
    [t(`${PREFIX}-Label-Vigorous`), t('ActivityHistory-Label-Vigorous%MaxHR')],
  ];
  // A further paragraph needs its number in the list below as well as its translation.
  return (
    <>
      <CollapsibleCard
        headerText={t(`${PREFIX}-MaxHR-Title`, {noBPM: maxHeartRate})}
        collapsedBody={t(`${PREFIX}-MaxHR-Desc-Collapsed`)}
        screenName={joinWithDelimiter([screenName, 'HeartRateInfo'])}
      >
        {([1, 2, 3, 4, 5] as const).map(number => (
          <ParaMed key={number} weight={FontWeight.Regular} text={t(`${PREFIX}-MaxHR-Desc-Para${number}`)} />
        ))}
        <View>
          {zones.map(([zone, share], index) => (
            <View key={zone} style={styles.row}>
              {[zone, share].map(text => (
                <ParaSmall
                  key={text}
                  weight={index ? FontWeight.Regular : FontWeight.ExtraBold}
                  text={text}
                  layout={styles.cell}
                />
              ))}
            </View>
          ))}
        </View>
        <ParaSmallest weight={FontWeight.Regular} text={t('ActivityHistory-Label-MaxHRNote')} />
      </CollapsibleCard>
      <CollapsibleCard
        headerText={t(`${PREFIX}-Title`)}
        screenName={joinWithDelimiter([screenName, 'MVPACalculation'])}
      >
        <ParaMed weight={FontWeight.Regular} text={t(`${PREFIX}-Desc`)} />
      </CollapsibleCard>
    </>
  );
}

/**
 * Both cells take an equal share of the width, so the columns line up from row to row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: ColorName.LinenMedium,
  },
  cell: {flex: 1},
});
