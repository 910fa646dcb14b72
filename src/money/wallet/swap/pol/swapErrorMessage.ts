/*
 * Turns the code of a failed swap report into the text that the member reads. The keys of TEXTS
 * are the list of known codes, from which both the type and the check are derived. A new code
 * therefore needs a text here, and an entry in FINAL_KINDS of createPolSwap if it ends the
 * deposit.
 */
import { fill } from '@/i18n/fill';
import { readId, readRecord } from '@/lib/read';

const INVALID_REQUEST = 'Dati di richiesta non validi. Contatta il supporto.';

/** The same in every language. */
const TEXTS = {
  INVALID_TX_HASH: INVALID_REQUEST,
  INVALID_SMART_ACCOUNT: INVALID_REQUEST,
  INVALID_AMOUNT: INVALID_REQUEST,
  AMOUNT_OUT_OF_RANGE: 'Importo fuori range. Min: {min} POL, Max: {max} POL.',
  WRONG_SENDER:
    'La transazione è arrivata da un wallet diverso dal tuo. Per ricevere vCVQ on-chain deposita dal tuo wallet Corvanta Pay.',
  TX_NOT_FOUND_YET: 'Transazione non ancora confermata sulla blockchain. Riprovo automaticamente…',
  WRONG_RECIPIENT:
    "Il destinatario del deposito non corrisponde al treasury Corvanta. Controlla l'indirizzo.",
  AMOUNT_MISMATCH: "L'importo del deposito on-chain non corrisponde a quello dichiarato. Verifica e riprova.",
  TX_REVERTED: 'La transazione è stata respinta dalla blockchain. Riprova.',
  ALREADY_SWAPPED: 'Hai già scambiato questo deposito.',
  DISPENSE_FAILED:
    "Il dispenser Corvanta non è raggiungibile in questo momento. Riproveremo automaticamente al prossimo apertura dell'app.",
  EMAIL_NOT_VERIFIED:
    'Devi verificare la tua email prima di poter acquistare vCVQ on-chain. Controlla la casella di posta per il link di conferma.',
  UNKNOWN: 'Errore sconosciuto durante lo swap.',
};

export type SwapErrorKind = keyof typeof TEXTS;

/**
 * Own keys only: with `in`, a server message such as "toString" would pass for a code.
 */
export const isSwapErrorKind = (code: string): code is SwapErrorKind => Object.hasOwn(TEXTS, code);

/**
 * Only AMOUNT_OUT_OF_RANGE has places for the limits. A limit missing from `data` shows as a dash:
 * "Min: 1 POL, Max: — POL."
 */
export function swapErrorMessage(kind: SwapErrorKind, data?: unknown): string {
  const { min, max } = readRecord(data);
  return fill(TEXTS[kind], { min: readId(min) ?? '—', max: readId(max) ?? '—' });
}
