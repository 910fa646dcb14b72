import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { cs } from '@/money/payments/kit/cs';
import { Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { cardPayStrings } from './cardPayStrings';

const WAITING = { background: P.yellow, ink: P.onYellow };
const ENDED = { background: P.surfaceAlt, ink: P.redText };

const COLORS = new Map([
  ['credited', { background: '#0A7A33', ink: P.white }],
  ['expired', ENDED],
  ['failed', ENDED],
  ['review', { background: P.surface, ink: P.ink }],
]);

export function StatePill({ state }: { state: string }) {
  const strings = usePack(cardPayStrings);
  const { background, ink } = COLORS.get(state) ?? WAITING;
  return (
    <View style={[cs.pill, { backgroundColor: background }]}>
      <Text style={[cs.pillText, { color: ink }]}>{lookUp(strings, `spState_${state}`) ?? state}</Text>
    </View>
  );
}
