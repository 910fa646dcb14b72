/*
 * Shows the terms or the privacy policy as a web page inside the app, with a loading state laid
 * over it until the page reports that it has loaded.
 */
import { useState } from 'react';

import { env } from '@/env';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { WebView } from '@/platform/webView/WebView';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';
import { palette } from '@/ui/theme/palette';

/**
 * Title and address are kept in pairs, so that the heading cannot name one document while the page
 * shows the other.
 */
const DOCUMENTS = {
  tos: { title: 'Terms of Service', uri: env.termsPageUrl },
  privacy: { title: 'Privacy Policy', uri: env.privacyPageUrl },
};

export function LegalDocument() {
  const { kind } = useRouteParams(screens.legalDocument);
  const { title, uri } = DOCUMENTS[kind ?? 'tos'];
  // Goes to true and never back, so a link followed within the page does not bring the cover up
  // again.
  const [hasLoaded, setLoaded] = useState(false);

  return (
    <BrandScreen eyebrow="Corvanta · Legal" title={title} scroll={false}>
      <WebView source={{ uri }} label={title} domStorage={false} onLoadEnd={() => setLoaded(true)} />
      {!hasLoaded && <LoadingState color={palette.vividRed} style={styles.loading} />}
    </BrandScreen>
  );
}

// The page is white until it has drawn itself.
const styles = StyleSheet.create({ loading: { ...StyleSheet.absoluteFill, backgroundColor: P.bg } });
