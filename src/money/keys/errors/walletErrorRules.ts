/*
 * Turns a wallet failure that has already been put into one flat shape into the title, body and
 * optional button shown to the member. A table pairs predicates with either a fixed view or a
 * function that builds one from the failure's figures, and the lookup walks it from top to bottom.
 * Exact messages and server codes stand before the loose text patterns, and HTTP statuses come
 * last, so a specific cause is not swallowed by a general one. Moving a rule can therefore change
 * what a failure shows, even when its own predicate stays the same.
 */
import { readId, readText, type UnknownRecord } from '@/lib/read';
import { screens } from '@/navigation/screens';

/**
 * The button's target is typed as one single screen, so a view that should lead elsewhere needs
 * this type widened first.
 */
export interface WalletErrorView {
  title: string;
  body: string;
  cta?: { label: string; target: typeof screens.walletSwapPolForCvq };
}

/**
 * Both messages and the detail record are required, so predicates can test them without a guard.
 * The optional fields may be missing, and the rules that use them either compare with strict
 * equality or supply a default.
 */
export interface WalletFailure {
  message: string;
  shortMessage: string;
  name?: string;
  /** The HTTP client's own code. */
  transportCode?: string;
  status?: number;
  /** The server's code. */
  code?: string;
  /** The figures that come with a refusal. */
  detail: UnknownRecord;
  /** The token that was being moved. */
  token?: string;
}

type Matches = (failure: WalletFailure) => boolean;
/**
 * A plain view serves when the text never varies. The function form is for texts that quote
 * figures from the failure, and it runs only after its rule has matched.
 */
type Rule = [Matches, WalletErrorView | ((failure: WalletFailure) => WalletErrorView)];

const view = (title: string, body: string): WalletErrorView => ({ title, body });
/**
 * Compares the whole message, case included: 'WALLET_BUSY' matches, but 'Error: WALLET_BUSY' does
 * not. Several messages may share one view.
 */
const messageIs =
  (...messages: string[]): Matches =>
  ({ message }) =>
    messages.includes(message);
const codeIs =
  (wanted: string): Matches =>
  ({ code }) =>
    code === wanted;
/**
 * The name is a second way in, for errors whose wording differs from the pattern. Patterns passed
 * here must not carry the g flag, because test() would then remember its position between calls
 * and could miss a match.
 */
const saysOrIsNamed =
  (pattern: RegExp, errorName: string): Matches =>
  ({ message, name }) =>
    pattern.test(message) || name === errorName;

/**
 * Shared by the explicit POL message and by the fee rule further down, so both offer the same way
 * to get POL. It is the one view here with a button.
 */
const POL_NEEDED: WalletErrorView = {
  title: 'POL needed for transaction fee',
  body: "You don't have enough POL to pay the network fee. Send a small amount of POL to your wallet, or buy POL via Corvanta Pay first.",
  cta: { label: 'Buy vCVQ on-chain / Get POL', target: screens.walletSwapPolForCvq },
};
/**
 * Shared by two rules, one that goes by words in the message and one that goes by the transport
 * code, so a lost connection reads the same either way.
 */
const NETWORK_ERROR = view('Network error', 'Please check your connection and try again.');

/**
 * CVQ in any letter case gets its display name, while other symbols pass through as they were
 * sent. A missing token stays undefined, which the callers use to fall back to a text without a
 * symbol.
 */
function shownToken(detail: UnknownRecord) {
  const token = readText(detail.token);
  return token?.toUpperCase() === 'CVQ' ? 'vCVQ on-chain' : token;
}

/**
 * The figure is quoted only when both it and the token are there and it is not zero, since a
 * maximum of 0 would make the advice to try a smaller amount pointless. With a maximum of 50 and
 * the token 'cvq' the body names "50 vCVQ on-chain"; with '0' it falls back to the general
 * sentence.
 */
function amountTooHigh({ detail }: WalletFailure) {
  const [max, token] = [readId(detail.singleTxMax), shownToken(detail)];
  return view(
    'Amount too high',
    max && Number(max) !== 0 && token
      ? `This single transfer exceeds the maximum of ${max} ${token}. Try a smaller amount.`
      : 'This transfer exceeds the per-transaction maximum. Try a smaller amount.',
  );
}

