/*
 * Turns a movement into the icon, title and subtitle of its row. moveTitle is also used by
 * shareStatement, so a change to it alters the shared text as well as the screen. The checks run
 * from the most specific to the most general, because a movement with fans or sale details also
 * has an ordinary kind.
 */
import { dotted } from '@/core/format/dotted';
import { phoneTime } from '@/core/format/phoneDates';
import { isolateHandles } from '@/i18n/isolateHandles';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import type { IconName } from '@/ui/icons/Icon';

import { FANS_BRAND, saleMoveText, transferText, typeText } from './moveLabels';
import type { MoveStrings } from './moveStrings';

function spendTitle({ label, direction }: WalletActivityRow, s: MoveStrings): string {
  // An incoming gift card movement is a refund, so only that direction gets the second part.
  if (label === 'giftcard') return dotted(s.bkGiftCard, direction === 'in' && s.gcbRefund);
  if (label === 'bank_activation') return s.bqActWalletRow;
  return label === 'vcvq_package' ? s.bkPack : s.kind_spend;
}

export function moveTitle(move: WalletActivityRow, s: MoveStrings): string {
  if (move.fans) return dotted(FANS_BRAND, `@${move.counterpart ?? s.bkUser}`);
  if (move.sale) return saleMoveText(move.sale, s);
  if (move.kind === 'transfer') return transferText(move, s, s.bkUser);
  if (move.kind === 'topup') return dotted(s.kind_topup, 'USDC');
  // Must come before the last line, which would title this reward with its raw label.
  if (move.label === 'bank_activation_refund') return s.bkBankActivationRefund;
  return move.kind === 'spend' ? spendTitle(move, s) : dotted(s.kind_reward, move.label);
}

/**
 * Follows the order of moveTitle for fans and sale, so that icon and title agree. Direction
 * decides only for what is left.
 */
function iconOf({ fans, sale, kind, direction }: WalletActivityRow): IconName {
  if (fans) return 'heart';
  if (sale) return 'shopping-bag';
  if (kind === 'reward') return 'star';
  return direction === 'in' ? 'arrow-down-left' : 'arrow-up-right';
}

/** A movement as the activity screen shows it, under the heading of its day. */
export function describeMove(move: WalletActivityRow, s: MoveStrings) {
  // Only a plain transfer shows its label in the subtitle; fans and sale movements are excluded
  // even when their kind is transfer.
  const isPlainTransfer = move.kind === 'transfer' && !move.fans && !move.sale;
  // Compared with undefined further down, so a refund of 0 still shows as €0.00, and 12.5 shows as
  // €12.50.
  const refundedEuro = move.bankActivationRefund?.eur;
  return {
    icon: iconOf(move),
    title: isolateHandles(moveTitle(move, s)),
    subtitle: dotted(
      typeText(move, s),
      phoneTime(move.createdAt),
      isPlainTransfer && move.label,
      refundedEuro !== undefined && `€${refundedEuro.toFixed(2)}`,
    ),
  };
}
