import { loadChain } from '@/money/keys/chain/loadChain';
import type { PhoneWallet } from '@/money/keys/record/phoneWallet';

interface Deposit {
  wallet: PhoneWallet;
  treasury: string;
  amountPOLWei: bigint;
  /** Hears the hash, and is waited for, before the transfer goes to the node. */
  onSubmit: (txHash: string) => Promise<void>;
}

/** Signs on the phone, and answers the hash once the node has accepted the transfer: it may not be mined yet. */
export async function sendPolToTreasury({
  wallet,
  treasury,
  amountPOLWei,
  onSubmit,
}: Deposit): Promise<string> {
  const privateKey = await wallet.key.read('Conferma per firmare la transazione di acquisto vCVQ on-chain');
  if (!privateKey) throw new Error('PRIVATE_KEY_UNAVAILABLE');
  const { createChainSender, privateKeyToAccount } = await loadChain();
  return createChainSender(privateKeyToAccount(privateKey), onSubmit).sendPol(treasury, amountPOLWei);
}
