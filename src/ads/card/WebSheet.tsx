/*
 * Puts a web page in a full-screen modal, under a bar with a close button, the site's name and a
 * button that opens the page elsewhere. The web view loads `url`, and each navigation it reports
 * comes back through `onNavigate` into `shown`. The name and the external button both read
 * `shown`, so they follow the member from link to link.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { splitUrl } from '@/lib/splitUrl';
import { WebView } from '@/platform/webView/WebView';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { adStrings } from './adStrings';

interface Props {
  url: string;
  onClose: () => void;
}

/** An outside page over the app, under the name of the site that is really showing. */
export function WebSheet({ url, onClose }: Props) {
  const { close } = useStrings();
  const { adOpenOutside } = usePack(adStrings);
  const { top, bottom } = useSafeAreaInsets();
  // Takes `url` as its first value only. A later `url` goes straight to the web view's source and
  // gets here through the navigation it reports.
  const [shown, setShown] = useState(url);
  const host = splitUrl(shown)?.host.replace(/^www\./, '') ?? '';

  return (
    <Modal visible animationType="slide" aria-label={host} onRequestClose={onClose}>
      <View style={[styles.page, { paddingTop: top + 8, paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <IconButton icon="x" label={close} onPress={onClose} />
          <Typography role="heading" variant="strong" center numberOfLines={1} style={styles.host}>
            {host}
          </Typography>
          <IconButton icon="external-link" label={adOpenOutside} onPress={() => void openWebUrl(shown)} />
        </View>
        <WebView
          source={{ uri: url }}
          label={host}
          onNavigate={(page) => setShown(page.url)}
          style={styles.host}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.surface },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingBottom: 8 },
  host: { flex: 1 },
});
