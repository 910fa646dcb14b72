/*
 * Shows a bought carrier label: the carrier line, the tracking number when there is one, and a
 * button that opens the PDF. Pressing the button downloads the order's file and hands it to the
 * platform's share function. A failure is not shown here but passed up through onFault, so the
 * parent decides where the notice appears.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { carrierText } from '@/market/delivery/carrierText';
import { ShippoApi } from '@/market/delivery/ShippoApi';
import type { ShippoLabelView } from '@/market/delivery/shippoRecords';
import { shippoStrings } from '@/market/delivery/shippoStrings';
import { share } from '@/platform/share';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import type { LabelFault } from './useLabelFaults';

interface Props {
  orderId: string;
  label: NonNullable<ShippoLabelView['label']>;
  onFault: (fault: LabelFault | undefined) => void;
}

export function BoughtLabel({ orderId, label, onFault }: Props) {
  const strings = usePack(shippoStrings);
  const { submit, busy } = useSubmit(
    async () => {
      // Clears the fault of an earlier try first, because the parent holds it until told
      // otherwise. Without this, a retry that works would leave the old error on screen.
      onFault(undefined);
      await share.file({ uri: await ShippoApi.downloadLabel(orderId), mimeType: 'application/pdf' });
    },
    () => onFault({ title: strings.slPdfError }),
  );
  return (
    <FramedCard style={styles.card}>
      <Text style={brand.eyebrow}>{strings.slReady}</Text>
      <Text style={brand.body}>{carrierText(strings.trCarrier, label)}</Text>
      {label.trackingNumber ? (
        <Text selectable style={brand.body}>
          {fill(strings.slTracking, { code: label.trackingNumber })}
        </Text>
      ) : null}
      <Text style={brand.body}>{fill(strings.slHowTo, { carrier: label.carrier })}</Text>
      <BrandButton icon="file-text" title={strings.slOpenPdf} loading={busy} onPress={submit} />
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
