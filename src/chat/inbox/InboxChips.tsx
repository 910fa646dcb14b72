/*
 * Shows the inbox pages as a row of tabs, each with its label and unread count. It holds no choice
 * itself: the parent passes the current page and is told of a press through `onSelect`.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChipRow } from '@/ui/list/ChipRow';
import { CountBadge } from '@/ui/marks/CountBadge';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { moderateScale } from '@/ui/theme/scaling';

import { inboxStrings } from './inboxStrings';

/**
 * These names are also the keys of the labels in the string pack, so a new page needs a string of
 * the same name.
 */
export type InboxPage = 'chat' | 'zibbo' | 'group' | 'archived';

interface Props {
  pages: readonly InboxPage[];
  current: InboxPage;
  /**
   * Pages may be left out; a missing one counts as 0.
   */
  unread: Partial<Record<InboxPage, number>>;
  onSelect: (page: InboxPage) => void;
}

const SELECTED_BLUE = '#1A73E8';

export function InboxChips({ pages, current, unread, onSelect }: Props) {
  const texts = usePack(inboxStrings);
  // Russian labels get a smaller font, 9 before scaling instead of 13.
  const hasLongLabels = useLanguage() === 'ru';

  return (
    <View role="tablist" style={styles.bar}>
      <ChipRow align="start">
        {pages.map((page) => (
          <Touchable
            key={page}
            role="tab"
            aria-selected={page === current}
            hitSlop={4}
            onPress={() => onSelect(page)}
            style={[styles.chip, page === current && styles.selected]}
          >
            <Text
              style={[
                styles.label,
                hasLongLabels && styles.small,
                { color: page === current ? P.white : P.ink },
              ]}
            >
              {texts[page]}
            </Text>
            <CountBadge count={unread[page] ?? 0} />
          </Touchable>
        ))}
      </ChipRow>
    </View>
  );
}

/**
 * The radius of 19 is half the minimum height of 38, which makes the ends of a chip fully round.
 * `selected` follows `chip` in the style array, so its background wins.
 */
const styles = StyleSheet.create({
  bar: { paddingTop: 4 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 38,
    paddingHorizontal: 14,
    borderRadius: 19,
    backgroundColor: P.surface,
  },
  selected: { backgroundColor: SELECTED_BLUE },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13 },
  small: { fontSize: moderateScale(9) },
});
