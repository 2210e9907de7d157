import React, {type ReactNode} from 'react';
import {
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {RemotePicture, type PictureSource} from './RemotePicture';
import {defaultSpacing, Radius, SpacingType} from '../theme/theme';
import {CardDescription, CardTitle, DisabledLayer} from './cardParts';
import {CardWrapper, type CardWrapperProps} from './CardWrapper';

interface ImageCardProps extends CardWrapperProps {
  imageSource: PictureSource;
  imageWidth: number;
  imageHeight: number;
  imageStyle?: StyleProp<ViewStyle>;
  imageTestId?: string;
  placeholder?: ImageSourcePropType;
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
  placeholder = AppAssets.images.icons.rewardsCataloguePlaceHolder,
  resizeMode,
  cardContentStyle,
  disabledOverlayColor,
  children,
  ...card
}: ImageCardProps) {
  return (
    <CardWrapper {...card}>
      <View style={styles.row} testID="cardItem">
        <RemotePicture
          source={imageSource}
          placeholder={placeholder}
          resizeMode={resizeMode}
          testID={imageTestId}
          style={[styles.picture, {width: imageWidth, height: imageHeight}, imageStyle]}
        />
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
  content: {flex: 1, justifyContent: 'center', marginLeft: defaultSpacing(SpacingType.Medium)},
  line: {flexDirection: 'row', marginBottom: defaultSpacing(SpacingType.Smallest)},
  title: {flexShrink: 1},
});
