/*
 * Builds cards that have a picture beside or above their words. `ImageCard` lays out the picture
 * and its children, and covers both while disabled. The sized cards come from one factory, which
 * fixes the picture's measures and turns badge, title and description into those children. They
 * also watch the window: when it is narrow for the letters in use, the picture of a card with a
 * description moves above the words.
 */
import React, {type ReactNode} from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {RemotePicture, type PictureSource} from './RemotePicture';
import {defaultSpacing, KTL_MAX_FONT_SIZE_MULTIPLIER, Radius, SpacingType} from '../theme/theme';
import {CardDescription, CardTitle, DisabledLayer} from './cardParts';
import {CardWrapper, type CardWrapperProps} from './CardWrapper';

interface ImageCardProps extends CardWrapperProps {
  imageSource: PictureSource;
  imageWidth: number;
  imageHeight: number;
  /**
   * Comes last in the picture's style, so it can override the measures and the corner radius.
   */
  imageStyle?: StyleProp<ViewStyle>;
  imageTestId?: string;
  placeholder?: ImageSourcePropType;
  resizeMode?: ImageResizeMode;
  cardContentStyle?: StyleProp<ViewStyle>;
  disabledOverlayColor?: string;
  isPictureAbove?: boolean;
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
  isPictureAbove,
  children,
  ...card
}: ImageCardProps) {
  return (
    <CardWrapper {...card}>
      <View style={isPictureAbove ? styles.column : styles.row} testID="cardItem">
        <RemotePicture
          source={imageSource}
          placeholder={placeholder}
          resizeMode={resizeMode}
          testID={imageTestId}
          style={[styles.picture, {width: imageWidth, height: imageHeight}, imageStyle]}
        />
        <View style={[!isPictureAbove && styles.content, cardContentStyle]}>{children}</View>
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

/** Of the window, in usual letters. */
const NARROW = 220;

/** Beside a picture, the long words of a sentence would break in the middle. */
export function useIsNarrow(): boolean {
  const {width, fontScale} = useWindowDimensions();
  // Larger letters count like a narrower window, up to the cap: a width of 320 at a font scale of
  // 1.6 gives 200, which is narrow, as long as the cap is at least 1.6.
  return width / Math.min(fontScale, KTL_MAX_FONT_SIZE_MULTIPLIER) < NARROW;
}

/**
 * Called once for each size while the module loads. Called during a render, it would make a new
 * component type each time, and React would mount the card anew and lose the state of its picture.
 */
const sizedCard = (imageWidth: number, imageHeight: number) =>
  function SizedImageCard({badge, title, description, ...card}: SizedImageCardProps) {
    // A hook has to run on every render, so it is called here and not behind the test for a
    // description.
    const isNarrow = useIsNarrow();
    return (
      <ImageCard
        {...card}
        imageWidth={imageWidth}
        imageHeight={imageHeight}
        isPictureAbove={isNarrow && !!description}
      >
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
  column: {gap: defaultSpacing(SpacingType.Small)},
  picture: {borderRadius: Radius.Small},
  content: {flex: 1, justifyContent: 'center', marginLeft: defaultSpacing(SpacingType.Medium)},
  line: {flexDirection: 'row', marginBottom: defaultSpacing(SpacingType.Smallest)},
  title: {flexShrink: 1},
});
