/*
 * Pays CVQ for POL that a member has already sent to the treasury address. The swap route checks
 * the form of the request, then has `checkDeposit` compare it with the transaction on the chain,
 * and only then credits at the fixed rate. `credited` remembers the hashes already paid for, so
 * repeating a request returns the same figures without a second credit.
 */
import { rpc } from '../../chain/anvil.ts';
import { credit, loadViem } from '../../chain/tokens.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { walletEvents } from '../../world/walletEvents.ts';

const TREASURY = '0x7ea5000000000000000000000000000000c0ffee';
const RATE = 12;
const WEI_PER_POL = 10n ** 18n;
const RANGE = { min: 1, max: 1000 };
/**
 * Limits are compared in wei, as bigint, because such amounts exceed what a number holds exactly.
 * The minimum of 1 POL is 10^18 wei.
 */
const MIN_WEI = BigInt(RANGE.min) * WEI_PER_POL;
const MAX_WEI = BigInt(RANGE.max) * WEI_PER_POL;

const credited = createState(() => new Set<string>());

const findReceipt = (txHash: string) => rpc<{ status: string } | null>('eth_getTransactionReceipt', txHash);

/** On a busy machine the chain mines a moment after it has taken a deposit. */
async function mineWaiting() {
  if (await rpc('anvil_getAutomine')) await rpc('evm_mine');
}

async function checkDeposit(txHash: string, sender: string, wei: bigint) {
  // A missing receipt may only mean that the block is not mined yet, so it is looked up a second
  // time after mining. If it is still missing, the 404 tells the app to ask again later.
  const receipt = (await findReceipt(txHash)) ?? (await mineWaiting().then(() => findReceipt(txHash)));
  if (!receipt) refuse(404, 'TX_NOT_FOUND_YET');
  if (receipt.status !== '0x1') refuse(400, 'TX_REVERTED');

  const { from, to, value } = await rpc<{ from: string; to: string; value: string }>(
    'eth_getTransactionByHash',
    txHash,
  );
  // The node gives addresses in lower case, so the sender is lowered first; `TREASURY` must stay
  // written in lower case for the next check.
  if (from !== sender.toLowerCase()) refuse(400, 'WRONG_SENDER');
  if (to !== TREASURY) refuse(400, 'WRONG_RECIPIENT');
  if (BigInt(value) !== wei) refuse(400, 'AMOUNT_MISMATCH');
}

api.get('wallet/swap-config', () => ({
  data: { minPolWei: String(MIN_WEI), maxPolWei: String(MAX_WEI), rate: RATE, treasuryAddress: TREASURY },
}));

api.post('wallet/swap-pol-for-cvq', async ({ me, body }) => {
  const [txHash, address, amountPolWei] = [
    body.text('txHash'),
    body.text('smartAccountAddress'),
    body.text('amountPOL'),
  ];
  if (!/^0x[\da-f]{64}$/i.test(txHash)) refuse(400, 'INVALID_TX_HASH');
  if (!/^\d+$/.test(amountPolWei)) refuse(400, 'INVALID_AMOUNT');
  if (!me.emailVerifiedAt) refuse(400, 'EMAIL_NOT_VERIFIED');
  const wei = BigInt(amountPolWei);
  if (wei < MIN_WEI || wei > MAX_WEI) refuse(400, 'AMOUNT_OUT_OF_RANGE', { data: RANGE });
  await checkDeposit(txHash, address, wei);

  // Crediting takes no transaction here, so the link leads to the deposit.
  const cvqWei = wei * BigInt(RATE);
  // Both coins count 18 decimals, so the wei amount is simply multiplied: 2 POL give 24 CVQ.
  const data = { amountCVQ: String(cvqWei), swapTxHash: txHash };
  if (credited().has(txHash)) return { message: 'ALREADY_SWAPPED', data };

  // Recorded before the `await`, so the same hash sent again during the credit finds it here.
  credited().add(txHash);
  await credit('CVQ', address, (await loadViem()).formatEther(cvqWei));
  walletEvents(me.id).push({
    type: 'POL_SWAP',
    timestamp: now(),
    polTxHash: txHash,
    amountPolWei,
    amountCvqWei: data.amountCVQ,
  });
  return { data };
});
