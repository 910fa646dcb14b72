/*
 * Shows one vCVQ pack as a card: its tokens on one side, its price button on the other. The card
 * holds no purchase logic of its own. `usePackPurchase` receives the pack and the options handed
 * down by the list, and gives back the action for the button and whether it is under way.
 */
import { money, tokenText } from '@/core/format/money/money';
import { usePack } from '@/i18n/usePack';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { TokenPackage } from '@/money/balance/client/TokenPackage';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { usePackPurchase, type PackPurchaseOptions } from './usePackPurchase';

/**
 * The purchase options are inherited so that the card can pass them on whole. An option added to
 * `PackPurchaseOptions` reaches the hook without a change here.
 */
interface Props extends PackPurchaseOptions {
  pack: TokenPackage;
  /** It is being ordered by bank transfer. */
  ordering: boolean;
}

export function PackCard({ pack, ordering, ...options }: Props) {
  const s = usePack(balanceStrings);
  // `busy` covers this card's own purchase, while `ordering` comes from the list, which runs the
  // bank transfer. Either one puts the button in its loading state.
  const { pay, busy } = usePackPurchase(pack, options);
  // The bonus line explains the total: 1,000 and a bonus of 200 read "1,000 + 200", while the
  // headline uses `totalVcvq` as the service gave it. The struck price needs both a discount and
  // an original price above 0, so a missing original is not shown as a struck 0.00.
  return (
    <Card style={styles.card}>
      <View style={styles.contents}>
        <Typography variant="eyebrow">{pack.name}</Typography>
        <Typography variant="title" style={styles.asWritten}>
          {tokenText(pack.totalVcvq, 'vCVQ')}
        </Typography>
        {pack.bonusVcvq > 0 && (
          <Typography variant="caption" color="success">
            {money(pack.vcvqAmount, 0)} + {money(pack.bonusVcvq, 0)} {s.walletBonus}
          </Typography>
        )}
      </View>
      <View style={styles.price}>
        {pack.discountPercent > 0 && pack.originalPriceRavud > 0 && (
          <View style={styles.discount}>
            <Typography variant="caption" style={styles.struck}>
              {tokenText(pack.originalPriceRavud, 'rAVUD')}
            </Typography>
            <Tag tone="accent" label={`-${pack.discountPercent}%`} />
          </View>
        )}
        <BrandButton
          small
          title={tokenText(pack.priceRavud, 'rAVUD')}
          loading={busy || ordering}
          onPress={pay}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

/**
 * `contents` grows to fill the row, so `flex-end` matters once the price has wrapped: it keeps the
 * price at the right edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
  },
  // An amount is never broken over two lines: where large letters need the room, the price goes below.
  contents: { flexGrow: 1, flexShrink: 1 },
  asWritten: { textTransform: 'none' },
  price: { alignItems: 'flex-end', gap: 6 },
  discount: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  struck: { textDecorationLine: 'line-through' },
  button: { minWidth: 116 },
});
