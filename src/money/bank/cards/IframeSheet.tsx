import { useT } from '@/money/bank/kit/useT';
import { WebView } from '@/platform/webView/WebView';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';

/** The bank's own page with the card's details, which leaves nothing on the phone. */
export function IframeSheet({ url, onClose }: { url: string | undefined; onClose: () => void }) {
  const t = useT();
  return (
    <Sheet visible={url !== undefined} title={t('bqCardShow')} height="90%" scroll={false} onClose={onClose}>
      {/* Gone at once, and not only when the sheet has slid away. */}
      {url && <WebView isPrivate source={{ uri: url }} label={t('bqCardShow')} style={styles.page} />}
    </Sheet>
  );
}

const styles = StyleSheet.create({ page: { minHeight: 320 } });
