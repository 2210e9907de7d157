/*
 * Lays a parsed table out as bordered boxes inside a sideways ScrollView. The row with the largest
 * sum of spans sets the column count, from which come both the least width and each cell's
 * percentage. What stands in a cell is left to `drawCell`.
 */
import React, {type ReactNode} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ColorName} from '../theme/theme';
import {elementsOf, type HtmlElement} from './parseHtml';

interface HtmlTableProps {
  table: HtmlElement;
  drawCell: (cell: HtmlElement) => ReactNode;
}

/** As wide as the page; with many columns it scrolls sideways instead of breaking words. */
export function HtmlTable({table, drawCell}: HtmlTableProps) {
  const rows = rowsOf(table).map(row => elementsOf(row.children));
  // The trailing 1 keeps a table without rows from giving -Infinity. A row with spans 2 and 1
  // makes 3 columns: at least 288 wide, its first cell taking 66.7%.
  const columns = Math.max(...rows.map(cells => cells.reduce((sum, cell) => sum + spanOf(cell), 0)), 1);
  return (
    <ScrollView horizontal contentContainerStyle={styles.page} style={styles.table}>
      <View style={[styles.rows, {minWidth: columns * NARROWEST}]}>
        {rows.map((cells, index) => (
          <View key={index} style={styles.row}>
            {cells.map((cell, column) => (
              <View key={column} style={[styles.cell, {width: `${(100 * spanOf(cell)) / columns}%`}]}>
                {drawCell(cell)}
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/** With or without head and body around them. */
const rowsOf = ({children}: HtmlElement): HtmlElement[] =>
  elementsOf(children).flatMap(part => (part.tag === 'tr' ? [part] : rowsOf(part)));

/**
 * A missing, zero or non-numeric colspan counts as 1, and so does a negative one; 1000 becomes 20,
 * so one cell can't stretch the table without end.
 */
const spanOf = ({attributes}: HtmlElement): number =>
  Math.min(Math.max(Number(attributes.colspan) || 1, 1), MOST_COLUMNS);

const NARROWEST = 96;
const MOST_COLUMNS = 20;

const styles = StyleSheet.create({
  table: {marginBottom: 8},
  page: {flexGrow: 1},
  rows: {flexGrow: 1, borderTopWidth: 1, borderLeftWidth: 1, borderColor: ColorName.Linen},
  row: {flexDirection: 'row'},
  cell: {
    padding: 8,
    paddingBottom: 0,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: ColorName.Linen,
  },
});
