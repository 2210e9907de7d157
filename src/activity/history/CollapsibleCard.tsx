/*
 * Draws a card with an optional icon beside a column of header, body and link. With a collapsed
 * body the card starts on that short text, and the link swaps it for the children and back. The
 * card keeps this state itself, so the parent neither sets it nor hears of a change.
 */
import React, {useState, type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkDefaultButton} from '../../ui/buttons/buttons';
import {ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';

interface CollapsibleCardProps {
  headerText?: string;
  /** What it says at first. Without it the card is always open. */
  collapsedBody?: string;
  children?: ReactNode;
  icon?: ReactNode;
  layout?: StyleProp<ViewStyle>;
  screenName: string;
}

export function CollapsibleCard({
  headerText,
  collapsedBody,
  children,
  icon,
  layout,
  screenName,
}: CollapsibleCardProps) {
  const {t} = useTranslation(COMMON);
  // The prop sets this at the first render only. An empty string counts as no collapsed body, and
  // a text that arrives later adds the link but leaves the card open.
  const [isCollapsed, setIsCollapsed] = useState(!!collapsedBody);
  // Names what a press will do, not the present state. It enters the analytics id untranslated, so
  // the id does not vary with the language.
  const toggle = isCollapsed ? 'ViewMore' : 'ViewLess';
  return (
    <View style={[styles.card, layout]}>
      {icon}
      <View style={styles.column}>
        {headerText ? <ParaMed weight={FontWeight.ExtraBold} text={headerText} /> : null}
        {isCollapsed ? <ParaMed weight={FontWeight.Regular} text={collapsedBody} /> : children}
        {collapsedBody ? (
          <LinkDefaultButton
            text={isCollapsed ? t('Global-CTA-ViewMore') : t('Global-CTA-ViewLess')}
            appAnalyticsId={joinWithDelimiter([screenName, 'CollapsibleCard', toggle])}
            layout={styles.link}
            onPress={() => setIsCollapsed(!isCollapsed)}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: defaultSpacing(SpacingType.Small),
    padding: defaultSpacing(SpacingType.Medium),
    borderRadius: 4,
    backgroundColor: defaultColor(ColorType.Base, 4),
  },
  column: {flex: 1, gap: defaultSpacing(SpacingType.Small)},
  link: {alignSelf: 'flex-start'},
});
