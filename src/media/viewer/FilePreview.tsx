/*
 * Shows one document in a modal web view, with buttons to close it and to share it. The outer
 * component decides whether there is anything to open and settles on a single address; the inner
 * one tracks loading and failure for that address. Sharing uses the same address and does not
 * depend on the web view, so it still works after the preview has failed.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { shareFile } from '@/core/media/localFiles';
import { useSubmit } from '@/lib/useSubmit';
import { WebView } from '@/platform/webView/WebView';
import { IconButton } from '@/ui/buttons/IconButton';
import { Tag } from '@/ui/marks/Tag';
import { ActivityIndicator, Modal, StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { fileExt } from './fileExt';
import { previewSourceOf } from './previewSourceOf';
import { mediaAddressOf } from './ViewerItem';

interface Props {
  /** The document's address as its sender gave it. Only http and https are opened. */
  uri: string | null | undefined;
  /** A file that this phone picked or cached. It wins over `uri`. */
  localUri?: string | null;
  /**
   * Serves as title and modal label, and its extension becomes the tag, which falls back to FILE.
   */
  name?: string;
  onClose: () => void;
}

export function FilePreview({ uri, localUri, name, onClose }: Props) {
  // This tests only whether something was given. A `uri` that is no web address still opens the
  // modal, which then shows the empty state with sharing disabled.
  if (!uri && !localUri) return null;
  // `uri` must go in as `file`, the field that is checked for a web address; `localUri` is
  // returned as it is.
  const address = mediaAddressOf({ localUri, file: uri });
  return (
    <Modal animationType="slide" aria-label={name} onRequestClose={() => onClose()}>
      <Preview key={address} address={address} name={name} onClose={onClose} />
    </Modal>
  );
}

function Preview({
  address,
  name,
  onClose,
}: Pick<Props, 'name' | 'onClose'> & { address: string | undefined }) {
  const insets = useSafeAreaInsets();
  // Both flags start afresh for another document, because the address is the key of this
  // component. Without that key, one failed document would keep the next from being tried.
  const [isLoading, setLoading] = useState(true);
  // Nothing sets this back: after an error the web view is gone for as long as this address is
  // shown.
  const [hasFailed, setFailed] = useState(false);
  const share = useSubmit(() => address && shareFile(address, name));

  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <View style={styles.header}>
        <IconButton icon="x" label="Close" onPress={() => onClose()} />
        <View>
          <Tag label={fileExt(name).toUpperCase() || 'FILE'} />
        </View>
        <Typography variant="strong" numberOfLines={1} style={styles.name}>
          {name}
        </Typography>
        <IconButton
          icon="download"
          label="Share or save"
          loading={share.busy}
          disabled={!address}
          onPress={share.submit}
        />
      </View>
      <View style={styles.body}>
        {address && !hasFailed ? (
          <>
            <WebView
              source={previewSourceOf(address)}
              label={name ?? 'Document'}
              onLoadEnd={() => setLoading(false)}
              onError={() => setFailed(true)}
            />
            {isLoading && (
              <ActivityIndicator
                aria-label="Loading"
                size="large"
                color={P.red}
                style={[StyleSheet.absoluteFill, styles.spinner]}
              />
            )}
          </>
        ) : (
          <EmptyState
            icon="file"
            title="Preview not available"
            subtitle={address && 'Use the download button to open or save the file.'}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The spinner is stretched over the whole web view, so it lets touches through to the document
 * beneath.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.bg },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  name: { flex: 1 },
  body: { flex: 1, justifyContent: 'center' },
  spinner: { pointerEvents: 'none' },
});
