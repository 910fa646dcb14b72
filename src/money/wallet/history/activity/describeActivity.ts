import { formatPoints, formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { shortenAddress } from '@/core/format/walletAddresses';
import { weiToHumanLocal } from '@/money/wallet/history/activityFormat';
import {
  type PayoutRequest,
  type PayoutStatus,
  payoutTokenSymbol,
} from '@/money/wallet/withdraw/PayoutRequest';
import type { V3LedgerEntry } from '@/rewards/client/getV3VcvqLedger';

import type { WalletActivityItem } from './joinActivity';

interface Detail {
  text: string;
  isAlarming?: boolean;
}

/** What a row shows. The texts are the same in every language. */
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

function describePayout({
  tokenAddress,
  amount,
  toAddress,
  status,
  reason,
  txHash,
  createdAt,
}: PayoutRequest): ActivityLook {
  const symbol = payoutTokenSymbol(tokenAddress);
  const unit = symbol ? ` ${symbol}` : '';
  const details: Detail[] = [{ text: `-${formatTokenAmount(amount)}${unit}`, isAlarming: true }];
  if (toAddress) details.push({ text: `A ${shortenAddress(toAddress)}` });
  if (status === 'REJECTED' && reason) details.push({ text: reason, isAlarming: true });
  return {
    title: `Prelievo${unit}`,
    token: symbol ?? 'usdt',
    status,
    details,
    date: createdAt,
    txHash: status === 'ACCEPTED' ? txHash : undefined,
  };
}

export function describeActivity(item: WalletActivityItem): ActivityLook {
  if (item.type === 'PAYOUT_REQUEST') return describePayout(item.payout);
  const date = item.timestamp;

  switch (item.type) {
    case 'POL_SWAP':
      return {
        title: 'POL → vCVQ on-chain swap',
        token: 'cvq',
        details: [
          {
            text: `${weiToHumanLocal(item.amountPolWei)} POL → ${weiToHumanLocal(item.amountCvqWei)} vCVQ on-chain`,
          },
        ],
        date,
        txHash: item.polTxHash,
      };
    case 'WALLET_ROTATION':
      return {
        title: `Wallet migrated to ${item.walletType}`,
        details: [{ text: `${shortenAddress(item.oldAddress)} → ${shortenAddress(item.newAddress)}` }],
        date,
        txHash: item.migrationTxHashes[0],
      };
    case 'AIRDROP_CLAIM':
      return {
        title: `Welcome airdrop · ${item.amount} ${item.token}`,
        token: item.token,
        details: [],
        date,
      };
    default: {
      const [verb, side] = item.type === 'INTERNAL_TRANSFER_OUT' ? ['Sent', 'To'] : ['Received', 'From'];
      const { username, photoUrl } = item.counterparty ?? {};
      return {
        title: `${verb} ${item.amount} ${item.token}`,
        token: item.token,
        photoUrl,
        details: [{ text: `${side} ${username ? `@${username}` : `user #${item.counterpartyId}`}` }],
        date,
      };
    }
  }
}

export function describeLedgerEntry({
  eventType,
  amount,
  balanceAfter,
  sourceRef,
  createdAt,
}: V3LedgerEntry): ActivityLook {
  const change = `${Number(amount) >= 0 ? '+' : ''}${formatPoints(amount)} vCVQ · bal ${formatPoints(balanceAfter)}`;
  return {
    title: eventType.replaceAll('_', ' '),
    token: 'vcvq',
    details: [change, sourceRef].filter(Boolean).map((text) => ({ text })),
    date: createdAt,
  };
}
