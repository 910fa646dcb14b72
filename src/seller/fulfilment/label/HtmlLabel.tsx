/*
 * Loads an order's label as an HTML page, shows it in a web view and lets the seller share it as a
 * file. When there is no page to show, the failure decides the state: a missing origin offers a
 * way to set it, a missing delivery address is explained, and the rest gets an error with a retry.
 */
import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { readText } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { labelUri } from '@/market/delivery/ShippoApi';
import { files } from '@/platform/files';
import { share } from '@/platform/share';
import { WebView } from '@/platform/webView/WebView';
import { ShippingApi } from '@/seller/shipping/ShippingApi';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ScreenFooter } from '@/ui/screen/ScreenFooter';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { htmlLabelStrings } from './htmlLabelStrings';

interface Props {
  orderId: string;
  onAddOrigin: () => void;
}

/** The marketplace's own label, to print. */
export function HtmlLabel({ orderId, onAddOrigin }: Props) {
  const strings = usePack(htmlLabelStrings);
  const page = useLoad(['label-page', orderId], (signal) => ShippingApi.labelHtml(orderId, signal));
  const html = page.data;
  const printing = useSubmit(async () => {
    const uri = labelUri(orderId, 'html');
    // The file must be written before it is shared, since share receives just its uri. The button
    // is rendered only when html is non-empty, so the fallback serves the type.
    await files.write(uri, html ?? '');
    await share.file({ uri, mimeType: 'text/html' });
  });

  // An empty page counts as no page: a successful answer with an empty body falls through to the
  // error state below.
  if (html)
    return (
      <>
        <WebView source={{ html }} label={strings.title} />
        <ScreenFooter>
          <BrandButton
            icon="printer"
            title={strings.print}
            loading={printing.busy}
            onPress={printing.submit}
          />
        </ScreenFooter>
      </>
    );
  if (page.status === 'loading') return <LoadingState />;

  const { message, body } = readFailure(page.error);
  // Joins message and code so that one search finds the marker in either. A body code of
  // ORIGIN_ADDRESS_MISSING matches even if the message is plain prose.
  const reason = `${message} ${readText(body.code) ?? ''}`;
  if (reason.includes('ORIGIN_ADDRESS_MISSING'))
    return (
      <EmptyState
        icon="map-pin"
        title={strings.noOrigin}
        subtitle={strings.noOriginHint}
        action={{ label: strings.setOrigin, onPress: onAddOrigin }}
      />
    );
  if (reason.includes('DELIVERY_ADDRESS_MISSING'))
    return <EmptyState icon="map-pin" title={strings.noAddress} subtitle={strings.noAddressHint} />;
  return <ErrorState title={strings.failed} message={message} onRetry={page.reload} />;
}
