/*
 * Shows a coin's picture centred in a coloured ring. The symbol goes to `useGetIcon` as given, but
 * in lower case to the choice of ring, so case does not change the colour.
 */
import { useGetIcon } from '@/core/coins/useGetIcon';
import { Image, StyleSheet, View } from '@/ui/primitives';
import { dkBg } from '@/ui/theme/darkColors';
import { t } from '@/ui/theme/t';

/**
 * Taken off the whole width: a ring of 32 holds a picture of 26, which is 3 a side, half of it
 * border.
 */
const PICTURE_INSET = 6;

/** Red for our own token, yellow for what the service holds, neutral for public coins. */
function ringColor(symbol: string) {
  // Both lists are in lower case, and a new entry must be too.
  if (['cvq', 'qvr'].includes(symbol)) return t.brand.red;
  return ['vcvq', 'vqvr', 'vusdt', 'ravud'].includes(symbol) ? t.brand.yellow : t.brand.inkSoft;
}

export function TokenIcon({ symbol, size = 32 }: { symbol?: string | null; size?: number }) {
  const picture = useGetIcon(symbol);
  const ring = {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderColor: ringColor(symbol?.toLowerCase() ?? ''),
  };
  const side = size - PICTURE_INSET;

  return (
    <View aria-hidden style={[styles.ring, ring]}>
      <Image source={picture} resizeMode="contain" style={{ width: side, height: side }} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    backgroundColor: dkBg('#F5F0E8'),
  },
});
