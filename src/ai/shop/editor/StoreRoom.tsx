/*
 * Tells the seller how long the store's combined text is against its limit, and warns which parts
 * do not fit. The measuring is done by storeTextOf.
 */
import { ui } from '@/ai/kit/ui';
import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { MAX_DESCRIPTION, storeTextOf } from '@/ai/shop/store/storeRules';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Text } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

/**
 * Maps the parts that storeTextOf can report to their names in the string pack, which differ for
 * the two policies.
 */
const LABELS = { description: 'description', shipping: 'shippingPolicy', returns: 'returnsPolicy' } as const;

/** How much of the store's one text is used up, and what buyers would miss. */
export function StoreRoom({ result }: { result: AiStoreResult }) {
  const strings = usePack(zibboAiEditorStrings);
  const { length, tooLong } = storeTextOf(result);
  // When everything fits the list is empty, the joined text is empty too, and the warning stays
  // away.
  const items = tooLong.map((key) => strings[LABELS[key]]).join(', ');
  return (
    <>
      <Text style={ui.small}>{`${strings.storeRoom}: ${length}/${MAX_DESCRIPTION}`}</Text>
      {items !== '' && <Notice tone="warning" message={fill(strings.noRoom, { items })} />}
    </>
  );
}
