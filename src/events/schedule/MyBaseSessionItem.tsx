import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {EventSessionSummary} from '../../api/myScheduleApi';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';
import {useTranslation} from '../../i18n/useTranslation';
import {Card} from '../../ui/cards/Card';
import {ParaMed, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {isAgainstDeclaration} from '../healthNote';
import {IntensityIndicator} from '../IntensityIndicator';
import {placeOf} from '../sessionTexts';
import {TimeColumn} from '../TimeColumn';

interface MyBaseSessionItemProps {
  data: EventSessionSummary;
  onPress: () => void;
  userGAQStatus?: string;
  /** What the organiser has changed. */
  infoText?: TextKey<typeof EVENT_MANAGEMENT>;
  /** The badge at the end of the first line. */
  children?: ReactNode;
  screenName: string;
}

/** One of the user's sessions. */
export function MyBaseSessionItem(props: MyBaseSessionItemProps) {
  const {data, onPress, userGAQStatus, infoText, children, screenName} = props;
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <Card onPress={onPress} appAnalyticsId={screenName} layout={styles.card}>
      <TimeColumn startTime={data.startTime} endTime={data.endTime} />
      <View style={styles.about}>
        <View style={styles.row}>
          <ParaSmall text={data.startDate} weight={FontWeight.SemiBold} layout={styles.fill} />
          {children}
        </View>
        <ParaMed text={data.eventName} weight={FontWeight.ExtraBold} />
        <ParaSmallest text={placeOf(data)} weight={FontWeight.SemiBold} color={ColorName.LinenDark} />
        {isAgainstDeclaration(data, userGAQStatus) ? (
          <ParaSmall
            text={t('DashboardSession-Session-Is-Subjected-To-GAQStatus-Text-2')}
            weight={FontWeight.SemiBold}
            color={ColorName.HotCinnamon}
          />
        ) : null}
        <View style={styles.row}>
          <ParaSmallest
            text={infoText && t(infoText)}
            weight={FontWeight.SemiBold}
            color={ColorName.LinenDark}
            layout={styles.fill}
          />
          <IntensityIndicator intensity={data.intensity} />
        </View>
      </View>
    </Card>
  );
}

const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  card: {flexDirection: 'row', gap: defaultSpacing(SpacingType.Medium)},
  about: {flex: 1, gap: defaultSpacing(SpacingType.Smallest)},
  row: {flexDirection: 'row', alignItems: 'center', gap: small},
  fill: {flex: 1},
});
