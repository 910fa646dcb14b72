/*
 * Turns one wallet movement into the icon, title and subtitle of a list row. A movement carries
 * optional parts for a sale, a gift card or a fans payment, and whichever is present picks the
 * wording; a movement with none of them is treated as a plain transfer.
 */
import { dotted } from '@/core/format/dotted';
import { phoneMoment } from '@/core/format/phoneDates';
import { isolateHandles } from '@/i18n/isolateHandles';
import {
  FANS_BRAND,
  fansMoveText,
  saleMoveText,
  saleStatusText,
  transferText,
} from '@/money/balance/activity/moveLabels';
import type { MoveStrings } from '@/money/balance/activity/moveStrings';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import { giftMoney } from '@/money/giftCards/giftMoney';
import type { IconName } from '@/ui/icons/Icon';

const NO_NAME = '—';

/**
 * The first part found decides. The direction counts only when none of the three is there, so an
 * incoming sale still gets the bag.
 */
function iconOf({ fans, giftcard, sale, direction }: WalletActivityRow): IconName {
  if (fans) return 'heart';
  if (giftcard) return 'gift';
  if (sale) return 'shopping-bag';
  return direction === 'in' ? 'arrow-down-left' : 'arrow-up-right';
}

function titleOf(move: WalletActivityRow, s: MoveStrings): string {
  const { sale, giftcard, fans, counterpart } = move;
  if (sale) return saleMoveText(sale, s);
  if (giftcard)
    return dotted(s.bkGiftCard, giftMoney(giftcard.value, giftcard.currency), giftcard.refund && s.gcbRefund);
  if (fans) return dotted(FANS_BRAND, counterpart ? `@${counterpart}` : NO_NAME);
  return transferText(move, s, NO_NAME);
}

/**
 * Gift card movements have no status text of their own, so they fall through to the note, as plain
 * transfers do.
 */
function detailOf({ sale, fans, note }: WalletActivityRow, s: MoveStrings) {
  if (sale) return saleStatusText(sale, s);
  return fans ? fansMoveText(fans, s) : note;
}

/** A movement as the wallet's own short list shows it. */
export function describeRecentMove(move: WalletActivityRow, s: MoveStrings) {
  return {
    icon: iconOf(move),
    title: isolateHandles(titleOf(move, s)),
    subtitle: dotted(phoneMoment(move.createdAt), detailOf(move, s)),
  };
}
