/*
 * Connects the app and the control routes to the local anvil chain. Wallet requests are relayed as
 * they come, and the explorer address answers with a transaction's receipt. The control routes
 * fund addresses, read balances, hold back mining, pause a token or send any other call.
 */
import { relay, rpc } from '../../chain/anvil.ts';
import { balanceOf, credit, setPaused } from '../../chain/tokens.ts';
import { control, ext, openRoutes } from '../../kit/routes.ts';

const ASSETS = ['POL', 'CVQ', 'USDC'] as const;

openRoutes('/chain').post('', ({ body }) => relay(body.raw));

ext('explorer').get('tx/:hash', ({ params }) => rpc('eth_getTransactionReceipt', params.hash));

/** `{ address, POL: '2', CVQ: '150' }` */
control.post('chain/fund', async ({ body }) => {
  for (const asset of ASSETS) {
    const amount = body.optional.text(asset);
    // Assets left out are skipped, and each credit finishes before the next one starts.
    if (amount) await credit(asset, body.text('address'), amount);
  }
});

/** Answers `{ POL, CVQ, USDC }` in whole tokens. */
control.get('chain/balances/:address', async ({ params }) => {
  // Reads change nothing, so they can run side by side.
  const balances = await Promise.all(ASSETS.map((asset) => balanceOf(asset, params.address)));
  return Object.fromEntries(balances.map(({ symbol, balanceFormatted }) => [symbol, balanceFormatted]));
});

/** While `held`, transactions stay pending. Letting go mines them. */
control.post('chain/mining', async ({ body }) => {
  const isHeld = body.flag('held');
  // Automine is the opposite of held, and the extra block afterwards takes in what was waiting.
  await rpc('evm_setAutomine', !isHeld);
  if (!isHeld) await rpc('evm_mine');
});

control.post('chain/pause-token', ({ body }) => setPaused('CVQ', body.flag('paused')));

// Without params the method is called with no arguments.
control.post('chain/rpc', ({ body }) => rpc(body.text('method'), ...(body.optional.list('params') ?? [])));
