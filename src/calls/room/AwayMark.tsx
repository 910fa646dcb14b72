import { callStrings } from '@/calls/call/callStrings';
import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';

/** Of what tells beside a name that somebody is not heard. */
export const OFF_COLOR = '#FF8A80';

/** Beside the name of whoever has lost their line. */
export function AwayMark() {
  const strings = usePack(callStrings);
  return (
    <View role="img" aria-label={strings.callConnectionError}>
      <Icon name="wifi-off" size={12} color={OFF_COLOR} />
    </View>
  );
}