/**
 * The sentence needs all three figures together. If one is missing the general text is used, so no
 * "undefined" can reach the member.
 */
function dailyLimitReached({ detail }: WalletFailure) {
  const [used, max, token] = [readId(detail.usedToday), readId(detail.dailyMax), shownToken(detail)];
  return view(
    'Daily limit reached',
    used && max && token
      ? `You've used ${used} of your ${max} ${token} daily limit. Try again tomorrow.`
      : "You've hit your daily transfer limit. Try again tomorrow.",
  );
}

/**
 * Matches only when the shortage is tied to the fee itself, as in "insufficient funds for gas". A
 * bare "insufficient funds" does not match and is left to the wider test below.
 */
const FEE_SHORT = /insufficient funds for (intrinsic transaction cost|gas|fee)/i;
const isFeeShort: Matches = ({ message, shortMessage }) =>
  FEE_SHORT.test(message) || FEE_SHORT.test(shortMessage);
/**
 * Wider than the fee test: the space is optional, and the s flag lets "cost", "exceeds" and
 * "balance" stand on different lines of a long message. The fee rule has to be tried before the
 * rule that uses this test alone. A USDC transfer that fails this way gets the view with the
 * button, whereas the same failure without a token gets the plain "Insufficient POL" text.
 */
const isFundsShort: Matches = (failure) =>
  saysOrIsNamed(/insufficient ?funds|cost.*exceeds.*balance/is, 'InsufficientFundsError')(failure) ||
  failure.shortMessage.includes('insufficient funds');
/** A token transfer spends POL on nothing but its fee. */
const movesToken: Matches = ({ token = '' }) => ['CVQ', 'USDT', 'USDC'].includes(token.toUpperCase());

