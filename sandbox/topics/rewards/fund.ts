/*
 * Plays a purchase by bank transfer. A request goes from open to sent when the member reports the
 * transfer, and from sent to paid when the waiting entry is answered, which also credits the vCVQ.
 * The routes and the waiting list share the member's array of requests.
 */
import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { credit } from '../../world/ledger.ts';

const PACK_VCVQ = 5500;

interface FundRequest {
  requestId: string;
  reference: string;
  stage: 'open' | 'sent' | 'paid';
}

/** One for each member at a time: opening the page again shows the same until it is paid. */
const requests = createMemberState((): FundRequest[] => []);

api.post('fund/join', ({ me }) => {
  const all = requests(me.id);
  // Any request not yet paid is reused, so one that was already marked as sent is shown again too.
  let request = all.find(({ stage }) => stage !== 'paid');
  if (!request) {
    // Paid requests stay in the array, so the number keeps rising: member 7 with one paid request
    // gets fund-7-2 and the reference CVQ-7-2.
    const number = `${me.id}-${all.length + 1}`;
    request = { requestId: `fund-${number}`, reference: `CVQ-${number}`, stage: 'open' };
    all.push(request);
  }
  const { requestId, reference } = request;
  return {
    data: {
      requestId,
      bank: {
        reference,
        accountName: 'Corvanta packs',
        beneficiary: 'Corvanta Example Ltd',
        iban: 'FR76 3000 0000 0000 0000 0000 000',
        bankCode: '30000',
        branchCode: '00000',
        accountNumber: '00000000000',
        ribKey: '00',
        bic: 'EXAMFRPPXXX',
        intermediaryBic: 'EXAMDEFFXXX',
        bank: 'Example Bank',
        beneficiaryAddress: '1 Example Street, Paris',
        currency: 'EUR',
      },
    },
  };
});

api.post('fund/mark-sent', ({ me, body }) => {
  const id = body.text('requestId');
  const request = found(requests(me.id).find(({ requestId }) => requestId === id));
  // Only an open request moves on; a repeated call cannot take a paid one back to sent and have it
  // credited again.
  if (request.stage === 'open') request.stage = 'sent';
  return { data: { ok: true } };
});

showWaiting((me) =>
  requests(me.id)
    .filter(({ stage }) => stage === 'sent')
    .map((request) => ({
      title: `Bank transfer ${request.reference}`,
      answers: {
        'The transfer arrives': () => {
          // Once paid, the request drops out of the filter above, so the entry disappears.
          request.stage = 'paid';
          credit(me.id, { kind: 'spend', label: 'vcvq_package', token: 'vCVQ', amount: PACK_VCVQ });
        },
      },
    })),
);
