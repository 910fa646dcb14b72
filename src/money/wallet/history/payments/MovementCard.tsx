/*
 * Draws one payment as a card: picture, name, time and kind on one side, amounts and fee on the
 * other. `kindOf` settles the direction first, and the kind then picks the colour, the glyph, the
 * caption and the sign of the amounts, so these agree with each other.
 */
import { getCoinIcon } from '@/core/coins/useGetIcon';
import { convertBlance } from '@/core/format/money/amounts';
import { cleanProfileUrl } from '@/core/format/urls';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import type { PaymentType } from '@/money/banking/historyThunks';
import type { PayTransaction } from '@/money/banking/PayTransaction';
import { GlyphDisc } from '@/money/wallet/history/GlyphDisc';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { Tag } from '@/ui/marks/Tag';
import { Image, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { counterpartName, KIND_LOOKS, kindOf, signedAmounts, standInGlyph } from './describeMovement';
import { payHistoryStrings } from './payHistoryStrings';

const PICTURE_SIZE = 48;

/**
 * `list` must be the list that the movement was loaded from. The same internal transfer of 5 USDC
 * reads "+$5" in the pay-ins and "-$5" in the payouts.
 */
export function MovementCard({ movement, list }: { movement: PayTransaction; list: PaymentType }) {
  const strings = usePack(payHistoryStrings);
  const locale = useLocale();
  const kind = kindOf(movement, list);
  // A kind is also a key of the string pack, so a new one needs an entry in `KIND_LOOKS` and a
  // text in `payHistoryStrings`.
  const { color, glyph } = KIND_LOOKS[kind];
  const { short, tokens } = signedAmounts(movement, kind);
  // Without a usable picture address the card falls back to a glyph, which is drawn at the same
  // size so that the rows stay aligned.
  const avatarUrl = cleanProfileUrl(movement.userInfo?.avatarUrl);

  // The fee is tested with a ternary ending in null, because `&&` would hand a fee of 0 to the
  // view as a bare number, and React Native throws on text outside a text element.
  return (
    <Card style={styles.card}>
      {avatarUrl ? (
        <Avatar uri={avatarUrl} size={PICTURE_SIZE} />
      ) : (
        <GlyphDisc name={standInGlyph(movement, list)} size={PICTURE_SIZE} />
      )}
      <View style={styles.texts}>
        <View style={[styles.line, styles.nameLine]}>
          <Typography variant="strong" numberOfLines={2} style={styles.name}>
            {counterpartName(movement, list, strings)}
          </Typography>
          {movement.isExternal && <Tag label={strings.external} />}
        </View>
        <Typography variant="caption">
          {localDate(movement.txAt, locale).format('DD MMMM YYYY, HH:mm')}
        </Typography>
        <View style={styles.line}>
          <Icon {...glyph} size={16} color={P[color]} />
          <Typography variant="caption" color={color}>
            {strings[kind]}
          </Typography>
        </View>
      </View>
      <View style={styles.figures}>
        <View style={styles.line}>
          <Typography variant="strong" color={color} style={styles.figure}>
            {short}
          </Typography>
          <Image aria-hidden source={getCoinIcon(movement.tokenSymbol)} style={styles.coin} />
        </View>
        <Typography variant="caption" style={styles.figure}>
          {tokens}
        </Typography>
        {movement.txFees ? (
          <Typography variant="caption">
            {fill(strings.fees, { amount: convertBlance(movement.txFees) })}
          </Typography>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * The texts take the free width, and a long name shrinks or wraps there instead of pushing the
 * figures out. The figures are always written left to right, which keeps the sign in front of the
 * digits in right-to-left languages.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 16,
    marginBottom: 8,
    padding: 12,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  nameLine: { flexWrap: 'wrap' },
  name: { flexShrink: 1 },
  figures: { alignItems: 'flex-end' },
  figure: { writingDirection: 'ltr' },
  coin: { width: 16, height: 16 },
});
