import React, {useState, type ReactNode} from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {defaultSpacing, Radius, SpacingType} from '../theme';
import {CardDescription, CardTitle, DisabledLayer} from './cardParts';
import {CardWrapper, type CardWrapperProps} from './CardWrapper';

const placeholder: ImageSourcePropType = AppAssets.images.icons.rewardsCataloguePlaceHolder;

/** Accepts what can be shown: web addresses, pictures carried in the text, and files of the phone. */
export function isValidImageItem({uri}: ImageURISource): boolean {
  if (!uri) return false;
  try {
    return /^(https?|data|file|content|blob):$/.test(new URL(encodeURI(uri)).protocol);
  } catch {
    return false;
  }
}

export type CardImage = number | ImageURISource | ImageURISource[];

function pictureOf(source: CardImage): ImageSourcePropType {
  if (typeof source === 'number') return source;
  const records = Array.isArray(source) ? source : [source];
  const isGood = records.length > 0 && records.every(record => record && isValidImageItem(record));
  return isGood ? source : placeholder;
}

interface ImageCardProps extends CardWrapperProps {
  imageSource: CardImage;
  imageWidth: number;
  imageHeight: number;
  imageStyle?: StyleProp<ImageStyle>;
  imageTestId?: string;
  resizeMode?: ImageResizeMode;
  cardContentStyle?: StyleProp<ViewStyle>;
  disabledOverlayColor?: string;
}

export function ImageCard({
  imageSource,
  imageWidth,
  imageHeight,
  imageStyle,
  imageTestId,
  resizeMode = 'cover',
  cardContentStyle,
  disabledOverlayColor,
  children,
  ...card
}: ImageCardProps) {
  // The placeholder also stays when the picture's address gives none.
  const [isShown, setIsShown] = useState(false);
  const size = {width: imageWidth, height: imageHeight};
  return (
    <CardWrapper {...card}>
      <View style={styles.row} testID="cardItem">
        <View style={size}>
          {isShown ? null : (
            <Image source={placeholder} resizeMode={resizeMode} style={[styles.picture, size]} />
          )}
          <Image
            source={pictureOf(imageSource)}
            onLoad={() => setIsShown(true)}
            onError={() => setIsShown(false)}
            resizeMode={resizeMode}
            testID={imageTestId}
            style={[styles.picture, size, styles.over, imageStyle]}
          />
        </View>
        <View style={[styles.content, cardContentStyle]}>{children}</View>
      </View>
      {card.disabled ? <DisabledLayer borderRadius={card.borderRadius} color={disabledOverlayColor} /> : null}
    </CardWrapper>
  );
}

interface SizedImageCardProps extends Omit<ImageCardProps, 'imageWidth' | 'imageHeight' | 'children'> {
  badge?: ReactNode;
  title?: string;
  description?: string;
}

const sizedCard = (imageWidth: number, imageHeight: number) =>
  function SizedImageCard({badge, title, description, ...card}: SizedImageCardProps) {
    return (
      <ImageCard {...card} imageWidth={imageWidth} imageHeight={imageHeight}>
        {badge ? <View style={styles.line}>{badge}</View> : null}
        {title ? (
          <View style={styles.line}>
            <CardTitle text={title} layout={styles.title} />
          </View>
        ) : null}
        {description ? <CardDescription text={description} /> : null}
      </ImageCard>
    );
  };

export const AppIconCard = sizedCard(64, 64);
export const IllustrationCard = sizedCard(80, 80);
export const LogoCard = sizedCard(120, 80);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  picture: {borderRadius: Radius.Small},
  over: {position: 'absolute'},
  content: {flex: 1, justifyContent: 'center', marginLeft: defaultSpacing(SpacingType.Medium)},
  line: {flexDirection: 'row', marginBottom: defaultSpacing(SpacingType.Smallest)},
  title: {flexShrink: 1},
});
