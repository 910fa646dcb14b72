/*
 * Gathers the requests to the bank in one object, most of them pairing a path with the reader that
 * checks the answer. Some changes can take effect although their answer is lost, such as issuing,
 * freezing or terminating a card. Those read the present state with a second request and count as
 * done if the change shows there. Nothing is kept here between calls, so the caller holds the
 * cards, quotes and request ids and passes them in again.
 */
import { isEqual, noop } from 'es-toolkit';

import { FennikBaseUrl } from '@/core/http/baseUrls';
import { answerOr } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord, readText } from '@/lib/read';
import { type FormFile, transfer as fileTransfer } from '@/platform/transfer';

import { readBankDashboard, readBeneficiaries } from './BankAccount';
import { readBankActivation } from './BankActivation';
import { bankApi } from './bankApi';
import {
  type BankCard,
  type CardChannel,
  type CardLimits,
  readAuthorization,
  readCardDetails,
  readCards,
  readCardsInfo,
} from './BankCard';
import { type consentBody, readBankConsents } from './BankConsents';
import { type DocumentType, type KycKind, readBankKyc } from './BankKyc';
import { readBankStatus } from './BankStatus';
import { readTransferQuote, type TransferBody } from './BankTransfer';
import { downloadPdf } from './downloadPdf';
import { readVcvqEurInfo, readVcvqEurQuote, type VcvqEurQuote } from './VcvqEur';

const UPLOAD_TIMEOUT_MS = 120_000;

/**
 * The ticks together with the versions of the terms and the fee sheet that they were given for.
 * Opening an account and signing later send the same fields.
 */
type Consents = ReturnType<typeof consentBody>;

export interface OpeningDetails {
  firstName: string;
  lastName: string;
  /** As typed; the bank checks it. */
  birthDate: string;
  nationality: string;
  country: string;
  address: string;
  city: string;
  postalCode: string;
  phone: string;
  occupation: string;
}

type Opening = OpeningDetails &
  Consents & {
    consent: boolean;
    /** The amounts that the member saw. */
    feesShown: { activation: number; monthly: number };
  };

/**
 * Serves `cardsInfo` and also the checks after a lost answer, so both see the cards through the
 * same reader.
 */
const fetchCards = () => bankApi.get('cards', { read: readCardsInfo });

/** The cards, if they are by now as a change without an answer was to leave them. */
async function cardsIf(isDone: (cards: BankCard[]) => boolean) {
  const { items } = await fetchCards();
  // Undefined means that the change does not show in the list, so the cards just read must not
  // pass for its result.
  return isDone(items) ? items : undefined;
}

