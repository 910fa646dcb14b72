/*
 * Runs the bank client against a sandbox, where each test signs in and then follows a whole flow,
 * such as opening an account, sending a transfer or fetching a document. Several tests upset one
 * call on purpose through `lose`, `drop`, `fail` or `garble`, and then check what the client makes
 * of it. The shared inputs stand at the top, and tests spread them to change single fields.
 */
import { noteServerTime } from '@/core/http/serverClock';
import { DAY_MS } from '@/lib/durations';
import { Banking } from '@/money/balance/client/Banking';
import { files } from '@/platform/files';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { Bank } from './client/Bank';
import { BankError } from './client/bankApi';
import { BankBusiness, managedBusinesses } from './client/BankBusiness';
import { consentBody } from './client/BankConsents';
import { kycComplete } from './client/BankKyc';
import { isAccountActive } from './client/BankStatus';
import { bankTransfers } from './client/bankTransfers';

const sandbox = setUpSandbox();

const DETAILS = {
  firstName: 'Liam',
  lastName: 'Carter',
  birthDate: '1990-05-21',
  nationality: 'GB',
  country: 'IT',
  address: 'Via Roma 1',
  city: 'Milano',
  postalCode: '20100',
  phone: '',
  occupation: '',
};
const TICKS = { acceptTerms: true, acceptFees: true, authorizeDebit: true };

/**
 * Reads the consents, ticks them, and sends back as `feesShown` the two fees of that same sheet.
 * The fees agree with the consents that way, and no test has to fix their amounts.
 */
async function openAccount() {
  const consents = await Bank.consents('private', 'en');
  const { activation, monthly } = consents.sheet;
  const feesShown = { activation, monthly };
  return Bank.open({ ...DETAILS, ...consentBody(consents, TICKS), consent: true, feesShown });
}

const transfer = {
  scheme: 'SEPA',
  beneficiaryName: 'Marco',
  iban: 'FR14 2004 1010 0505 0001 3M02 606',
  amount: 25,
  saveBeneficiary: true,
} as const;

it('takes a newcomer from the form to an account that is paid for', async () => {
  await signInAs(sandbox, 'liam');
  // Refused as long as no identity documents are in; the same call passes below, after the
  // uploads.
  await expect(openAccount()).rejects.toMatchObject({ code: 'BANK_KYC_REQUIRED' });

  const photo = { uri: files.uriIn('cache', 'front.png'), type: 'image/png', name: 'front.png' };
  await files.write(photo.uri, 'picture');
  await Bank.uploadKycDoc('front', 'passport', photo);
  const kyc = await Bank.uploadKycDoc('selfie', 'passport', photo);
  // A front and a selfie complete a passport, but not an identity card.
  expect([kycComplete(kyc, 'passport'), kycComplete(kyc, 'id_card')]).toEqual([true, false]);

  await openAccount();
  expect((await Bank.status()).customer?.status).toBe('pending_kyc');

  await sandbox.settle('liam', 'Accept it');
  // Acceptance alone doesn't make the account active: the activation still waits to be paid.
  const opened = await Bank.status();
  expect([opened.activationPending, isAccountActive(opened)]).toEqual([true, false]);

  // The second call is refused, as the account is active.
  await Bank.activateFromWallet();
  // The refusal must not surface as an error, since a rejection would end the test before the
  // balance is checked.
  await Bank.activateFromWallet();
  expect(isAccountActive(await Bank.status())).toBe(true);
  await expect(sandbox.read('ledger/balances?username=liam')).resolves.toMatchObject({ rAVUD: 29.2 });
});

it('debits what it quoted, once, and saves the payee', async () => {
  await signInAs(sandbox);
  const before = (await Bank.dashboard()).account.balance;
  const { total, sufficient } = await Bank.quoteTransfer(transfer);
  expect([total, sufficient]).toEqual([25.5, true]);

  // Both calls carry the same id, which marks the second as a repeat of the first. The client sees
  // the first one fail, yet the balance may fall by `total` only once: 25.50 for a transfer of 25.
  const requestId = 'b7c1';
  await sandbox.lose('POST bank/transfers');
  await expect(Bank.transfer({ ...transfer, requestId })).rejects.toThrow();
  await Bank.transfer({ ...transfer, requestId });
  const { account, transactions } = await Bank.dashboard();
  expect(account.balance).toBeCloseTo(before - total);
  expect(transactions[0]).toMatchObject({ direction: 'out', amount: 25.5, counterpartyName: 'Marco' });
  expect((await Bank.beneficiaries())[0]?.name).toBe('Marco');
});

