/*
 * Quotes and sends euro transfers, keeps the list of saved payees and lets pending international
 * transfers be settled by hand. Quote and send both go through readTransfer, so they check the
 * same rules and arrive at the same fee. A transfer to another member's IBAN is credited to that
 * member at once, while a SWIFT transfer to anyone else stays pending on the sender's ledger until
 * a waiting answer executes or refuses it.
 */
import type { BankTransferQuote } from '@/money/bank/client/BankTransfer';

import type { Fields } from '../../../kit/fields.ts';
import { refuse } from '../../../kit/refuse.ts';
import { api } from '../../../kit/routes.ts';
import { createIds } from '../../../kit/state.ts';
import { showWaiting } from '../../../kit/waiting.ts';
import { feeOf } from '../../../world/bank/documents.ts';
import {
  euroAccounts,
  ibanOf,
  inEuros,
  inGroups,
  ownerOf,
  requireEuroAccount,
  tellOfBank,
} from '../../../world/bank/euroAccounts.ts';
import { EURO } from '../../../world/bank/seededEuros.ts';
import { balanceOf, chargeOnce, credit, ledger } from '../../../world/ledger.ts';
import { toCents } from '../../../world/purchases.ts';

/**
 * Tests the shape only: two letters, two digits and 11 to 30 more characters, so 15 to 34 in all.
 */
const IBAN = /^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/;

const nextPayeeId = createIds(101);

/**
 * Turns the request into checked values and refuses at the first rule broken. Nothing is booked
 * here, which is why the quote can use it too.
 */
function readTransfer(memberId: number, body: Fields) {
  requireEuroAccount(memberId);
  // Spaces and case are evened out first, because the comparison with the member's own IBAN and
  // the search for a receiver both need one spelling.
  const iban = body.text('iban').replace(/\s/g, '').toUpperCase();
  const amount = body.number('amount');
  const scheme = body.oneOf('scheme', ['SEPA', 'SWIFT']);
  const bic = body.optional.text('bic');
  if (!IBAN.test(iban)) refuse(400, 'BANK_IBAN_INVALID');
  if (iban === ibanOf(memberId)) refuse(400, 'BANK_SAME_ACCOUNT');
  // Written as a negation so that NaN is refused along with 0 and negative amounts. The second
  // test refuses an amount that toCents would alter.
  if (!(amount > 0) || toCents(amount) !== amount) refuse(400, 'BANK_AMOUNT_INVALID');
  const receiver = ownerOf(iban);
  // A BIC is needed only when the money leaves for another bank; a member's IBAN does without one
  // even under SWIFT.
  if (scheme === 'SWIFT' && !bic && !receiver) refuse(400, 'BANK_BIC_REQUIRED');
  const operation = scheme === 'SEPA' ? 'transfer_sepa_private' : 'transfer_swift';
  // A receiver among the members outweighs the chosen scheme, so such a transfer is priced as
  // internal under SEPA and SWIFT alike.
  const fee = feeOf(receiver ? 'transfer_internal' : operation, amount);
  return { iban, amount, scheme, bic, receiver, fee, total: toCents(amount + fee) };
}

api.post('bank/transfers/quote', ({ me, body }) => {
  const { receiver, fee, total } = readTransfer(me.id, body);
  // The fee has to be covered too: with 100 on the account, sending 100 at a fee of 1 is not
  // sufficient.
  const sufficient = total <= balanceOf(me.id, EURO);
  const data: BankTransferQuote = { internal: receiver !== undefined, fee, total, sufficient };
  return { data };
});

function savePayee(memberId: number, name: string, iban: string, bic?: string) {
  const { beneficiaries } = euroAccounts(memberId);
  const ibanFormatted = inGroups(iban);
  // The IBAN alone decides what is a duplicate, so saving it again under another name keeps the
  // first entry.
  if (beneficiaries.some((payee) => payee.ibanFormatted === ibanFormatted)) return;
  beneficiaries.unshift({ id: nextPayeeId(), name, ibanFormatted, bic });
}

api.post('bank/transfers', ({ me, body }) => {
  const { iban, amount, scheme, bic, receiver, fee, total } = readTransfer(me.id, body);
  const name = body.text('beneficiaryName');
  const reference = body.optional.text('reference');
  const isPending = scheme === 'SWIFT' && !receiver;
  // The sender's booking carries the total with the fee, while the receiver further down is
  // credited the bare amount: at a fee of 1, a transfer of 100 takes 101 and brings 100.
  const sent = inEuros(total, {
    kind: receiver ? 'internal' : scheme.toLowerCase(),
    status: isPending ? 'pending' : 'executed',
    counterpartyName: name,
    counterpartyIban: iban,
    reference,
  });
  // Saving the payee and crediting the receiver happen inside the callback, so they depend on the
  // charge made under this requestId.
  return chargeOnce(me.id, body.text('requestId'), { ...sent, fee }, () => {
    if (body.optional.flag('saveBeneficiary')) savePayee(me.id, name, iban, bic);
    if (receiver) {
      const from = { counterpartyName: me.fullName, counterpartyIban: ibanOf(me.id), reference };
      credit(receiver.id, inEuros(amount, { kind: 'internal', ...from }));
      tellOfBank(receiver.id, `A bank transfer of €${amount.toFixed(2)} has arrived`);
    }
    return { data: { status: isPending ? 'pending' : 'executed' } };
  });
});

api.get('bank/beneficiaries', ({ me }) => ({ data: requireEuroAccount(me.id).beneficiaries }));

api.delete('bank/beneficiaries/:id', ({ me, params }) => {
  const account = requireEuroAccount(me.id);
  // Route parameters are text, so the numeric id is converted before comparing. An unknown id
  // leaves the list as it is.
  account.beneficiaries = account.beneficiaries.filter(({ id }) => String(id) !== params.id);
  return { data: account.beneficiaries };
});

showWaiting(({ id }) =>
  ledger(id).moves.flatMap(({ token, amount, bank, direction }) =>
    token === EURO && direction === 'out' && bank?.status === 'pending'
      ? {
          title: `International transfer to ${bank.counterpartyName} · €${amount.toFixed(2)}`,
          answers: {
            'It is executed': () => (bank.status = 'executed'),
            'It is refused': () => {
              // The new status takes the entry off the waiting list, so the refund cannot be given
              // twice from there. The refund is a new credit of the whole amount booked, and the
              // outgoing move stays in the ledger.
              bank.status = 'rejected';
              credit(id, inEuros(amount, { reference: 'Refused transfer' }));
            },
          },
        }
      : [],
  ),
);
