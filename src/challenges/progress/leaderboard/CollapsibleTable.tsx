/*
 * Draws a framed table with a title, an optional accessory and an optional button that folds the
 * rows away. The folded state lives in this component and begins with what the config says. Rows
 * go on to Table, while an empty table shows its placeholder instead, whatever the folding. The
 * heading stays visible in either case, so a folded table can be opened again.
 */
import React, {useState, type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import Svg, {Path, type SvgProps} from 'react-native-svg';
import {joinWithDelimiter} from '../../../core/text';
import {BadgeType, GeneralBadge} from '../../../ui/cards/badges';
import {SymbolButton} from '../../../ui/buttons/buttons';
import {ParaMed, ParaSmallest} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../../ui/theme/theme';
import type {LeaderboardTableConfig} from '../vizCard';
import {Table} from './Table';

/**
 * The back end's table config is taken over whole, so a caller can spread it; the rest comes from
 * the app.
 */
interface CollapsibleTableProps extends LeaderboardTableConfig {
  /** In place of the rows when there are none, folded or not. */
  emptyPlaceholder?: ReactNode;
  layout?: StyleProp<ViewStyle>;
  testID?: string;
}

export function CollapsibleTable({
  title,
  accessory,
  collapsible,
  columns,
  dataSource = [],
  borderColor = ColorName.DelightGreen,
  emptyPlaceholder,
  layout,
  testID,
}: CollapsibleTableProps) {
  // `initState` true means folded at the start. It is read on the first render only: a later
  // config doesn't undo what the user has chosen.
  const [isFolded, setIsFolded] = useState(collapsible?.initState === true);
  // Without `collapsible` there is no button to unfold with, so the folded state is ignored and
  // the rows show.
  const isShown = !(collapsible && isFolded);
  // `layout` stands last in the style list and can override the frame, its border colour included.
  // The chevron points right by itself: 90 degrees clockwise turns it down while folded, 270 turns
  // it up while the rows show.
  return (
    <View style={[styles.frame, {borderColor}, layout]} testID={testID}>
      <View style={styles.heading}>
        <ParaMed weight={FontWeight.ExtraBold} text={title} layout={styles.title} />
        <Accessory {...accessory} />
        {collapsible ? (
          <SymbolButton
            appAnalyticsId="Table-Collapse"
            accessibilityText={joinWithDelimiter([isFolded ? 'Show table' : 'Hide table', title], ': ')}
            accessibilityState={{expanded: !isFolded}}
            onPress={() => setIsFolded(!isFolded)}
          >
            <TableChevronIcon style={{transform: [{rotate: isFolded ? '90deg' : '270deg'}]}} />
          </SymbolButton>
        ) : null}
      </View>
      {dataSource.length === 0 ? emptyPlaceholder : null}
      {dataSource.length > 0 && isShown ? (
        <Table columns={columns} dataSource={dataSource} layout={styles.table} />
      ) : null}
    </View>
  );
}

/**
 * Draws a badge when there is a type and plain text when there is none. An empty type still counts
 * as one and becomes a Success badge, so leaving the field out and sending it empty give different
 * looks.
 */
function Accessory({text, type}: {text?: string; type?: string}) {
  if (!text) return null;
  if (type !== undefined)
    return (
      <GeneralBadge
        type={(type || BadgeType.Success) as BadgeType}
        text={text}
        weight={FontWeight.SemiBold}
      />
    );
  // The '$' marks where the small text ends and the larger begins: 'Rank$7' gives 'Rank' and '7'.
  // Without a '$' the whole text is small, and whatever follows a second '$' is dropped.
  const [before, after] = text.split('$');
  return (
    <View style={styles.pair}>
      <ParaSmallest
        weight={FontWeight.ExtraBold}
        color={ColorName.LinenDark}
        text={before}
        textAlign="right"
      />
      {after ? (
        <ParaMed
          weight={FontWeight.ExtraBold}
          color={ColorName.LinenDark}
          text={after}
          layout={styles.after}
        />
      ) : null}
    </View>
  );
}

/** Points to the right. */
export const TableChevronIcon = (svg: SvgProps) => (
  <Svg width={9} height={16} viewBox="0 0 9 16" fill="none" {...svg}>
    <Path
      d="m1 1 7 7-7 7"
      stroke={ColorName.Black}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Also the reason the larger part keeps its distance from the small text and from the fold button.
 */
const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  frame: {
    borderRadius: Radius.Small,
    borderWidth: 2,
    padding: defaultSpacing(SpacingType.Medium),
    backgroundColor: ColorName.White,
  },
  heading: {flexDirection: 'row', alignItems: 'center'},
  title: {flex: 1},
  pair: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', flexShrink: 1},
  after: {marginHorizontal: small},
  table: {marginTop: defaultSpacing(SpacingType.Base)},
});
