import { getLanguage } from '@/i18n/appLanguage';

import type { SellerGate } from './fetchSellerGate';
import { gateDialog, type GateMode, gateValues } from './gateDialog';
import { type GateTextKey, sgText } from './sgText';

/** What the dialog explains at length, its title says in a few words. */
const LONG: readonly GateTextKey[] = ['body', 'limitBody'];

export const gateModeOf = (code: string): GateMode => (code === 'SELLER_PRODUCT_LIMIT' ? 'limit' : 'entry');

/** What a refusal tells of the gate by its code, such as "SELLER_SUSPENDED". */
export const gateOf = (code: string): SellerGate => ({
  enabled: true,
  canSell: false,
  state: code.replace('SELLER_', ''),
  productCount: 0,
});

/** Why the gate refuses, in a sentence. */
export function gateReason(code: string, gate = gateOf(code)): string {
  const { title, body } = gateDialog(gateModeOf(code), gate);
  return sgText(getLanguage(), LONG.includes(body) ? title : body, gateValues(gate));
}
