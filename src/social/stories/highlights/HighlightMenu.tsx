/*
 * Shows the action sheet of a highlight, with rows to edit it, to take out the current story and,
 * set apart as dangerous, to delete it. The rows hand the caller's action to closeThen instead of
 * running it themselves, and onGone goes to the hook that supplies the sheet's own props.
 */
import { usePack } from '@/i18n/usePack';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';

import { highlightStrings } from './highlightStrings';

interface Props {
  onGone: () => void;
  onEdit: () => void;
  /** Absent while there is no story to remove. */
  onRemove?: () => void;
  onDelete: () => void;
}

/**
 * Without onRemove no row follows the edit row, so `last` moves to it.
 */
export function HighlightMenu({ onGone, onEdit, onRemove, onDelete }: Props) {
  const strings = usePack(highlightStrings);
  const { props, closeThen } = useMountedSheet(onGone);
  return (
    <BrandActionSheet
      {...props}
      cancelLabel={strings.hlCancel}
      danger={
        <BrandSheetRow
          icon="trash-2"
          label={strings.hlDelete}
          danger
          last
          onPress={() => closeThen(onDelete)}
        />
      }
    >
      <BrandSheetRow
        icon="edit-2"
        label={strings.hlEdit}
        last={!onRemove}
        onPress={() => closeThen(onEdit)}
      />
      {onRemove && (
        <BrandSheetRow
          icon="minus-circle"
          label={strings.hlRemoveStory}
          last
          onPress={() => closeThen(onRemove)}
        />
      )}
    </BrandActionSheet>
  );
}
