/*
 * Draws the tabs for the personal and the business account. It keeps no state: a press reports the
 * view through `onChange`, and the highlight moves only when the parent passes that view back as
 * `value`.
 */
import { type BankKey, useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { BAR } from './BAR';

export type AccountView = 'personal' | 'business';

/**
 * Tabs appear in this order, and `view` is also the React key, so it may occur only once.
 */
const TABS: { view: AccountView; icon: IconName; label: BankKey }[] = [
  { view: 'personal', icon: 'user', label: 'bqAcctPersonal' },
  { view: 'business', icon: 'briefcase', label: 'bqAcctBusiness' },
];

interface Props {
  value: AccountView;
  onChange: (value: AccountView) => void;
}

/**
 * Pressing the tab that is already selected calls `onChange` too, with the same view.
 */
export function AccountSwitch({ value, onChange }: Props) {
  const t = useT();
  return (
    <View role="tablist" style={styles.tabs}>
      {TABS.map(({ view, icon, label }) => {
        const isSelected = view === value;
        // Colours icon and label alike. The line below the tab comes from the styles.
        const color = isSelected ? BAR.gold : BAR.faded;
        return (
          <Touchable
            key={view}
            role="tab"
            accessibilityLabel={t(label)}
            aria-selected={isSelected}
            onPress={() => onChange(view)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            <Icon name={icon} size={16} color={color} />
            <Text style={[styles.label, { color }]}>{t(label)}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Each tab has a transparent bottom border of the same width as the gold one, so selecting it
 * changes a colour and shifts nothing.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', marginTop: 8, marginHorizontal: 8 },
  tab: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: BAR.gold },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 13 },
});