// The other transfer goes to the same payee while `own` is still unsettled, once with less than
// its 25 € and once with more. Sending `own` again must still lead to its own debit of 25.50, and
// not take the other one for proof that it went through.
it.each([5, 500])(
  'takes no other transfer to the same payee, of %i €, for one that never arrived',
  async (amount) => {
    await signInAs(sandbox);
    await Bank.dashboard();
    const send = bankTransfers.begin();
    const own = { ...transfer, requestId: 'own', total: 25.5 };
    await sandbox.drop('POST bank/transfers');
    await expect(send(own)).rejects.toThrow();
    await sandbox.actAs('ava', 'POST', '/api/bank/transfers', { ...transfer, amount, requestId: 'other' });
    await send(own);
    expect((await Bank.dashboard()).transactions[0]).toMatchObject({ amount: 25.5 });
  },
);

it('reaches another member by IBAN', async () => {
  await signInAs(sandbox, 'sofia');
  // The IBAN has to be read before the sender signs in. A transfer between members has no fee, so
  // the 25 sent arrive as 25.
  const { account } = await Bank.dashboard();
  await signInAs(sandbox);
  const body = { ...transfer, iban: account.ibanFormatted };
  await expect(Bank.quoteTransfer(body)).resolves.toMatchObject({ internal: true, fee: 0 });
  await Bank.transfer({ ...body, requestId: '1' });
  await signInAs(sandbox, 'sofia');
  expect((await Bank.dashboard()).transactions[0]).toMatchObject({ direction: 'in', amount: 25 });
});

it('exchanges vCVQ at the quoted price, once', async () => {
  await signInAs(sandbox, 'sofia');
  const [business] = managedBusinesses(await BankBusiness.list());
  const { balance } = await BankBusiness.account(business!.id);
  const quote = await Bank.vcvqEurQuote(1000);
  // The id stands for one exchange: used again with a quote for 400, it returns the amount of the
  // first, for 1000, and the balance rises only once. Under a new id, a quote whose `amountTo` was
  // altered is refused as expired.
  await Bank.vcvqEur(quote, 'c1');
  await expect(Bank.vcvqEur(await Bank.vcvqEurQuote(400), 'c1')).resolves.toBe(quote.amountTo);
  expect((await BankBusiness.account(business!.id)).balance).toBeCloseTo(balance + quote.amountTo);
  await expect(Bank.vcvqEur({ ...quote, amountTo: 20 }, 'c2')).rejects.toMatchObject({
    code: 'BANK_QUOTE_EXPIRED',
  });
});

it("hands out no gateway's page as a document", async () => {
  await signInAs(sandbox);
  const uri = await Bank.proofOfAccountPdf('en');
  // The garbled answer has to end in a `BankError`. The file of the earlier download must be gone
  // as well, so that it can't pass for the new document.
  await sandbox.garble('GET bank/proof');
  await expect(Bank.proofOfAccountPdf('en')).rejects.toThrow(BankError);
  expect(await files.sizeOf(uri)).toBeNull();
});

it('downloads a document also right after the session has run out', async () => {
  await signInAs(sandbox);
  const now = Date.now();
  // One answer alone may come from a cache.
  for (let answers = 1; answers <= 2; answers += 1) noteServerTime(now + 100 * DAY_MS, now, now);
  // With the server's clock 100 days ahead and the tokens expired, the download still has to
  // succeed without a new sign-in by the test.
  await sandbox.expireTokens();
  expect(await Bank.proofOfAccountPdf('en')).toMatch(/\.pdf$/);
});

it('calls no changed loan request sent while the bank may hold the one before it', async () => {
  await signInAs(sandbox, 'sofia');
  const agreed = { employment: 'employee', consent: true, termsRead: true, lang: 'en' };
  const asked = { ...agreed, amount: 1000, months: 12, purpose: 'car', monthlyIncome: 900 };
  // The first request fails and the list of loans can't be read either, so the client can't find
  // out whether the bank holds it. The second differs only in the income and is dropped; it has to
  // reject too, and not be reported as sent on the strength of the first.
  await sandbox.lose('POST wallet-offline/loans');
  await sandbox.fail('GET wallet-offline/loans');
  await expect(Banking.requestLoan(asked)).rejects.toThrow();
  await sandbox.drop('POST wallet-offline/loans');
  await expect(Banking.requestLoan({ ...asked, monthlyIncome: 2900 })).rejects.toThrow();
});