/** The member's own euro account. Failures are `BankError`s. */
export const Bank = {
  status: (signal?: AbortSignal) => bankApi.get('status', { signal, read: readBankStatus }),
  open: (opening: Opening) => bankApi.post('open', opening),

  consents: (kind: 'private', lang: string) =>
    bankApi.get('consents', { params: { kind, lang }, read: readBankConsents }),
  /** Answers the local address of the document. */
  termsPdf: (url: string) => downloadPdf(url, url.slice(url.lastIndexOf('/') + 1).replace(/\.pdf.*$/i, '')),
  signConsents: (consents: Consents & { lang: string }) => bankApi.post('consents', consents),

  kyc: () => bankApi.get('kyc', { read: readBankKyc }),
  // The form has to be complete before the request starts, hence the inner `await`. The answer is
  // the whole state of the identity check, so no second `kyc` call is needed after an upload.
  uploadKycDoc: async (kind: KycKind, docType: DocumentType, file: FormFile) =>
    bankApi.post('kyc/documents', await fileTransfer.createForm({ kind, docType, file }), {
      headers: { 'Content-Type': 'multipart/form-data' },
      timeoutMs: UPLOAD_TIMEOUT_MS,
      read: readBankKyc,
    }),

  activation: () => bankApi.get('activation', { read: readBankActivation }),
  /** The bank refuses to activate an account that an earlier try without an answer has paid for. */
  activateFromWallet: () =>
    bankApi.post('activation/wallet').catch(async (error: unknown) => {
      // A failed request may still have paid the fee, so the activation is read again. If that
      // read fails too, `noop` turns it into undefined and the first error is thrown, not the
      // second. Only an activation that is no longer pending lets the call succeed.
      const now = await Bank.activation().catch(noop);
      if (!now || now.isPending) throw error;
    }),

  dashboard: () => bankApi.get('account', { read: readBankDashboard }),
  beneficiaries: () => bankApi.get('beneficiaries', { read: readBeneficiaries }),
  /** Answers who is left. */
  deleteBeneficiary: (id: string) =>
    bankApi.delete(apiPath`beneficiaries/${id}`, { read: readBeneficiaries }),
  // Takes the same body as `transfer`, which adds a `requestId`.
  quoteTransfer: (body: TransferBody) => bankApi.post('transfers/quote', body, { read: readTransferQuote }),
  /** Answers its status: "pending", "sandbox" or another. */
  transfer: (body: TransferBody & { requestId: string }) =>
    bankApi.post('transfers', body, { read: (answer) => readText(readRecord(answer).status) }),
  // `month` has the form of the dashboard's `months`, such as "2025-03".
  statementCsv: (month: string) => bankApi.get(apiPath`statements/${month}`, { read: readText }),
  /** Answers the local address of the document. */
  proofOfAccountPdf: (lang: string) =>
    downloadPdf(`${FennikBaseUrl}bank/proof?lang=${encodeURIComponent(lang)}`, 'account'),
  /** Test money. */
  sandboxCredit: (amount: number) => bankApi.post('sandbox-credit', { amount }),

  cardsInfo: fetchCards,
  /** For a member without one. */
  issueCard: () =>
    answerOr(bankApi.post('cards', {}, { read: readCardsInfo }), async () => {
      // Any card in the list is taken for the new one. That holds only because the member had none
      // before the request; with an older card, a failed request would look like a success.
      const info = await fetchCards();
      return info.items.length > 0 ? info : undefined;
    }),
  cardAuthorizations: (id: string) =>
    bankApi.get(apiPath`cards/${id}/authorizations`, {
      // An answer that is not a list gives undefined, so that it cannot pass for a card without
      // payments.
      read: (answer) => (Array.isArray(answer) ? readList(answer, readAuthorization) : undefined),
    }),
  /** A failure to read them is the same as none. */
  cardDetails: async (id: string) => readCardDetails(await bankApi.post(apiPath`cards/${id}/details`, {})),
  // After a lost answer the card must still exist and be on the wanted side of "frozen". With
  // `frozen` false, any other status will do, "active" as well as "blocked".
  freeze: (id: string, frozen: boolean) =>
    answerOr(bankApi.post(apiPath`cards/${id}/freeze`, { frozen }, { read: readCards }), () =>
      cardsIf((cards) => cards.some((card) => card.id === id && (card.status === 'frozen') === frozen)),
    ),
  // `every` is true for an empty list, so terminating the only card is recognised too. The check
  // also runs after a refusal, because a card that is already gone is the result wanted.
  terminateCard: (id: string) =>
    answerOr(
      bankApi.delete(apiPath`cards/${id}`, { read: readCards }),
      () => cardsIf((cards) => cards.every((card) => card.id !== id)),
      // Another phone may have been first.
      { afterRefusal: true },
    ),
  setCardLimits: (id: string, limits: Partial<CardLimits>) =>
    bankApi.put(apiPath`cards/${id}/limits`, limits, { read: readCards }),
  // `channels` may name just one channel. Laying it over the card's own changes nothing if the
  // bank has applied it: `{ online: false }` over `{ online: false, instore: true }` is equal, but
  // over `{ online: true, instore: true }` it is not. A channel that was not named cannot fail the
  // check.
  setCardChannels: (id: string, channels: Partial<Record<CardChannel, boolean>>) =>
    answerOr(bankApi.put(apiPath`cards/${id}/channels`, channels, { read: readCards }), () =>
      cardsIf((cards) =>
        cards.some((card) => card.id === id && isEqual({ ...card.channels, ...channels }, card.channels)),
      ),
    ),

  vcvqEurInfo: () => bankApi.get('vcvq-eur', { read: readVcvqEurInfo }),
  // `vcvqEur` takes this quote and sends its `amountTo` back as `expectedTo`, along with
  // `quotedAt`, so the exchange names the offer it rests on.
  vcvqEurQuote: (amount: number) =>
    bankApi.get('vcvq-eur/quote', { params: { amount }, read: readVcvqEurQuote }),
  /** Answers the euros received. */
  vcvqEur: ({ amountFrom, amountTo, quotedAt }: VcvqEurQuote, requestId: string) =>
    bankApi.post(
      'vcvq-eur',
      { amount: amountFrom, requestId, expectedTo: amountTo, quotedAt },
      { read: (answer) => readNumber(readRecord(answer).amountTo) },
    ),
};
