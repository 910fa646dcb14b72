/*
 * Shows a payout for a last look before it is sent: who pays whom, the amount, the fee and what
 * arrives. `selectedWallet` decides which recipient is read, `transferTo` or `externalAddress`,
 * and the fee and total come ready to print from `payoutFigures`. Nothing is sent from here: the
 * two buttons only call back, and `sending` disables the first and shows the second as loading.
 */
import type { ReactNode } from 'react';

import { cleanProfileUrl } from '@/core/format/urls';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { InternalUser } from '@/money/banking/getIntenalUser';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { Card } from '@/ui/Card';
import { Line } from '@/ui/checkout/Line';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { payoutFigures, TO_WALLET, type RecipientKind } from './payoutRules';
import { payoutStrings } from './payoutStrings';

/**
 * Shared by the avatars and the wallet icon, so both sides of the arrow have the same height.
 */
const FACE_SIZE = 52;

const faceOf = (avatarUrl?: string | null) => <Avatar uri={cleanProfileUrl(avatarUrl)} size={FACE_SIZE} />;

/**
 * Both parties take an equal share of the row, which keeps the arrow in the middle however long a
 * name is.
 */
function Party({ face, name }: { face: ReactNode; name: string | undefined }) {
  return (
    <View style={styles.party}>
      {face}
      <Typography variant="strong" center>
        {name}
      </Typography>
    </View>
  );
}

interface Props {
  token: string;
  /** As typed. */
  amount: string;
  /**
   * Only the picture is read. The name beside it is a fixed text, so a profile that is not there
   * yet leaves no gap.
   */
  transferFrom: { avatarUrl?: string | null } | null | undefined;
  /**
   * Read for a member only.
   */
  transferTo: InternalUser | undefined;
  selectedWallet: RecipientKind;
  /**
   * Read for an outside wallet only, and shown shortened to its first 5 and last 8 characters.
   */
  externalAddress: string;
  /** Of a payout to an outside wallet, in the token. */
  fee: number;
  sending?: boolean;
  onClose: () => void;
  /**
   * Called without the press event, as `onClose` is.
   */
  onPressConfirm: () => void;
}

export function PayoutSummary({
  token,
  amount,
  transferFrom,
  transferTo,
  selectedWallet,
  externalAddress,
  fee,
  sending,
  onClose,
  onPressConfirm,
}: Props) {
  const strings = useStrings();
  const s = usePack(payoutStrings);
  // For 20.5 USDT to a wallet with a fee of 0.205 this gives "0.21" and "20.29", which add up to
  // the amount. For a member `fee` is ignored and the member rate applies: 35 USDT gives "0.175"
  // and "34.83".
  const figures = payoutFigures(token, amount, selectedWallet, fee);
  // Besides the recipient this decides on the note about gas, which a payout to a member does not
  // show.
  const isOutside = selectedWallet === TO_WALLET;

  return (
    <View style={styles.summary}>
      <View style={styles.row}>
        <Party face={faceOf(transferFrom?.avatarUrl)} name={s.myAccount} />
        <Icon name="arrow-right" size={22} color={P.mute} />
        {isOutside ? (
          <Party
            face={<Icon type="Ionicons" name="wallet-outline" size={FACE_SIZE} color={P.accent} />}
            name={`${externalAddress.slice(0, 5)}...${externalAddress.slice(-8)}`}
          />
        ) : (
          <Party face={faceOf(transferTo?.avatarUrl)} name={transferTo?.username} />
        )}
      </View>
      <View>
        <Typography color="mute" center>
          {s.payoutAmount}
        </Typography>
        <Typography variant="display" center style={styles.amount}>
          {amount} {token}
        </Typography>
      </View>
      <Card>
        <Line label={s.fee} value={`- ${figures.fee} ${token}`} />
        <Line label={s.total} value={`${figures.total} ${token}`} />
        <Typography variant="caption">{s.totalNote}</Typography>
      </Card>
      {isOutside && <Typography variant="caption">{s.gasNote}</Typography>}
      <View style={pair.row}>
        <BrandButton
          variant="secondary"
          title={strings.cancel}
          disabled={sending}
          onPress={() => onClose()}
          style={pair.half}
        />
        <BrandButton
          title={strings.next}
          loading={sending}
          onPress={() => onPressConfirm()}
          style={pair.half}
        />
      </View>
    </View>
  );
}

/**
 * `textTransform` keeps the token in its own letters, whatever the display variant does with
 * capitals.
 */
const styles = StyleSheet.create({
  summary: { gap: 16, paddingTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  party: { flex: 1, alignItems: 'center', gap: 6 },
  amount: { textTransform: 'none' },
});
