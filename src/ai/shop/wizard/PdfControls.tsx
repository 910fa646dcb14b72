/*
 * Lets the seller pick or change the PDF for the interview and shows its name, pages and size. The
 * file and the upload belong to `talk`; these controls only call choosePdf and next.
 */
import { ui } from '@/ai/kit/ui';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, Text, View } from '@/ui/primitives';

import type { InterviewState } from './useInterview';

interface Props {
  talk: InterviewState;
  /** Product photos are taken out of the file. */
  hasPhotos: boolean;
}

export function PdfControls({ talk, hasPhotos }: Props) {
  const common = useStrings();
  const strings = usePack(zibboAiStrings);
  // Going on needs a file and no running upload, so a replacement has to finish first.
  const { pdf, uploading, choosePdf, next } = talk;
  const title = `📄 ${pdf ? strings.pdfChange : strings.pdfPick}`;
  // Pages and size may be unknown and then show as "?". The arrow around choosePdf keeps the press
  // event out of its arguments.
  return (
    <View style={styles.controls}>
      <BrandButton
        variant="secondary"
        title={uploading ? strings.uploading : title}
        loading={uploading}
        onPress={() => choosePdf()}
      />
      {pdf && (
        <Text style={ui.counterText}>
          {fill(strings.pdfInfo, { name: pdf.name, pages: pdf.pages ?? '?', mb: pdf.sizeMb ?? '?' })}
        </Text>
      )}
      {!hasPhotos && <Text style={ui.small}>{strings.pdfNoPhotos}</Text>}
      <BrandButton
        small
        title={common.next}
        disabled={!pdf || uploading}
        onPress={next}
        style={styles.next}
      />
    </View>
  );
}

const styles = StyleSheet.create({ controls: { gap: 12 }, next: { alignSelf: 'flex-end' } });
