import React, {type ReactNode} from 'react';
import {StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {LinkDefaultButton} from '../ui/buttons/buttons';
import {CardTitle} from '../ui/cards/cardParts';
import {CardWrapper} from '../ui/cards/CardWrapper';
import {ImageCard} from '../ui/cards/imageCards';
import {Header3, ParaSmall} from '../ui/text/text';
import {TextWithLabel} from '../ui/text/TextWithLabel';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';

const SCREEN_NAME = 'ProfileScreen';

interface PictureCardProps {
  /** The last part of the analytics identifier. */
  name: string;
  picture: ImageSourcePropType;
  badges?: ReactNode;
  caption?: string;
  captionMark?: ReactNode;
  title?: string;
  onPress: () => void;
}

export const PictureCard = ({
  name,
  picture,
  badges,
  caption,
  captionMark,
  title,
  onPress,
}: PictureCardProps) => (
  <ImageCard
    behaviour={{onPress}}
    imageSource={picture as number}
    imageWidth={64}
    imageHeight={64}
    appAnalyticsId={`${SCREEN_NAME}-${name}`}
    testID={`profile-${name}`}
  >
    {badges}
    {caption ? (
      <View style={styles.caption}>
        <ParaSmall weight={FontWeight.SemiBold} text={caption} color={ColorName.LinenDark} />
        {captionMark}
      </View>
    ) : null}
    {title ? <CardTitle text={title} /> : null}
  </ImageCard>
);

interface InformationCardProps {
  name: string;
  heading: string;
  label: string;
  value?: string;
  onPress: () => void;
}

/** The card and its link do the same, so screen readers and keyboards meet the card only. */
export function InformationCard({name, heading, label, value, onPress}: InformationCardProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const appAnalyticsId = `${SCREEN_NAME}-${name}`;
  return (
    <CardWrapper behaviour={{onPress}} appAnalyticsId={appAnalyticsId} testID={`profile-${name}`}>
      <Header3 weight={FontWeight.ExtraBold} text={heading} />
      <TextWithLabel label={label} text={value} />
      <LinkDefaultButton
        text={t('ProfileScreen.Global-CTA-ViewMore')}
        layout={styles.link}
        isControl={false}
        appAnalyticsId={`${appAnalyticsId}-ViewMore`}
        onPress={onPress}
      />
    </CardWrapper>
  );
}

const styles = StyleSheet.create({
  caption: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Smallest)},
  link: {justifyContent: 'flex-start'},
});
