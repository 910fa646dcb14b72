/*
 * Wraps a screen so that it renders inside the wallet provider, with the link modal beside it. The
 * error boundary is outermost and therefore also catches errors from the provider and the modal.
 */
import type { ComponentType, ReactNode } from 'react';

import { WalletErrorBoundary } from './WalletErrorBoundary';
import { walletLinkConfig, WalletLinkModal, WalletLinkProvider } from './walletLink';

function WalletGuard({ children }: { children: ReactNode }) {
  return (
    <WalletErrorBoundary>
      <WalletLinkProvider config={walletLinkConfig}>
        {children}
        <WalletLinkModal />
      </WalletLinkProvider>
    </WalletErrorBoundary>
  );
}

/**
 * Call it once at module level. Each call makes a new component type, so a call during rendering
 * would remount the screen and lose its state.
 */
export function withWallet<Props extends object>(Screen: ComponentType<Props>): ComponentType<Props> {
  return function WithWallet(props: Props) {
    return (
      <WalletGuard>
        <Screen {...props} />
      </WalletGuard>
    );
  };
}
