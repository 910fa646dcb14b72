/*
 * Turns the history entries of four sources into one row shape, so that a list can show them
 * without knowing where they came from. Each converter settles the direction, the signed amount,
 * the title and the counterparty text in the given language where its source needs one. Only the
 * on-chain converter can turn an entry down, because its history mixes assets; the others give a
 * row for whatever they receive.
 */
import { formatPoints, formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { shortenAddress } from '@/core/format/walletAddresses';
import { fill } from '@/i18n/fill';
import { onchainCvqLabel } from '@/money/keys/portfolio/displayAssetSymbol';
import type { AssetId } from '@/money/keys/portfolio/PortfolioAsset';
import { weiToHumanLocal } from '@/money/wallet/history/activityFormat';
import { activityStrings } from '@/money/wallet/history/activityStrings';
import type { OnchainHistoryEntry, VTokenHistoryEntry } from '@/money/wallet/history/HistoryEntry';
import {
  PAYOUT_STATUS_TEXTS,
  type PayoutRequest,
  payoutTokenSymbol,
} from '@/money/wallet/withdraw/PayoutRequest';
import type { V3LedgerEntry } from '@/rewards/client/getV3VcvqLedger';

type Direction = 'in' | 'out';

/** One movement of an asset. */
export interface AssetActivityRow {
  tokenSymbol: string;
  direction: Direction;
  title: string;
  /**
   * Ready to show, with sign and unit, as in '+5 USDC'.
   */
  amountLabel: string;
  /**
   * Not always a person: a swap of POL puts its shortened transaction hash here, and a ledger
   * entry its sourceRef.
   */
  counterpartyLabel: string;
  /**
   * Empty for a payout without a creation time.
   */
  time: string;
  /** Makes the row a link to the block explorer. */
  txHash?: string;
}

/**
 * Expects an amount without a sign, since it adds one itself: 'out', '6' and 'USDC' give '-6
 * USDC'.
 */
const moved = (direction: Direction, amount: string, unit: string) => ({
  direction,
  amountLabel: `${direction === 'in' ? '+' : '-'}${amount} ${unit}`,
});

/** Undefined for an entry that does not concern the asset. */
export function onchainEntryToRow(
  entry: OnchainHistoryEntry,
  assetId: AssetId,
  language: string,
): AssetActivityRow | undefined {
  // A rotation moves no asset, so it has no row under any of them.
  if (entry.type === 'WALLET_ROTATION') return undefined;
  const base = { tokenSymbol: assetId, time: entry.timestamp };
  const cvq = onchainCvqLabel(language);
  const unit = assetId === 'CVQ' ? cvq : assetId;
  const strings = activityStrings.in(language);

  // One swap is seen from two sides: under CVQ it is the incoming CVQ amount, under POL the
  // outgoing POL amount. Other assets skip it.
  if (entry.type === 'POL_SWAP') {
    if (assetId !== 'CVQ' && assetId !== 'POL') return undefined;
    return {
      ...base,
      ...(assetId === 'CVQ'
        ? moved('in', weiToHumanLocal(entry.amountCvqWei), unit)
        : moved('out', weiToHumanLocal(entry.amountPolWei), unit)),
      title: `${strings.swap} POL → ${cvq}`,
      counterpartyLabel: shortenAddress(entry.polTxHash),
      txHash: entry.polTxHash,
    };
  }

  if (entry.type === 'AIRDROP_CLAIM') {
    // Airdrop tokens are matched without regard to case, so 'usdc' counts for USDC. The transfers
    // below need the exact spelling.
    if (entry.token.toLowerCase() !== assetId.toLowerCase()) return undefined;
    return {
      ...base,
      ...moved('in', entry.amount, unit),
      title: strings.airdrop,
      counterpartyLabel: 'Corvanta',
    };
  }

  if (entry.token !== assetId) return undefined;
  // Without a username the numeric id stands in, as in 'user #7'.
  const name = entry.counterparty?.username
    ? `@${entry.counterparty.username}`
    : `user #${entry.counterpartyId}`;
  return entry.type === 'INTERNAL_TRANSFER_IN'
    ? {
        ...base,
        ...moved('in', entry.amount, unit),
        title: strings.received,
        counterpartyLabel: fill(strings.from, { name }),
      }
    : {
        ...base,
        ...moved('out', entry.amount, unit),
        title: strings.sent,
        counterpartyLabel: fill(strings.to, { name }),
      };
}

export function vtokenEntryToRow(
  { type, amount, counterparty, createdAt }: VTokenHistoryEntry,
  symbol: string,
  language: string,
): AssetActivityRow {
  // Stays empty when nobody is named, which leaves the label of a non-swap row blank.
  const member = counterparty ? `@${counterparty}` : '';
  // The entry type doubles as the key of its title in activityStrings. For a swap the counterparty
  // is what was swapped into, with USDC as the default.
  return {
    ...moved(type === 'received' ? 'in' : 'out', formatTokenAmount(amount), symbol),
    tokenSymbol: symbol,
    title: activityStrings.in(language)[type],
    counterpartyLabel: type === 'swap' ? `→ ${counterparty ?? 'USDC'}` : member,
    time: createdAt,
  };
}

export function payoutToRow(
  { status, reason, ...payout }: PayoutRequest,
  language: string,
): AssetActivityRow {
  const strings = activityStrings.in(language);
  const token = payoutTokenSymbol(payout.tokenAddress) ?? 'USDT';
  // A reason is appended for rejected payouts only, and only if one was given: 'To 0x1 — KYC'.
  const refusal = status === 'REJECTED' && reason ? ` — ${reason}` : '';
  // The hash is passed on for accepted payouts alone, so a rejected one gets no explorer link even
  // if it carries a hash.
  return {
    ...moved('out', formatTokenAmount(payout.amount), token),
    tokenSymbol: token,
    title: `${strings.withdrawal} ${token} · ${PAYOUT_STATUS_TEXTS[status]}`,
    counterpartyLabel: `${fill(strings.to, { name: shortenAddress(payout.toAddress) })}${refusal}`,
    time: payout.createdAt ?? '',
    txHash: status === 'ACCEPTED' ? payout.txHash : undefined,
  };
}

export function v3EntryToRow({ eventType, amount, sourceRef, createdAt }: V3LedgerEntry): AssetActivityRow {
  // Zero counts as incoming, so an amount of '0' is labelled '+0 vCVQ'.
  const isIncoming = Number(amount) >= 0;
  return {
    tokenSymbol: 'vCVQ',
    direction: isIncoming ? 'in' : 'out',
    title: eventType.replaceAll('_', ' ').toUpperCase(),
    // An outgoing amount brings its own minus.
    amountLabel: `${isIncoming ? '+' : ''}${formatPoints(amount)} vCVQ`,
    counterpartyLabel: sourceRef,
    time: createdAt,
  };
}
