/*
 * Edits the address and button label of a link sticker, or of a donation sticker, which has a
 * title as well. Values stay untrimmed while typed and are trimmed only when handed over. `busy`
 * travels with the other sheet props to `FormSheet`, while `error` is drawn here under the fields.
 */
import { usePack } from '@/i18n/usePack';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { Typography } from '@/ui/text/Typography';

import type { ComposerProps } from './ComposerProps';
import { Field } from './Field';
import { FormSheet } from './FormSheet';
import { useFormAtOpening } from './useFormAtOpening';

export interface LinkForm {
  url: string;
  label: string;
  /** Empty for a plain link. */
  title: string;
}

/**
 * Editing may start from some of the fields, but `onDone` receives all three.
 */
interface Props extends ComposerProps<Partial<LinkForm>, LinkForm> {
  kind: 'link' | 'donation';
  /** The editor is checking the address. */
  busy?: boolean;
  error?: string;
}

export function LinkComposer({ kind, initial, error, onDone, ...sheet }: Props) {
  const strings = usePack(stickerStrings);
  const isDonation = kind === 'donation';
  // `initial` is compared by identity, so a caller must keep the same object while the sheet
  // shows; a new one reloads the form and drops what was typed.
  const [{ url, label, title }, change] = useFormAtOpening(sheet.visible, initial, () => ({
    url: initial?.url ?? '',
    label: initial?.label ?? '',
    title: initial?.title ?? '',
  }));

  // Only a blank address disables Done. A plain link hands over an empty title even if `initial`
  // had one.
  return (
    <FormSheet
      {...sheet}
      title={isDonation ? strings.seDonation : strings.seLink}
      note={isDonation ? strings.seDonationNote : strings.seLinkNote}
      doneDisabled={!url.trim()}
      onDone={() => onDone({ url: url.trim(), label: label.trim(), title: isDonation ? title.trim() : '' })}
    >
      {isDonation && (
        <Field
          placeholder={strings.seDonationTitlePh}
          maxLength={80}
          value={title}
          onChangeText={(text) => change({ title: text })}
        />
      )}
      <Field
        placeholder="https://"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        autoFocus
        maxLength={500}
        value={url}
        onChangeText={(text) => change({ url: text })}
      />
      <Field
        placeholder={isDonation ? strings.seDonateLabelPh : strings.seLinkLabelPh}
        maxLength={40}
        value={label}
        onChangeText={(text) => change({ label: text })}
      />
      {error ? (
        <Typography role="alert" variant="caption" color="danger">
          {error}
        </Typography>
      ) : null}
    </FormSheet>
  );
}
