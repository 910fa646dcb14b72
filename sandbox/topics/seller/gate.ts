import { control, market } from '../../kit/routes.ts';
import { sellerGateFor, sellerGates } from '../../world/market/sellerGates.ts';
import { getMember } from '../../world/members.ts';

market.get('stores/seller-gate', ({ me }) => ({ data: sellerGateFor(me.id) }));

/** Changes members of a member's gate: `{ member: "ava", canSell: false, state: "SUSPENDED" }`. */
control.post('seller-gate', ({ body }) => {
  const { member, ...changes } = body.raw;
  const held = sellerGates(getMember(String(member)).id);
  held.gate = { ...held.gate, ...changes };
  return held.gate;
});
