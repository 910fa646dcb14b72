/*
 * Shows the hosted payment page in a full modal and watches where it goes. The first return link
 * ends the visit: it is not loaded, and onReturn is called instead. Closing by the button or by
 * the system's back gesture calls onClose, so the parent has to take the modal away in both cases.
 */
import { useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { WebView } from '@/platform/webView/WebView';
import { IconButton } from '@/ui/buttons/IconButton';
import { cs } from '@/ui/checkout/cs';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { Typography } from '@/ui/text/Typography';

import { isReturnLink } from './cardLinks';
import { cardPayStrings } from './cardPayStrings';

interface Props {
  url: string;
  onReturn: () => void;
  onClose: () => void;
}

export function StripeCheckoutModal({ url, onReturn, onClose }: Props) {
  const { spSecure } = usePack(cardPayStrings);
  const { close } = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  const [hasLoaded, setLoaded] = useState(false);
  // A ref, as it must change at once: the same return link can arrive through both shouldLoad and
  // onNavigate before a new render, and onReturn may run only once.
  const hasReturned = useRef(false);

  function shouldLoad(address: string) {
    // Ordinary pages load. After the first return every address is let through, without another
    // call of onReturn.
    if (hasReturned.current || !isReturnLink(address)) return true;
    hasReturned.current = true;
    onReturn();
    return false;
  }

  // The page's box already keeps the bottom inset free, so the negative offset takes it off the
  // keyboard's padding. With an inset of 34 and a keyboard of 300, the padding is 266 and the
  // margin adds the other 34.
  return (
    <Modal visible animationType="slide" aria-label={spSecure} onRequestClose={onClose}>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={-bottom}
        style={[cs.screen, { paddingTop: top }]}
      >
        <View style={styles.head}>
          <IconButton icon="x" label={close} onPress={onClose} />
          <Typography role="heading" variant="strong" center style={styles.title}>
            {spSecure}
          </Typography>
        </View>
        <View style={[cs.screen, { marginBottom: bottom }]}>
          <WebView
            source={{ uri: url }}
            label={spSecure}
            shouldLoad={shouldLoad}
            // The bank may ask for its own app.
            opensApps
            onNavigate={(page) => shouldLoad(page.url)}
            onLoadEnd={() => setLoaded(true)}
          />
          {!hasLoaded && <CustomLoader />}
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', padding: 6 },
  title: { flex: 1, marginEnd: 44 },
});
