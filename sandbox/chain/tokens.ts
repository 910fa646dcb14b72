/*
 * Reads and changes balances on the sandbox chain without sending transactions. POL goes through
 * the node's own balance calls, while tokens are read and written straight in their contracts'
 * storage. The slot numbers below therefore have to match the layout of `Token.sol`.
 */
import { rpc, TOKENS } from './anvil.ts';

export type ChainAsset = 'POL' | keyof typeof TOKENS;

// Slow to load, and most runs never touch the chain.
export const loadViem = () => import('viem/utils');

const BALANCES_SLOT = 0n;
const PAUSED_SLOT = 1n;

/**
 * Gives 32 bytes as hex without `0x`: 255n becomes 62 zeros and `ff`.
 */
const word = (value: bigint | string) => BigInt(value).toString(16).padStart(64, '0');
const decimalsOf = (asset: ChainAsset) => (asset === 'POL' ? 18 : TOKENS[asset].decimals);
/**
 * Solidity keeps a mapping's entry at the hash of the padded key followed by the mapping's padded
 * slot.
 */
const balanceSlot = async (owner: string) =>
  (await loadViem()).keccak256(`0x${word(owner)}${word(BALANCES_SLOT)}`);

export async function balanceOf(asset: ChainAsset, owner: string) {
  const wei = BigInt(
    asset === 'POL'
      ? await rpc<string>('eth_getBalance', owner, 'latest')
      : await rpc<string>('eth_getStorageAt', TOKENS[asset].address, await balanceSlot(owner), 'latest'),
  );
  return {
    symbol: asset,
    balanceWei: String(wei),
    balanceFormatted: (await loadViem()).formatUnits(wei, decimalsOf(asset)),
  };
}

/** Adds `amount`, in whole tokens as decimal text, out of thin air. */
export async function credit(asset: ChainAsset, owner: string, amount: string): Promise<void> {
  // With USDC's 6 decimals, "1.5" becomes 1500000n.
  const added = (await loadViem()).parseUnits(amount, decimalsOf(asset));
  // The calls below overwrite a balance, so the present one is added first.
  const total = `0x${word(BigInt((await balanceOf(asset, owner)).balanceWei) + added)}`;
  if (asset === 'POL') await rpc('anvil_setBalance', owner, total);
  else await rpc('anvil_setStorageAt', TOKENS[asset].address, await balanceSlot(owner), total);
}

/** A paused token reverts every transfer. */
export async function setPaused(token: keyof typeof TOKENS, isPaused: boolean): Promise<void> {
  await rpc(
    'anvil_setStorageAt',
    TOKENS[token].address,
    `0x${word(PAUSED_SLOT)}`,
    `0x${word(isPaused ? 1n : 0n)}`,
  );
}
