/*
 * Turns a store's status into a pressable pill, with a text from the status strings and a tone
 * from a small map.
 */
import { statusStrings } from '@/components/status/statusStrings';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { SellerPill, type SellerPillTone } from '@/seller/kit/SellerPill';
import { Touchable } from '@/ui/buttons/Touchable';

const TONES = new Map<string, SellerPillTone>([
  ['Active', 'done'],
  ['Close', 'red'],
]);

/** Any status that has no text counts as archived. */
export function StoreStatusPill({ status = '', onPress }: { status?: string; onPress: () => void }) {
  const strings = usePack(statusStrings);
  // The texts are keyed in upper case, so 'Close' is looked up as CLOSE. 'Draft' is not in this
  // list and reads as archived, in the muted tone.
  const isKnown = ['Active', 'Close', 'Invisible'].includes(status);
  const label = (isKnown && lookUp(strings, status.toUpperCase())) || strings.ARCHIVED;
  return (
    <Touchable hitSlop={10} onPress={() => onPress()}>
      <SellerPill label={label} tone={TONES.get(status) ?? 'muted'} />
    </Touchable>
  );
}
