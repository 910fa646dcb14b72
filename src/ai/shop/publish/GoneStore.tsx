/*
 * Draws a static card from the name it is given and two translated texts. It checks nothing
 * itself, so the caller decides when a store counts as gone.
 */
import { ui } from '@/ai/kit/ui';
import { zibboAiEntryStrings } from '@/ai/shop/zibboAiEntryStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Text, View } from '@/ui/primitives';

/** Takes the place of `PublishedPanel` once the store was deleted. */
export function GoneStore({ name }: { name: string }) {
  const { eyebrow } = usePack(zibboAiEntryStrings);
  const { noLongerAvailable } = useStrings();
  return (
    <View style={ui.card}>
      <Text style={ui.eyebrow}>{eyebrow}</Text>
      <Text role="heading" style={ui.h2}>
        {name}
      </Text>
      <Text style={ui.err}>{noLongerAvailable}</Text>
    </View>
  );
}
