/*
 * Shows a digital product's file to its seller, with its upload progress, and offers to pick,
 * replace or remove it. The state and the work belong to the parent, which hands in what
 * `useDigitalProduct` or the like provides and gets the presses back through `onPick` and
 * `onRemove`.
 */
import { compact } from 'es-toolkit';

import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { digitalStrings } from '@/market/product/digital/digitalStrings';
import { fileKindLabel, fileSizeLabel } from '@/market/product/digital/fileLabels';
import { DIGITAL_MAX_MB } from '@/market/product/digital/pickDigitalFile';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { P } from '@/ui/theme/P';

import { sellerFileStrings } from './sellerFileStrings';

interface Props {
  file?: { fileName: string; mimeType: string; size: number | null };
  /** It waits for the product to be saved. */
  pending: boolean;
  /** From 0 to 1 during an upload. */
  progress?: number;
  /**
   * Other work than the upload itself. In `useDigitalProduct` it covers loading the stored file,
   * picking and removing.
   */
  busy: boolean;
  /**
   * An empty text counts as no error.
   */
  error?: string;
  /**
   * Serves both the first upload and a replacement; only the button's title differs.
   */
  onPick: () => void;
  onRemove: () => void;
}

/**
 * The note about a missing file is held back while `busy`, since a stored file may still be
 * loading. The progress bar sits inside the file's box, so it needs `file` to be set during an
 * upload.
 */
export function DigitalFileSellerSection({ file, pending, progress, busy, error, onPick, onRemove }: Props) {
  const s = usePack(sellerFileStrings);
  const { dfNoFileInline } = usePack(digitalStrings);
  const lang = useLanguage();
  // Compared with undefined because 0 is a running upload that has just begun. A progress of 0.456
  // reads as 46 in the text.
  const isUploading = progress !== undefined;
  // Both are needed: the upload that follows the creation of a product sets `progress` without the
  // hook's `busy`, and a second pick or a removal must not start meanwhile.
  const isLocked = isUploading || busy;

  return (
    <View style={styles.section}>
      <Text role="heading" style={sb.title}>
        {s.dfSectionTitle}
      </Text>
      <Text style={sb.meta}>{fill(s.dfSectionHint, { mb: DIGITAL_MAX_MB })}</Text>
      {file && (
        <View style={styles.file}>
          <Icon name="file-text" size={24} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={sb.title}>
              {file.fileName}
            </Text>
            <Text style={sb.meta}>
              {compact([fileKindLabel(file.mimeType, file.fileName), fileSizeLabel(file.size, lang)]).join(
                ' · ',
              )}
            </Text>
            {pending && !isUploading && <Text style={sb.meta}>{s.dfPendingNote}</Text>}
            {isUploading && (
              <>
                <ProgressBar progress={progress} label={file.fileName} />
                <Text style={sb.meta}>{fill(s.dfUploading, { p: Math.round(progress * 100) })}</Text>
              </>
            )}
          </View>
          {busy && !isUploading && <ActivityIndicator aria-hidden />}
        </View>
      )}
      <View style={styles.buttons}>
        <BrandButton
          small
          icon="upload"
          title={file ? s.dfReplace : s.dfUpload}
          disabled={isLocked}
          onPress={onPick}
        />
        {file && (
          <BrandButton
            small
            variant="secondary"
            icon="trash-2"
            title={s.dfRemove}
            disabled={isLocked}
            onPress={onRemove}
          />
        )}
      </View>
      {!file && !busy && <Text style={styles.alert}>{dfNoFileInline}</Text>}
      {error ? (
        <Text role="alert" style={styles.alert}>
          {error}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: P.surfaceAlt,
  },
  texts: { flex: 1, gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  alert: { fontSize: 13, color: P.redText },
});
