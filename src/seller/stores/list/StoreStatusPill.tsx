import { statusStrings } from '@/components/status/statusStrings';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { sb } from '@/seller/kit/sb';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const MUTED = { fill: P.surfaceAlt, ink: P.mute };

const LOOKS = new Map([
  ['Active', { fill: P.inkBg, ink: P.yellow }],
  ['Close', { fill: P.red, ink: P.onRed }],
]);

/** Any status that has no text counts as archived. */
export function StoreStatusPill({ status = '', onPress }: { status?: string; onPress: () => void }) {
  const strings = usePack(statusStrings);
  const isKnown = ['Active', 'Close', 'Invisible'].includes(status);
  const { fill, ink } = LOOKS.get(status) ?? MUTED;
  return (
    <Touchable hitSlop={10} onPress={() => onPress()} style={[sb.pill, { backgroundColor: fill }]}>
      <Text style={[sb.pillText, { color: ink }]}>
        {isKnown ? lookUp(strings, status.toUpperCase()) : strings.ARCHIVED}
      </Text>
    </Touchable>
  );
}
