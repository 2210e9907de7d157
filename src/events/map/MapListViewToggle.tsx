/*
 * Draws the pill that switches between list and map. It holds no state: `showMapTile` says which
 * of the two is up, and the pill offers the other, so on the map it has the list's icon and label.
 * A press only calls the parent back.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaMed} from '../../ui/text/text';
import {
  ColorName,
  ColorType,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontWeight,
  SpacingType,
} from '../../ui/theme/theme';
import {BulletListIcon, FoldedMapIcon} from './icons';

interface MapListViewToggleProps {
  /** The map is on the screen. */
  showMapTile: boolean;
  /**
   * Gets no value, so the parent has to do the switching itself.
   */
  setShowMapTile: () => void;
}

/** Leads from the list to the map and back. */
export function MapListViewToggle({showMapTile, setShowMapTile}: MapListViewToggleProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <Touchable appAnalyticsId="MapListViewToggle" onPress={setShowMapTile} style={styles.pill}>
      {showMapTile ? <BulletListIcon /> : <FoldedMapIcon />}
      <ParaMed
        text={t(showMapTile ? 'Events-CTA-ListView' : 'Events-CTA-MapView')}
        weight={FontWeight.ExtraBold}
        color={ColorName.White}
      />
    </Touchable>
  );
}

/**
 * The radius is half the least height of 44, which makes the ends half circles.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Small),
    minHeight: 44,
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    borderRadius: 22,
    backgroundColor: defaultColor(ColorType.Primary, 0),
    ...defaultShadow,
  },
});
