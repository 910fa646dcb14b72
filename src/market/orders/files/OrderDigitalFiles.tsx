/*
 * Shows the files that come with one order and lets the buyer download them one at a time. The
 * list is loaded under a key for that order. Each row passes its product id to one shared submit,
 * which asks for a link and hands it to the browser. An answer that the order is unpaid reaches
 * the screen either from the load or from a failed download, and both end up as the same code in
 * the loaded data.
 */
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { digitalErrorText } from '@/market/product/digital/digitalErrorText';
import { DigitalFiles } from '@/market/product/digital/DigitalFiles';
import { digitalStrings } from '@/market/product/digital/digitalStrings';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { toast } from '@/ui/toast';

import { OrderFileRow } from './OrderFileRow';
import { forgetOrderFiles, loadOrderFiles, NOT_FOUND, NOT_PAID } from './orderFiles';
import { orderFilesStrings } from './orderFilesStrings';

interface Props {
  order: MarketOrder;
  /** How many digital products the order has. With any, a missing file is worth a word. */
  digitalCount: number;
}

/** The files that an order gives its buyer. Most orders have none, and show nothing. */
export function OrderDigitalFiles({ order, digitalCount }: Props) {
  const { id: orderId } = order;
  const strings = usePack(digitalStrings);
  const { dfOrderTitle } = usePack(orderFilesStrings);
  const { data, update, reload } = useLoad(['order-files', orderId], () =>
    loadOrderFiles(orderId, digitalCount),
  );
  // The orders have been loaded again. Files that could not be read, or were not paid yet, may be there now.
  useOnChange(order, reload);
  // Remembers which row was pressed. It is not cleared afterwards, so it counts only together with
  // busy.
  const [downloadingId, setDownloadingId] = useState<string>();

  const { submit: download, busy } = useSubmit(
    async (productId: string) => {
      setDownloadingId(productId);
      const { url } = await DigitalFiles.downloadLink(orderId, productId);
      // A link that nothing opens is turned into an error, so that it ends in the same toast as a
      // failed request.
      if (!(await openWebUrl(url))) throw new Error('nothing opens the link');
    },
    (error) => {
      // An order that was listed as paid can turn out unpaid at download. Its remembered result is
      // dropped so that the next load asks the server, while the rows on screen stay and are
      // disabled by the new code.
      if (readFailure(error).code === NOT_PAID) {
        forgetOrderFiles(orderId);
        update((now) => ({ ...now, code: NOT_PAID }));
      }
      toast.show(digitalErrorText(error, strings, 'dfDownloadErr'), toast.LONG);
    },
  );

  if (!data) return null;
  const { files, code = '' } = data;
  const isUnpaid = code === NOT_PAID;
  // An empty list is explained only where files were due. With digitalCount 0 a not-found code
  // shows nothing, with 2 it shows the notice, and an empty list without a code shows nothing
  // either way.
  if (files.length === 0 && !(digitalCount > 0 && [NOT_PAID, NOT_FOUND].includes(code))) return null;

  return (
    <View style={[brand.section, styles.panel]}>
      <Text style={cs.mono}>{dfOrderTitle}</Text>
      {isUnpaid && <Text style={cs.mute}>{strings.dfNotPaid}</Text>}
      {!isUnpaid && files.length === 0 && <Text style={cs.mute}>{strings.dfNotFound}</Text>}
      {files.map((file) => (
        <OrderFileRow
          key={file.productId}
          file={file}
          loading={busy && file.productId === downloadingId}
          disabled={busy || isUnpaid}
          onDownload={() => download(file.productId)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: 8 } });
