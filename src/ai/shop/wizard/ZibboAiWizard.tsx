/*
 * Decides what the wizard shows: loading, a reason why it cannot be used, the list of modes, or
 * the interview of the chosen mode. The status is loaded here and passed down, and both a payment
 * and the price check of the interview renew it. Kept answers have to be restored before anything
 * else appears, because the interview reads them.
 */
import { useState } from 'react';

import { ui } from '@/ai/kit/ui';
import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import type { AiStoreStatus } from '@/ai/shop/client/AiStoreStatus';
import { getZibboAiStatus, requireZibboAiStatus } from '@/ai/shop/client/zibboAiStatus';
import { createStoreByHand, openZibboAiDrafts } from '@/ai/shop/openZibboAi';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { useOnPayment } from '@/core/payment/useOnPayment';
import type { StringsOf } from '@/i18n/definePack';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';

import { Interview } from './Interview';
import { useKeptAnswers } from './keptAnswers';
import { ModeList } from './ModeList';

/**
 * The first obstacle wins, from no status at all to a used-up budget. Undefined means that the
 * wizard can be used.
 */
function blockingText(status: AiStoreStatus | undefined, strings: StringsOf<typeof zibboAiStrings>) {
  if (!status) return strings.errGeneric;
  if (!status.enabled) return strings.disabled;
  if (!status.hasModel) return strings.notConfigured;
  return status.budgetReached ? strings.budgetReached : undefined;
}

/** Asks a seller what a new store should be, and starts its generation. */
export function ZibboAiWizard() {
  const strings = usePack(zibboAiStrings);
  const { data, status: phase, reload, update } = useLoad(['ai-shop-status'], () => getZibboAiStatus(true));
  const status = useLastPresent(data);
  // A start uses up what is free, also one that the seller did not wait for.
  useOnPayment(reload);
  // Undefined stands for the list of modes.
  const [mode, setMode] = useState<AiShopMode>();
  const hasAnswers = useKeptAnswers(mode);

  // Puts the fresh status into the loaded data as well as returning it, so the prices on the
  // screen are the ones that were just compared.
  async function readStatus() {
    const now = await requireZibboAiStatus();
    update(() => now);
    return now;
  }

  // A reload does not bring the loading screen back while an earlier status is there, as that
  // would unmount the interview.
  if (!hasAnswers || (!status && phase === 'loading')) {
    return (
      <BrandScreen title={strings.title}>
        <LoadingState />
      </BrandScreen>
    );
  }
  const blocked = blockingText(status, strings);
  const header = {
    title: strings.title,
    right: <IconButton icon="folder" label={strings.recentDrafts} onPress={openZibboAiDrafts} />,
  };
  // An obstacle that turns up later hides the interview but leaves `mode` set, so it returns once
  // the obstacle is gone. The key gives each mode an interview of its own.
  if (status && !blocked && mode)
    return (
      <Interview
        key={mode}
        header={header}
        mode={mode}
        status={status}
        readStatus={readStatus}
        onBack={() => setMode(undefined)}
      />
    );
  return (
    <BrandScreen {...header} contentStyle={styles.page}>
      {!status || blocked ? (
        <View style={ui.card}>
          <Text style={ui.intro}>{blocked}</Text>
          {!status && <BrandButton title={strings.retry} onPress={reload} />}
          <BrandButton variant="secondary" title={strings.manualCreate} onPress={createStoreByHand} />
        </View>
      ) : (
        <ModeList status={status} onChoose={setMode} />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ page: { gap: 18 } });
