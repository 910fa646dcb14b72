// Where a connection to wallets outside the app would live. External wallets are switched off, so
// every query reports that none is connected and every action does nothing.
import { asyncNoop, noop } from 'es-toolkit';
import type { ReactNode } from 'react';

export const EXTERNAL_WALLET_ENABLED = false;
export const walletLinkConfig: object | undefined = undefined;
export const WALLET_LINK_CHAINS: readonly object[] = [];

interface LinkOptions {
  projectId: string;
  config?: object;
  defaultChain?: object;
}

/**
 * The flags and the status describe the same state, so a change to one has to be made in the
 * others too.
 */
interface LinkedAccount {
  address?: string;
  connector?: object;
  isConnecting: boolean;
  isConnected: boolean;
  isDisconnected: boolean;
  status: 'connecting' | 'connected' | 'disconnected';
}

/**
 * Spread into each query result, so callers see a finished query without data rather than one that
 * is loading or has failed.
 */
const NO_RESULT = { data: undefined, isLoading: false, isError: false };

export const defaultWalletLinkConfig = noop;
export const setUpWalletLink: (options: LinkOptions) => void = noop;

/**
 * Takes a config so that callers can pass one, but reads only the children and hands them back
 * unwrapped.
 */
export const WalletLinkProvider = ({ children }: { children: ReactNode; config?: object }) => children;
export const WalletLinkModal = () => null;

/**
 * Leaves the address out, which keeps the onboarding screens from navigating: both wait for one.
 */
export const useLinkedAccount = (): LinkedAccount => ({
  isConnecting: false,
  isConnected: false,
  isDisconnected: true,
  status: 'disconnected',
});
export const useLinkedBalance = (_query?: object) => ({ ...NO_RESULT, refetch: noop });
export const useLinkedRead = (_query?: object) => ({ ...NO_RESULT, refetch: noop });
export const useLinkedWrite = (_query?: object) => ({ ...NO_RESULT, isPending: false, write: noop });
export const useLinkedReceipt = (_query?: object) => ({ ...NO_RESULT, isSuccess: false });
export const useLinkWallet = () => ({ connect: noop, connectors: [] });
export const useUnlinkWallet = () => ({ disconnect: noop });
/**
 * Uses the asynchronous no-op so that callers get a promise back, as they would from a modal that
 * really opens.
 */
export const useWalletLinkModal = () => ({ open: asyncNoop });
export const useLinkedChainId = () => 0;
