/*
 * Draws one row of the wallet's activity from an `ActivityLook`, whatever kind of movement it came
 * from. The look has its texts ready, apart from the date and the status, which are put into words
 * here. Its optional fields decide the rest: the picture, the status tag, the date line and
 * whether a tap opens the transaction.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { transactionUrl } from '@/money/keys/chain/transactionUrl';
import { formatActivityDate } from '@/money/wallet/history/activityFormat';
import { GlyphDisc } from '@/money/wallet/history/GlyphDisc';
import { PAYOUT_STATUS_TEXTS } from '@/money/wallet/withdraw/PayoutRequest';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { Tag } from '@/ui/marks/Tag';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { ActivityLook } from './describeActivity';

const ICON_SIZE = 40;
/**
 * Has to cover each status a payout can have, as the row looks the tone up without a fallback.
 */
const STATUS_TONES = { PENDING: 'warning', ACCEPTED: 'success', REJECTED: 'danger' } as const;

function Picture({ look: { photoUrl, token } }: { look: ActivityLook }) {
  // The photo wins over the token: a transfer can have both, and then the face is shown and not
  // the coin.
  if (photoUrl) return <Avatar uri={photoUrl} size={ICON_SIZE} />;
  // Wallet rotations are described without a token, and so get the glyph.
  return token === undefined ? (
    <GlyphDisc name="rotate-cw" size={ICON_SIZE} />
  ) : (
    <TokenIcon symbol={token} size={ICON_SIZE} />
  );
}

export function WalletActivityRow({ look }: { look: ActivityLook }) {
  const { title, status, details, date, txHash } = look;
  // Built once, because the same content goes into either a plain view or a link. The details use
  // their text as the key, so the texts within one row have to differ.
  const content = (
    <>
      <Picture look={look} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Typography variant="strong">{title.toUpperCase()}</Typography>
          {status && <Tag label={PAYOUT_STATUS_TEXTS[status].toUpperCase()} tone={STATUS_TONES[status]} />}
        </View>
        {details.map(({ text, isAlarming }) => (
          <Typography key={text} color={isAlarming ? 'redText' : 'ink'}>
            {text}
          </Typography>
        ))}
        {date ? <Typography variant="caption">{formatActivityDate(date)}</Typography> : null}
      </View>
    </>
  );

  // Without a hash there is nothing to open, so the row has no link role and no chevron. A
  // withdrawal that is not yet accepted is such a row.
  if (!txHash) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable role="link" onPress={() => void openWebUrl(transactionUrl(txHash))} style={styles.row}>
      {content}
      <Icon name="chevron-right" size={20} color={P.mute} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
});
