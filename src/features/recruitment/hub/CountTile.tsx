/*
 * Draws one tile of the hub, which either just leads to a screen or also unfolds into a cell for
 * each state with its count. Whether `counts` is given decides this: with it the tile loads rows
 * and a press on the header folds them, without it the same press navigates. The loaded rows feed
 * both the cells and the chart popup, so the two show the same numbers. A press on a cell opens
 * the same screen as the list icon, but with a filter.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import type { RouteName } from '@/core/routes';
import { useList } from '@/core/useList';

import { CountChartPopup } from './CountChartPopup';
import { filterOf, shownCount, type RecruitmentTile } from './tiles';

/** Leads to one of the lists; with counts, also to those in each state. */
export function CountTile({ title, image, screen, counts, canCreate }: RecruitmentTile) {
  // A tile without counts passes null instead of a loader. Otherwise the loader receives the
  // opposite of `isQuiet`.
  const list = useList(counts ? ({ isQuiet }) => counts.load(!isQuiet) : null, { onFocus: true, isQuiet: true });
  // The assertion on `counts` relies on there being no rows when no loader was given. Counts are
  // made numeric: "7" becomes 7, while a missing or unreadable value gives NaN and so 0. A row
  // without a description gets an empty name, and names are used as keys.
  const rows = list.rows.map((row) => ({ name: row.Description ?? '', count: Number(row[counts!.field]) || 0 }));
  const [isExpanded, setExpanded] = useState(true);
  const [isChartOpen, setChartOpen] = useState(false);
  // The wish to be expanded is kept apart from what is shown: it starts as true, yet the tile
  // stays closed until rows arrive and then opens without a press.
  const isOpen = isExpanded && rows.length > 0;

  // Without params the list opens unfiltered.
  const open = (params?: { filter: string } | { mode: 'CreateRRS' }) =>
    RootNavigation.navigate<RouteName>(screen, params);
  // Only reachable with rows present, because the header is disabled while a tile with counts has
  // none.
  const toggle = () => {
    // Has to come before the state change, since it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setExpanded(!isExpanded);
  };

  // The cells stand four to a line. With more than four, invisible fillers complete the last line,
  // so that its cells do not stretch wider than those above: `-rows.length & 3` gives 3 for 5
  // rows, 2 for 6 and 0 for 8. Up to four rows get no fillers and share the full width.
  return (
    <View style={styles.tile}>
      <View style={styles.header}>
        {/* Lies below the icons, since a button cannot stand within one. */}
        <Pressable
          role="button"
          aria-label={title}
          aria-expanded={counts && isOpen}
          disabled={!!counts && !rows.length}
          onPress={counts ? toggle : () => open()}
          style={({ pressed }) => [styles.ground, pressed && styles.pressed]}
        />
        <View style={styles.title}>
          <Picture source={image} size={AppConstants.ScaledPixel[36]} />
          <Text kind="name" numberOfLines={2} aria-hidden style={styles.name}>
            {title}
          </Text>
        </View>
        <View style={styles.icons}>
          {canCreate && (
            <IconButton
              icon="plus-circle-fill"
              label="Create RRS"
              {...icon}
              onPress={() => open({ mode: 'CreateRRS' })}
            />
          )}
          {counts && <IconButton icon="list-bullets" label={`List of ${title}`} {...icon} onPress={() => open()} />}
          {rows.length > 0 && (
            <IconButton
              icon="chart-bar-horizontal"
              label={`Chart of ${title}`}
              {...icon}
              onPress={() => setChartOpen(true)}
            />
          )}
          <View style={styles.arrow}>
            <Icon
              name={isOpen ? 'caret-down' : 'caret-right'}
              size={AppConstants.ScaledPixel[18]}
              color={look.secondaryText}
            />
          </View>
        </View>
      </View>
      {isOpen && (
        <View style={styles.cells}>
          {rows.map(({ name, count }) => (
            <Pressable
              key={name}
              role="button"
              aria-label={`${name}, ${count}`}
              onPress={() => open({ filter: filterOf(name) })}
              style={({ pressed }) => [styles.cell, !count && styles.none, pressed && styles.pressed]}
            >
              <Text style={[styles.count, !count && styles.noCount]}>{shownCount(count)}</Text>
              <Text kind="caption" style={styles.caption}>
                {name}
              </Text>
            </Pressable>
          ))}
          {rows.length > 4 && Array.from({ length: -rows.length & 3 }, (_, i) => <View key={i} style={styles.gap} />)}
        </View>
      )}
      <CountChartPopup title={title} rows={rows} visible={isChartOpen} onClose={() => setChartOpen(false)} />
    </View>
  );
}

/**
 * Shared by the three icon buttons, so they keep one size and colour.
 */
const icon = { size: AppConstants.ScaledPixel[24], color: AppConstants.buttonColor };

/**
 * The `pointerEvents` values belong to the layering of the header. The pressable ground fills it
 * from below, so the title and the arrow must let touches through, and the icon row takes them
 * only on its buttons. Without this, a press on the title would not reach the ground. `gap`
 * repeats the grow and basis of `cell`; if one changes, the other must follow, or the last line no
 * longer aligns.
 */
const styles = StyleSheet.create({
  tile: { borderRadius: 12, backgroundColor: AppConstants.whiteColor, boxShadow: look.cardShadow },
  header: {
    minHeight: AppConstants.ScaledHeight[64],
    paddingLeft: 12,
    paddingVertical: 6,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 12 },
  pressed: { backgroundColor: look.paleViolet },
  /** On a narrow screen the icons move below it. */
  title: {
    pointerEvents: 'none',
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: AppConstants.ScaledWidth[136],
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  icons: { pointerEvents: 'box-none', marginLeft: 'auto', flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  arrow: { pointerEvents: 'none', width: 44, alignItems: 'center' },
  cells: { paddingHorizontal: 12, paddingBottom: 12, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: {
    flexGrow: 1,
    flexBasis: '22%',
    minHeight: AppConstants.ScaledHeight[60],
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: look.paleViolet,
  },
  none: { backgroundColor: look.field },
  gap: { flexGrow: 1, flexBasis: '22%' },
  count: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.ScaledPixel[20],
    lineHeight: AppConstants.ScaledPixel[26],
    color: AppConstants.buttonColor,
  },
  noCount: { color: look.secondaryText },
  caption: { color: AppConstants.headerColor, textAlign: 'center' },
});
