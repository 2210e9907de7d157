/*
 * Draws columns and rows as flex boxes with table roles. Each cell looks up its text by the
 * column's `dataIndex` and merges its look from column and row. The spoken label of a row is built
 * by the same lookup, so what is heard and what is seen agree.
 */
import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter} from '../../../core/text';
import {Para} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontType, FontWeight, SpacingType} from '../../../ui/theme/theme';
import type {CellStyle, TableColumn, TableRow} from '../vizCard';

interface TableProps {
  columns: TableColumn[];
  dataSource: TableRow[];
  layout?: StyleProp<ViewStyle>;
}

/** Browsers know tables; a phone's screen reader hears each row as one, with what its values are. */
export const Table = ({columns, dataSource, layout}: TableProps) => (
  <View role="table" style={layout}>
    <View role="row" accessible style={[styles.row, styles.head]}>
      {columns.map((column, index) => (
        <View key={index} role="columnheader" style={boxOf(column)}>
          <Para
            {...textLook(column.titleStyle)}
            color={column.titleStyle?.color ?? ColorName.LinenDark}
            text={column.title}
            textAlign={column.cellTextAlign}
            keepsWord
          />
        </View>
      ))}
    </View>
    <View style={styles.rows}>
      {dataSource.map((row, index) => (
        <View key={index} role="row" accessible aria-label={inWords(columns, row)} style={styles.row}>
          {columns.map((column, place) => (
            <Cell key={place} column={column} row={row} />
          ))}
        </View>
      ))}
    </View>
  </View>
);

function Cell({column, row}: {column: TableColumn; row: TableRow}) {
  // The row's style is spread last and wins field by field over the column's, which is how a
  // highlighted row gets its background. The background goes to the box, the rest to the text.
  const {backgroundColor = ColorName.Linen, color, ...look} = {...column.cellStyle, ...row.cellStyle};
  return (
    <View role="cell" style={[styles.cell, boxOf(column), {backgroundColor}]}>
      <Para
        {...textLook(look)}
        color={color}
        text={textOf(row, column.dataIndex)}
        textAlign={column.cellTextAlign}
        keepsWord
      />
    </View>
  );
}

/**
 * A fixed width wins; otherwise the column takes a share of what is left, 1 by default. Header and
 * cells both use this, which keeps them in line: with widths 32 and 70, a column without one fills
 * the space between.
 */
const boxOf = ({width, flex = 1}: TableColumn): ViewStyle => (width ? {width} : {flex});

const types = new Set<string>(Object.values(FontType));

/**
 * The type comes from data, so a name FontType doesn't have falls back to ParaSmallest. The weight
 * is passed on unchecked.
 */
const textLook = ({type = '', weight = FontWeight.SemiBold}: CellStyle = {}) => ({
  type: types.has(type) ? (type as FontType) : FontType.ParaSmallest,
  weight,
});

/**
 * Follows a dotted path into the row: 'team.name' reads `team`, then `name`. A missing step yields
 * undefined instead of throwing, and the cell shows '-'. Zero and false are values and appear as
 * '0' and 'false'.
 */
function textOf(row: TableRow, path = ''): string {
  let value: unknown = row;
  for (const name of path.split('.')) value = (value as Record<string, unknown> | null | undefined)?.[name];
  return value === undefined || value === null ? '-' : String(value);
}

/**
 * Pairs each title with its value, as in 'Rank 3, Company Team 3', because a row read as one would
 * otherwise be bare figures.
 */
const inWords = (columns: TableColumn[], row: TableRow) =>
  columns.map(({title, dataIndex}) => joinWithDelimiter([title, textOf(row, dataIndex)], ' ')).join(', ');

/**
 * Used between columns and between rows alike, so the gaps look the same both ways.
 */
const GAP = 3;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', columnGap: GAP},
  head: {marginBottom: defaultSpacing(SpacingType.Smallest)},
  rows: {rowGap: GAP},
  cell: {minHeight: 30, padding: defaultSpacing(SpacingType.Small), justifyContent: 'center'},
});