/** The first rule that matches wins. */
const RULES: Rule[] = [
  [
    messageIs('PENDING_TX_EXISTS'),
    view(
      'Pending transaction',
      "There's a pending transaction on your wallet. Wait 1-2 minutes for it to confirm, then try again.",
    ),
  ],
  [
    messageIs('PRIVATE_KEY_UNAVAILABLE', 'LEGACY_KEY_UNAVAILABLE'),
    view('Face ID not confirmed', 'Please try again.'),
  ],
  [
    messageIs('WALLET_SECRET_LOST'),
    view(
      'Erased with the screen lock',
      "This phone's screen lock was turned off, which erased the wallet from it. Your 12 words or your exported key still open it in another wallet app.",
    ),
  ],
  [
    (failure) =>
      /secure lock screen/i.test(failure.message) ||
      ['E_BIOMETRIC_NOT_ENROLLED', 'E_PASSCODE_NOT_SET'].includes(failure.transportCode ?? ''),
    view(
      'No screen lock',
      "Set a screen lock (on Android 9 and 10 a fingerprint) in the phone's settings first.",
    ),
  ],
  [
    messageIs('MIGRATION_NEW_MNEMONIC_LOST'),
    view('Migration interrupted', 'The migration state was lost. Please restart it from the wallet screen.'),
  ],
  [
    messageIs('MIGRATION_OF_ANOTHER_MEMBER'),
    view(
      'Migration interrupted',
      'Another account began a migration on this phone. Sign in with that account to finish it.',
    ),
  ],
  [
    messageIs('MIGRATION_OF_ANOTHER_WALLET'),
    view(
      'Migration not needed',
      'The migration began with another wallet. The one on this phone has its own backup phrase.',
    ),
  ],
  [
    messageIs('WALLET_BUSY'),
    view(
      'Wallet in use',
      'Your wallet is being upgraded, or a purchase is being signed. Wait until that has ended, then try again.',
    ),
  ],
  [
    messageIs('MIGRATION_UNFINISHED'),
    view('Finish moving your wallet', 'Open Corvanta Pay and finish the move to your new wallet first.'),
  ],
  [
    messageIs('DEPOSIT_NOT_CREDITED'),
    view(
      'Purchase under way',
      'vCVQ that you bought is still on its way to this wallet. Open “Buy vCVQ on-chain”, wait until it has arrived, then try again.',
    ),
  ],
  [
    messageIs('HD_DERIVATION_NO_KEY'),
    view(
      'Recovery phrase issue',
      'Could not derive the new wallet from the recovery phrase. Please restart the migration.',
    ),
  ],
  [messageIs('INSUFFICIENT_POL_FOR_GAS'), POL_NEEDED],
  [
    ({ status, code }) => status === 401 && code === 'SIGNATURE_DOES_NOT_MATCH_NEW_ADDRESS',
    view('Ownership proof failed', 'Wallet ownership proof failed. Please restart the migration.'),
  ],
  [
    codeIs('EMAIL_NOT_VERIFIED'),
    view(
      'Email not verified',
      'Please verify your email address first. Check your inbox for the confirmation link.',
    ),
  ],
  [codeIs('ALREADY_CLAIMED'), view('Already claimed', 'This claim has already been made.')],
  [
    codeIs('DISPENSE_FAILED'),
    view(
      'Dispenser unavailable',
      "The Corvanta dispenser is temporarily unavailable. We'll retry automatically next time you open the app.",
    ),
  ],
  [
    codeIs('NO_SMART_ACCOUNT_ADDRESS'),
    view('Wallet not connected', 'Your wallet is not yet connected. Please complete the wallet setup first.'),
  ],
  [codeIs('OLD_AND_NEW_ADDRESS_EQUAL'), view('Nothing to migrate', 'Old and new addresses are the same.')],
  [codeIs('AMOUNT_INVALID'), view('Invalid amount', 'Amount must be a positive number.')],
  [codeIs('AMOUNT_EXCEEDS_SINGLE_TX_LIMIT'), amountTooHigh],
  [codeIs('CANNOT_TRANSFER_TO_SELF'), view('Invalid recipient', "You can't send to yourself.")],
  [
    codeIs('RECIPIENT_NOT_FOUND'),
    view('Recipient not found', "We couldn't find that user. Double-check the username."),
  ],
  [codeIs('DAILY_LIMIT_EXCEEDED'), dailyLimitReached],
  [
    codeIs('VCVQ_VESTING_LOCKED'),
    view('Still locked', 'Part of your vCVQ is still locked: you can send only the unlocked amount.'),
  ],
  [
    codeIs('INSUFFICIENT_BALANCE'),
    ({ detail }) =>
      view('Insufficient balance', `Not enough ${shownToken(detail) ?? 'balance'} in your wallet.`),
  ],
  [(failure) => isFeeShort(failure) || (isFundsShort(failure) && movesToken(failure)), POL_NEEDED],
  [
    isFundsShort,
    view(
      'Insufficient POL',
      "Your wallet doesn't have enough POL to cover the network fee. Add a small amount of POL and retry.",
    ),
  ],
  [
    saysOrIsNamed(/user ?rejected/i, 'UserRejectedRequestError'),
    view('Transaction cancelled', 'Please try again when ready.'),
  ],
  [
    saysOrIsNamed(/WaitForTransactionReceipt|timed out/i, 'WaitForTransactionReceiptTimeoutError'),
    view('Network slow', 'The Polygon network is slow right now. Please retry in a moment.'),
  ],
  [({ message }) => /network|rpc|provider|fetch/i.test(message), NETWORK_ERROR],
  [({ transportCode }) => transportCode === 'ECONNABORTED' || transportCode === 'ERR_NETWORK', NETWORK_ERROR],
  [
    ({ status = 0 }) => status >= 500,
    view('Server error', 'Corvanta server error. Please try again in a moment.'),
  ],
  [({ status }) => status === 429, view('Too many attempts', 'Please wait a moment before retrying.')],
];

export function viewOfFailure(failure: WalletFailure): WalletErrorView {
  // Without a match, the empty array leaves the outcome undefined and the default view takes its
  // place, so there is always something to show. A failure with status 503 whose message contains
  // "fetch" ends at the network rule, because that stands before the server error rule.
  const [, outcome = view('Something went wrong', 'Please try again.')] =
    RULES.find(([matches]) => matches(failure)) ?? [];
  // A refusal with code INSUFFICIENT_BALANCE and detail.token 'cvq' arrives here as a function,
  // and calling it gives "Not enough vCVQ on-chain in your wallet."
  return typeof outcome === 'function' ? outcome(failure) : outcome;
}
