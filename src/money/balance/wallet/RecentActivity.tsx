/*
 * Section with the first moves of the wallet and a link to the full list. Each row takes its
 * wording from describeRecentMove and its colours from the direction of the move. An empty list
 * shows a line of text in place of the card.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { MoveRow, type DiscColors } from '@/money/balance/activity/MoveRow';
import { moveStrings } from '@/money/balance/activity/moveStrings';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import { BANKING_ROUTE } from '@/money/balance/routes';
import { RowsCard } from '@/money/balance/RowsCard';
import { navigate } from '@/navigation/navigate';
import { TextButton } from '@/ui/buttons/TextButton';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { describeRecentMove } from './describeRecentMove';

/** The rest is behind "View all". */
const SHOWN = 20;

/**
 * Kept outside the component, so that each row gets the same object on every render.
 */
const DISC_COLORS: DiscColors = {
  in: { fill: P.successSoft, ink: P.success },
  out: { fill: P.redSoft, ink: P.redText },
};

/**
 * Nothing is sorted here: the rows are the first ones in the order given, so the caller's order
 * decides which are seen. Of 25 moves, the last five are left out.
 */
export function RecentActivity({ moves }: { moves: readonly WalletActivityRow[] }) {
  const { viewAll } = useStrings();
  const { walletRecent } = usePack(balanceStrings);
  const s = usePack(moveStrings);

  return (
    <View>
      <SectionTitle
        title={walletRecent}
        right={<TextButton title={viewAll} onPress={() => navigate(BANKING_ROUTE)} style={styles.link} />}
      />
      {moves.length === 0 ? (
        <Typography color="mute">{s.bkNoTx}</Typography>
      ) : (
        <RowsCard>
          {moves.slice(0, SHOWN).map((move) => (
            <MoveRow key={move.id} move={move} colors={DISC_COLORS} {...describeRecentMove(move, s)} />
          ))}
        </RowsCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The target is taller than the title, whose line it must not move.
  link: { marginVertical: -9 },
});
