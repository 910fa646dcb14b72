/*
 * Lists the payments a creator received last, each with its kind, the payer, the day and the
 * creator's part. Without payments it draws nothing, not even the title.
 */
import { usePack } from '@/i18n/usePack';
import type { CreatorPayment } from '@/social/fans/CreatorEarnings';
import { fansStrings } from '@/social/fans/fansStrings';
import { deviceDate } from '@/social/fans/fansTexts';
import { View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import { TitledCard } from './TitledCard';

export function LatestPayments({ payments }: { payments: CreatorPayment[] }) {
  const strings = usePack(fansStrings);
  // A kind that is missing here is shown under its raw name, so a new one from the server still
  // gets a readable row.
  const kinds = new Map([
    ['subscription', strings.faKindSub],
    ['renewal', strings.faKindRenewal],
    ['ppv_post', strings.faKindPpv],
    ['tip', strings.faKindTip],
  ]);
  if (payments.length === 0) return null;

  // The amount is in the token of the payment, not in euros: 4.5 becomes "+4.50" followed by the
  // token's name.
  return (
    <TitledCard title={strings.faLatest}>
      <View>
        {payments.map(({ id, kind, username, createdAt, creatorAmount, token }) => (
          <ListRow
            key={id}
            title={`${kinds.get(kind) ?? kind} · @${username}`}
            subtitle={deviceDate(createdAt)}
            trailing={
              <Typography
                variant="mono"
                color="success"
              >{`+${creatorAmount.toFixed(2)} ${token}`}</Typography>
            }
          />
        ))}
      </View>
    </TitledCard>
  );
}
