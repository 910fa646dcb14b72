/*
 * Puts each kind of wallet movement into the one shape that a row can draw, an `ActivityLook`.
 * Joined items go through `describeActivity`, which hands payouts to a helper and switches on the
 * type of the rest; ledger entries have a describer of their own. The functions keep no state and
 * take the language as an argument, so a list can call them for each row as it renders.
 */
import { formatPoints, formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { shortenAddress } from '@/core/format/walletAddresses';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { onchainCvqLabel } from '@/money/keys/portfolio/displayAssetSymbol';
import { weiToHumanLocal } from '@/money/wallet/history/activityFormat';
import { activityStrings } from '@/money/wallet/history/activityStrings';
import {
  type PayoutRequest,
  type PayoutStatus,
  payoutTokenSymbol,
} from '@/money/wallet/withdraw/PayoutRequest';
import type { V3LedgerEntry } from '@/rewards/client/getV3VcvqLedger';

import type { WalletActivityItem } from './joinActivity';

interface Detail {
  text: string;
  /**
   * Shown in red by the row.
   */
  isAlarming?: boolean;
}

/** What a row shows. */
export interface ActivityLook {
  title: string;
  details: Detail[];
  date?: string;
  /** Whose coin to draw. A rotation has none. */
  token?: string;
  photoUrl?: string;
  status?: PayoutStatus;
  /** The transaction that a tap opens. */
  txHash?: string;
}

type Strings = StringsOf<typeof activityStrings>;

function describePayout(
  { tokenAddress, amount, toAddress, status, reason, txHash, createdAt }: PayoutRequest,
  strings: Strings,
): ActivityLook {
  // Undefined for a token without a known symbol. The title is then just "Withdrawal", the amount
  // has no unit, and the picture falls back to the usdt coin.
  const symbol = payoutTokenSymbol(tokenAddress);
  const unit = symbol ? ` ${symbol}` : '';
  // The minus is added here, so `amount` is expected without a sign.
  const details: Detail[] = [{ text: `-${formatTokenAmount(amount)}${unit}`, isAlarming: true }];
  if (toAddress) details.push({ text: fill(strings.to, { name: shortenAddress(toAddress) }) });
  // A reason is shown for a rejected request only, even if another status carries one.
  if (status === 'REJECTED' && reason) details.push({ text: reason, isAlarming: true });
  // The hash is passed on only once the request is accepted, so a pending or rejected row cannot
  // be tapped.
  return {
    title: `${strings.withdrawal}${unit}`,
    token: symbol ?? 'usdt',
    status,
    details,
    date: createdAt,
    txHash: status === 'ACCEPTED' ? txHash : undefined,
  };
}

export function describeActivity(item: WalletActivityItem, language: string): ActivityLook {
  const strings = activityStrings.in(language);
  const cvq = onchainCvqLabel(language);
  // Has to come first: a payout has no `timestamp` of its own but a `createdAt` inside `payout`,
  // and the switch below relies on its type being ruled out.
  if (item.type === 'PAYOUT_REQUEST') return describePayout(item.payout, strings);
  const date = item.timestamp;

  switch (item.type) {
    case 'POL_SWAP':
      // The amounts come in wei, 18 decimals below the coin: 1500000000000000000 is 1.5 POL.
      return {
        title: fill(strings.polSwap, { cvq }),
        token: 'cvq',
        details: [
          {
            text: `${weiToHumanLocal(item.amountPolWei)} POL → ${weiToHumanLocal(item.amountCvqWei)} ${cvq}`,
          },
        ],
        date,
        txHash: item.polTxHash,
      };
    case 'WALLET_ROTATION':
      // One rotation can have several migration transactions, and the row opens the first. An
      // empty list gives undefined, and so no link.
      return {
        title: fill(strings.migrated, { wallet: item.walletType }),
        details: [{ text: `${shortenAddress(item.oldAddress)} → ${shortenAddress(item.newAddress)}` }],
        date,
        txHash: item.migrationTxHashes[0],
      };
    case 'AIRDROP_CLAIM':
      return {
        title: `${strings.airdrop} · ${item.amount} ${item.token}`,
        token: item.token,
        details: [],
        date,
      };
    // Both directions of an internal transfer end here. A new entry type needs a case of its own
    // above, or it would be described as a transfer.
    default: {
      const { username, photoUrl } = item.counterparty ?? {};
      // Without a username the id has to do: counterparty 7 becomes "user #7".
      const name = username ? `@${username}` : `user #${item.counterpartyId}`;
      const isOutgoing = item.type === 'INTERNAL_TRANSFER_OUT';
      return {
        title: `${isOutgoing ? strings.sent : strings.received} ${item.amount} ${item.token}`,
        token: item.token,
        photoUrl,
        details: [{ text: fill(isOutgoing ? strings.to : strings.from, { name }) }],
        date,
      };
    }
  }
}

export function describeLedgerEntry(
  { eventType, amount, balanceAfter, sourceRef, createdAt }: V3LedgerEntry,
  language: string,
): ActivityLook {
  const balance = fill(activityStrings.in(language).balanceAfter, { amount: formatPoints(balanceAfter) });
  // Zero and gains get a plus, while a loss gets no sign added here. The balance after the change
  // goes into the same line.
  const change = `${Number(amount) >= 0 ? '+' : ''}${formatPoints(amount)} vCVQ · ${balance}`;
  // The event type is shown as the server names it, with spaces for underscores: "TASK_DONE" would
  // read "TASK DONE". An entry without a `sourceRef` gets one line and not an empty second one.
  return {
    title: eventType.replaceAll('_', ' '),
    token: 'vcvq',
    details: [change, sourceRef].filter(Boolean).map((text) => ({ text })),
    date: createdAt,
  };
}
