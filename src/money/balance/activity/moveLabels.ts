/*
 * Holds the wording for the parts of a movement: sale, creator payment, type, signed amount and
 * transfer party. The functions take the string pack as an argument instead of reading it through
 * a hook, so they work in components and in shareStatement alike.
 */
import { dotted } from '@/core/format/dotted';
import { tokenText } from '@/core/format/money/money';
import { lookUp } from '@/i18n/lookUp';
import type { FansMove, SaleMove, WalletActivityRow } from '@/money/balance/client/WalletActivityRow';

import type { MoveStrings } from './moveStrings';

export const FANS_BRAND = 'Corvanta Fans';

export function saleMoveText({ kind = '', refund, ref }: SaleMove, s: MoveStrings): string {
  // An absent or unknown kind falls back to the marketplace name.
  const name =
    lookUp({ corveat: s.walletSaleCorvEat, corvx: s.walletSaleCorvX }, kind) ?? s.walletSaleMarketplace;
  // The refund word comes first here, while fansMoveText puts it last. Without a ref the "#" is
  // left out too.
  return dotted(refund && s.walletSaleRefund, ref ? `${name} #${ref}` : name);
}

export const saleStatusText = ({ status }: SaleMove, s: MoveStrings) =>
  status === 'refunded' ? s.walletSaleRefunded : s.walletSaleCompleted;

export function fansMoveText({ role, kind = '', refund }: FansMove, s: MoveStrings): string {
  const names = { renewal: s.fansTxRenewal, ppv_post: s.fansTxPpv, tip: s.fansTxTip };
  // The fee role wins over the kind, so a refunded tip fee reads "Commission · Refund" and does
  // not mention the tip.
  const name = role === 'fee' ? s.fansTxFee : (lookUp(names, kind) ?? s.fansTxSubscription);
  return dotted(name, refund && s.fansTxRefund);
}

/** A kind that the app does not know is shown as it comes. */
export const typeText = ({ kind }: WalletActivityRow, s: MoveStrings) => lookUp(s, `kind_${kind}`) ?? kind;

/**
 * The sign comes from direction alone, so amount is expected without one.
 */
export const signedAmount = ({ direction, amount, token }: WalletActivityRow) =>
  (direction === 'in' ? '+' : '−') + tokenText(amount, token);

/** "From @ava" or "To @ava". */
export const transferText = (move: WalletActivityRow, s: MoveStrings, unknownName: string) =>
  `${move.direction === 'in' ? s.bkFrom : s.bkTo} @${move.counterpart ?? unknownName}`;
