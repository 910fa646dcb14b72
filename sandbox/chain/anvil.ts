import { spawn, type ChildProcess } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import { createState, onReset } from '../kit/state.ts';

/** The addresses that `src/env.ts` gives a sandbox build. */
export const TOKENS = {
  CVQ: { address: '0x1000000000000000000000000000000000000001', decimals: 18 },
  USDC: { address: '0x1000000000000000000000000000000000000002', decimals: 6 },
  MARKETPLACE_TOKEN: { address: '0x1000000000000000000000000000000000000003', decimals: 18 },
};

let running: ChildProcess | undefined;
const stop = () => void running?.kill('SIGKILL');
onReset(stop);
process.on('exit', stop);
// A signal ends the process without an "exit" event.
process.once('SIGTERM', () => {
  stop();
  if (process.listenerCount('SIGTERM') === 0) process.kill(process.pid, 'SIGTERM');
});

/** The binary itself: the package's wrapper would leave it running when killed. */
function binaryPath(): string {
  const arch = process.arch === 'x64' ? 'amd64' : process.arch;
  const file = process.platform === 'win32' ? 'anvil.exe' : 'anvil';
  return createRequire(import.meta.url).resolve(`@foundry-rs/anvil-${process.platform}-${arch}/bin/${file}`);
}

function listen(): Promise<string> {
  const node = spawn(binaryPath(), ['--port', '0', '--chain-id', '137', '--accounts', '1'], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  running = node;
  return new Promise((resolve, reject) => {
    let banner = '';
    node.stdout.on('data', function findAddress(chunk) {
      const [, address] = /Listening on (\S+)\s/.exec((banner += chunk)) ?? [];
      if (!address) return;
      node.stdout.off('data', findAddress).resume();
      resolve(`http://${address}`);
    });
    node
      .once('error', reject)
      .once('exit', () => reject(new Error('The chain stopped before it was ready.')));
  });
}

const post = (url: string, body: unknown) =>
  fetch(url, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) });

async function call<Result>(url: string, method: string, params: unknown[]): Promise<Result> {
  const answer = await post(url, { jsonrpc: '2.0', id: 1, method, params });
  const { result, error } = (await answer.json()) as { result: Result; error?: { message: string } };
  if (error) throw new Error(`${method}: ${error.message}`);
  return result;
}

/** A fresh chain's address. It starts when first needed after each reset. */
const chainUrl = createState(async () => {
  const url = await listen();
  const code = readFileSync(new URL('Token.hex', import.meta.url), 'utf8').trim();
  for (const { address } of Object.values(TOKENS)) await call(url, 'anvil_setCode', [address, code]);
  return url;
});

/** One JSON-RPC call: `rpc('eth_getTransactionReceipt', hash)`. */
export const rpc = async <Result = unknown>(method: string, ...params: unknown[]) =>
  call<Result>(await chainUrl(), method, params);

/** Hands a client's JSON-RPC request to the chain as it is. */
export const relay = async (request: unknown): Promise<unknown> =>
  (await post(await chainUrl(), request)).json();
