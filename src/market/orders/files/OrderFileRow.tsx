/*
 * Draws one file of an order: its name, its kind and size, and a button to fetch it. It holds no
 * state of its own; the parent says whether this row is loading or blocked, and a press goes back
 * through onDownload.
 */
import { dotted } from '@/core/format/dotted';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import type { OrderFile } from '@/market/product/digital/DigitalFileMeta';
import { fileKindLabel, fileSizeLabel } from '@/market/product/digital/fileLabels';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { orderFilesStrings } from './orderFilesStrings';

interface Props {
  file: OrderFile;
  loading: boolean;
  /**
   * True for all rows while one downloads, including the loading one. That row gets disabled &&
   * !loading, which is false, so its button shows progress and not the disabled look, while its
   * neighbours are blocked.
   */
  disabled: boolean;
  onDownload: () => void;
}

export function OrderFileRow({ file, loading, disabled, onDownload }: Props) {
  const { dfDownload } = usePack(orderFilesStrings);
  const language = useLanguage();
  const { fileName, productName, mimeType, size } = file;
  return (
    <View style={styles.row}>
      <Icon name="file-text" size={20} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={cs.body}>
          {fileName || productName}
        </Text>
        <Text style={cs.mono}>
          {dotted(fileKindLabel(mimeType, fileName), fileSizeLabel(size, language))}
        </Text>
      </View>
      <BrandButton
        small
        variant="secondary"
        icon="download"
        title={dfDownload}
        loading={loading}
        disabled={disabled && !loading}
        onPress={onDownload}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
});
