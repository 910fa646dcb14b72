/*
 * Shows one photo whole, on black, inside the shared media frame, with a button that leads to the
 * filters.
 */
import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { files } from '@/platform/files';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { MediaPage, type MediaPageProps, PageButton } from './MediaPage';

/**
 * `page` passes the count, size and delete action on to the frame untouched; what happens on a
 * press of the button is up to `onEdit`.
 */
export function ImagePreview({ uri, onEdit, ...page }: MediaPageProps & { uri: string; onEdit: () => void }) {
  const { filters } = usePack(editorStrings);
  return (
    <MediaPage {...page}>
      <UIImage source={{ uri: files.toUri(uri) }} contentFit="contain" style={styles.photo} />
      <PageButton side="start" label={filters} onPress={onEdit} />
    </MediaPage>
  );
}

const styles = StyleSheet.create({ photo: { flex: 1, backgroundColor: P.black } });
