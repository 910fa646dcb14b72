/*
 * Turns the state of a security flow into a page, both for the navigation screen and for the cover
 * over the app. The state decides between a loader, an offer or failure notice, and the PIN pad.
 * Buttons pass their actions to `submit`, the actions change the flow, and the store's new state
 * draws the page again. Typed digits skip `submit` and go straight into the flow through
 * `withDigits`.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ScrollView, StatusBar, StyleSheet, View } from '@/ui/primitives';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import {
  declineBiometrics,
  handleOnPrimaryActionButton,
  handleOnSecondaryActionButton,
} from './buttonActions';
import { PinSecurityComponent } from './PinSecurityComponent';
import type { SecurityFlow } from './SecurityFlow';
import { SecurityFlowMainContentComponent } from './SecurityFlowMainContentComponent';
import { SecurityFlowMainFooterComponent } from './SecurityFlowMainFooterComponent';
import { PinSecurityStates, SecurityOptionValue, showsBiometrics } from './SecurityFlowState';
import { withDigits } from './transitions';

/** The step that a security flow is at. */
export function SecurityFlowBody({ flow }: { flow: SecurityFlow }) {
  const strings = useStrings();
  const insets = useSafeAreaInsets();
  const state = useStore(flow);
  // Actions are handed over as functions of the flow, so the same ones serve whichever flow this
  // page was given. While one is busy, the loader is drawn last, over the rest of the page.
  const { submit, busy } = useSubmit((action: (on: SecurityFlow) => unknown) => action(flow));

  // A new flow starts at MAIN, so the loader stays until the opening steps have chosen a method.
  // No button can act on a half-prepared state meanwhile.
  if (state.isAutoUnlocking || state.securityOptionSelected === SecurityOptionValue.MAIN)
    return <LoadingState style={styles.page} />;

  // Decides the content together with the step: TouchID at FAIL shows the failure notice, PIN at
  // INIT shows the offer, and PIN at CONFIRM shows the pad.
  const isBiometric = showsBiometrics(state);
  return (
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <StatusBar />
      {isBiometric && state.isSetupMode && (
        <BrandButton
          small
          variant="ghost"
          title={strings.cancel}
          onPress={() => submit(declineBiometrics)}
          style={styles.decline}
        />
      )}
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        {isBiometric || state.pinSecurityState === PinSecurityStates.INIT ? (
          <SecurityFlowMainContentComponent state={state} />
        ) : (
          <PinSecurityComponent
            state={state}
            onChange={(digits) => flow.update((now) => withDigits(now, digits))}
          />
        )}
      </ScrollView>
      <SecurityFlowMainFooterComponent
        state={state}
        onPrimary={() => submit(handleOnPrimaryActionButton)}
        onSecondary={() => submit(handleOnSecondaryActionButton)}
      />
      {busy && <CustomLoader />}
    </View>
  );
}

/**
 * With `flexGrow` the body fills the page and centres short content, yet can still grow and scroll
 * on a small screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.bg },
  decline: { alignSelf: 'flex-end', marginTop: 16, marginEnd: 24 },
  body: { flexGrow: 1, justifyContent: 'center', padding: 24 },
});
