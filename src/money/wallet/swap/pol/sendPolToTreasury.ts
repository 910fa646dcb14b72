import { loadChain } from '@/money/keys/chain/loadChain';
import { exportPrivateKey } from '@/money/keys/localWallet';

interface Deposit {
  treasury: string;
  amountPOLWei: bigint;
  rpcUrl?: string;
  /** Hears the hash, and is waited for, before the transfer goes to the node. */
  onSubmit?: (txHash: string) => Promise<void>;
}

/** Signs on the phone, and answers the hash once the node has accepted the transfer: it may not be mined yet. */
export async function sendPolToTreasury({
  treasury,
  amountPOLWei,
  rpcUrl,
  onSubmit,
}: Deposit): Promise<string> {
  const privateKey = await exportPrivateKey('Conferma per firmare la transazione di acquisto vCVQ on-chain');
  if (!privateKey) throw new Error('PRIVATE_KEY_UNAVAILABLE');
  const { createChainSender, privateKeyToAccount } = await loadChain();
  return createChainSender(privateKeyToAccount(privateKey), rpcUrl, onSubmit).sendPol(treasury, amountPOLWei);
}
