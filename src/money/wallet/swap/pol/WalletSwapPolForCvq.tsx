/*
 * Joins one swap to the screen. The swap is created with the screen, loaded when it mounts and
 * closed when it unmounts, and each change of its state redraws one of three views: loading, a
 * failure without a config, or the form.
 */
import { useEffect, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { WalletPage } from '@/money/keys/views/WalletPage';
import { Working } from '@/money/keys/views/Working';
import { FormError } from '@/money/wallet/forms/FormError';
import { goBack } from '@/navigation/navigate';
import { useIsWatched } from '@/navigation/useIsWatched';
import { BackChevron } from '@/ui/buttons/BackChevron';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';

import { createPolSwap } from './createPolSwap';
import { PolSwapForm } from './PolSwapForm';
import { polSwapStrings } from './polSwapStrings';

export function WalletSwapPolForCvq() {
  const strings = usePack(polSwapStrings);
  const { swapRetry } = useStrings();
  // Passing the function itself makes useState call it for the first render only. Its functions
  // therefore stay the same, and the effect below does not close and reload the swap on every
  // render.
  const [{ state, load, readBalance, proceed, close }] = useState(createPolSwap);
  const swap = useStore(state);

  useEffect(() => {
    void load();
    return close;
  }, [load, close]);

  // POL may have arrived while the member was away to get some, so the balance is read again.
  useOnReturn(useIsWatched(), readBalance);

  // Once shown, the form stays: it holds the typed amount.
  if (swap.phase === 'loading' && !swap.config) {
    return (
      <WalletPage back={<BackChevron />}>
        <Working text={strings.swapLoadingConfig} />
      </WalletPage>
    );
  }
  if (!swap.config) {
    return (
      <WalletPage back={<BackChevron />} title={strings.swapCta}>
        <FormError message={swap.message} />
        <BrandButton title={swapRetry} onPress={() => void load()} />
        <TextButton title={strings.swapGoBack} onPress={goBack} />
      </WalletPage>
    );
  }
  // Nobody waits for these promises; how they end shows up in the swap's state.
  return (
    <PolSwapForm
      swap={swap}
      config={swap.config}
      onRetry={() => void load()}
      onProceed={(typed) => void proceed(typed)}
    />
  );
}
