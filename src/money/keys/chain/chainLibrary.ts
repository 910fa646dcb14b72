// The only module that imports viem. Reach it through `loadChain`, so that it stays out of start-up.
import { validateMnemonic } from '@scure/bip39';
import {
  bytesToHex,
  createPublicClient,
  createWalletClient,
  custom,
  defineChain,
  erc20Abi,
  getAddress,
  isHex,
  keccak256,
  RpcRequestError,
  TransactionReceiptNotFoundError,
  type Hash,
} from 'viem';
import {
  english,
  generateMnemonic,
  HDKey,
  hdKeyToAccount,
  privateKeyToAccount as accountOfKey,
  type PrivateKeyAccount,
} from 'viem/accounts';

import { plainHttp } from '@/core/http/plainHttp';
import { env } from '@/env';
import { isRecord } from '@/lib/read';
import { installRandomSource } from '@/platform/random';
import { stretchKey } from '@/platform/stretchKey';

const PHRASE_ENTROPY_BITS = 128;
/** As every wallet derives the seed of a phrase without a password. */
const SEED_SALT = 'mnemonic';
const SEED_ITERATIONS = 2048;
const SEED_BYTES = 64;
const DERIVATION_PATH = "m/44'/60'/0'/0/0";
const RPC_TIMEOUT_MS = 15_000;
const RECEIPT_POLL_MS = 1000;
const RECEIPT_TIMEOUT_MS = 180_000;

const polygon = defineChain({
  id: 137,
  name: 'Polygon',
  nativeCurrency: { name: 'POL', symbol: 'POL', decimals: 18 },
  rpcUrls: { default: { http: [env.polygonRpcUrl] } },
});

export function generatePhrase(): string {
  installRandomSource();
  return generateMnemonic(english, PHRASE_ENTROPY_BITS);
}

export async function deriveWallet(
  mnemonic: string,
): Promise<{ address: string; privateKey: string | null }> {
  if (!validateMnemonic(mnemonic, english)) throw new Error('The recovery phrase is malformed');
  const seed = await stretchKey(mnemonic, SEED_SALT, SEED_ITERATIONS, SEED_BYTES);
  const account = hdKeyToAccount(HDKey.fromMasterSeed(seed), { path: DERIVATION_PATH });
  const { privateKey } = account.getHdKey();
  return { address: account.address, privateKey: privateKey && bytesToHex(privateKey) };
}

export function privateKeyToAccount(privateKey: string): PrivateKeyAccount {
  if (!isHex(privateKey)) throw new Error('The private key is malformed');
  return accountOfKey(privateKey);
}

interface RpcAnswer {
  result?: unknown;
  error?: { code: number; message: string };
}

type OnSubmit = (hash: Hash) => Promise<void>;

function transportTo(rpcUrl?: string, onSubmit?: OnSubmit) {
  const url = rpcUrl || env.polygonRpcUrl;
  return custom({
    async request({ method, params }: { method: string; params?: unknown[] }) {
      const sent =
        method === 'eth_sendRawTransaction' && isHex(params?.[0]) ? keccak256(params[0]) : undefined;
      if (sent) await onSubmit?.(sent);
      const body = { jsonrpc: '2.0', id: 1, method, params };
      const { data } = await plainHttp.post<RpcAnswer>(url, body, { timeout: RPC_TIMEOUT_MS });
      if (data?.error) throw new RpcRequestError({ body, error: data.error, url });
      // A gateway's error page is no answer, and a hash that is not the transaction's own would hide that it has left.
      if (!isRecord(data) || data.result === undefined || (sent && data.result !== sent))
        throw new Error('The RPC answer is unreadable');
      return data.result;
    },
  });
}

/** Amounts are in the smallest unit. */
export function createChainReader(rpcUrl?: string) {
  const client = createPublicClient({
    chain: polygon,
    transport: transportTo(rpcUrl),
    pollingInterval: RECEIPT_POLL_MS,
  });

  return {
    getPolBalance: (address: string) => client.getBalance({ address: getAddress(address) }),

    getTokenBalance: (token: string, address: string) =>
      client.readContract({
        address: getAddress(token),
        abi: erc20Abi,
        functionName: 'balanceOf',
        args: [getAddress(address)],
      }),

    async hasPendingTransactions(address: string): Promise<boolean> {
      const countAt = (blockTag: 'pending' | 'latest') =>
        client.getTransactionCount({ address: getAddress(address), blockTag });
      const [pending, latest] = await Promise.all([countAt('pending'), countAt('latest')]);
      return pending > latest;
    },

    /** Mined or waiting to be. */
    async isKnown(hash: string): Promise<boolean> {
      return (
        isHex(hash) && (await client.request({ method: 'eth_getTransactionByHash', params: [hash] })) !== null
      );
    },

    /** False for a transaction that reverted or is not mined. */
    async hasSucceeded(hash: Hash): Promise<boolean> {
      try {
        return (await client.getTransactionReceipt({ hash })).status === 'success';
      } catch (error) {
        if (error instanceof TransactionReceiptNotFoundError) return false;
        throw error;
      }
    },

    /** Rejects unless this very transaction is mined and succeeds. */
    async waitForSuccess(hash: Hash): Promise<void> {
      const { status } = await client.waitForTransactionReceipt({
        hash,
        timeout: RECEIPT_TIMEOUT_MS,
        checkReplacement: false,
      });
      if (status !== 'success') throw new Error('TX_REVERTED');
    },
  };
}

/**
 * Signs on the phone. Each send answers the hash once the node has accepted the transaction. `onSubmit` hears
 * it before that and is waited for, because a send whose answer is lost rejects although the money has left.
 */
export function createChainSender(account: PrivateKeyAccount, onSubmit?: OnSubmit) {
  const client = createWalletClient({ account, chain: polygon, transport: transportTo(undefined, onSubmit) });

  return {
    sendPol: (to: string, value: bigint) => client.sendTransaction({ to: getAddress(to), value }),

    sendToken: (token: string, to: string, amount: bigint) =>
      client.writeContract({
        address: getAddress(token),
        abi: erc20Abi,
        functionName: 'transfer',
        args: [getAddress(to), amount],
      }),
  };
}
