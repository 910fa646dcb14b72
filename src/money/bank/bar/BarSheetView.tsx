/*
 * Shows the items of whichever sheet the bar has open, in rows of four. A press doesn't act at
 * once: the work is handed to closeThen, and the Sheet's onHidden releases it. The target then
 * goes to onAction if it is listed as an action, and to setTab otherwise.
 */
import { useLastPresent } from '@/lib/useLastPresent';
import { B } from '@/money/bank/kit/B';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { type BarAction, type BarSheet, type DashboardTab, SHEETS } from './barItems';

/**
 * Typed as plain strings so that includes accepts a tab name too. The satisfies clause rejects
 * unknown entries but doesn't notice a missing one: a new BarAction left out here would compile
 * and be sent to setTab.
 */
const ACTIONS: readonly string[] = ['share', 'proof', 'deposit', 'exit'] satisfies BarAction[];

const isAction = (opens: DashboardTab | BarAction): opens is BarAction => ACTIONS.includes(opens);

interface Props {
  sheet: BarSheet | undefined;
  /**
   * When false, the 'deposit' item is left out and the operations show three items instead of
   * four.
   */
  testCredit: boolean;
  onClose: () => void;
  setTab: (tab: DashboardTab) => void;
  onAction: (action: BarAction) => void;
}

/** The further operations. An item acts only once the sheet has gone. */
export function BarSheetView({ sheet, testCredit, onClose, setTab, onAction }: Props) {
  const t = useT();
  const { closeThen, onHidden } = useAfterHidden(onClose);
  // The sheet prop turns undefined as soon as closing starts, yet the title and items are still
  // needed while it slides away. 'ops' merely fills in before any sheet has been opened.
  const { title, items } = SHEETS[useLastPresent(sheet) ?? 'ops'];

  return (
    <Sheet visible={sheet !== undefined} title={t(title)} onClose={onClose} onHidden={onHidden}>
      <View style={styles.grid}>
        {items
          .filter(({ opens }) => opens !== 'deposit' || testCredit)
          .map(({ label, icon, opens }) => (
            <Touchable
              key={opens}
              accessibilityLabel={t(label)}
              onPress={() => closeThen(() => (isAction(opens) ? onAction(opens) : setTab(opens)))}
              style={styles.item}
            >
              <IconBubble name={icon} size={52} />
              <Text numberOfLines={2} style={styles.label}>
                {t(label)}
              </Text>
            </Touchable>
          ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, paddingVertical: 12 },
  item: { width: '25%', alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  label: {
    fontFamily: fonts.PoppinsMedium,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: B.ink,
  },
});
