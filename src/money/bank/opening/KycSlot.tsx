/*
 * Shows one picture that the identity check needs, with its state and the buttons to add or
 * replace it. What the bank already has comes from kyc, while uploads in progress and local
 * previews come from the check, looked up by kind. A button hands kind and source to check.add,
 * and the slot changes when the check does.
 */
import { type BankKyc, findKycDocument, type KycKind } from '@/money/bank/client/BankKyc';
import { B } from '@/money/bank/kit/B';
import { s } from '@/money/bank/kit/s';
import { type BankKey, useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, Image, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import type { IdentitySource } from './pickIdentityFile';
import type { IdentityCheck } from './useIdentityCheck';

const TITLES: Record<KycKind, BankKey> = {
  front: 'bqKycFront',
  back: 'bqKycBack',
  selfie: 'bqKycSelfie',
};

interface Props {
  kind: KycKind;
  /**
   * Passed beside the check because the parent has already ruled out that it is missing.
   */
  kyc: BankKyc;
  check: IdentityCheck;
}

/** One side of the document, or the selfie. */
export function KycSlot({ kind, kyc, check }: Props) {
  const t = useT();
  // Looked up for the current document type too, so changing the type can change whether this slot
  // counts as received.
  const received = findKycDocument(kyc, kind, check.docType);
  // A kind without an entry has no upload running.
  const isUploading = check.uploading[kind] ?? false;
  const title = t(TITLES[kind]);

  // Builds one button for a source. The spoken label starts with the title of the slot, because
  // every slot has buttons with the same visible texts. During an upload the buttons of this slot
  // are disabled, so a second file can't be added over the first; other slots stay usable.
  const action = (source: IdentitySource, icon: IconName, label: string) => (
    <Touchable
      accessibilityLabel={`${title}, ${label}`}
      disabled={isUploading}
      hitSlop={4}
      onPress={() => check.add(kind, source)}
      style={[styles.action, isUploading && styles.inert]}
    >
      <Icon name={icon} size={14} color={B.ink} />
      <Text style={styles.actionText}>{label}</Text>
    </Touchable>
  );

  // A received picture can still be replaced, so the buttons remain and only the wording for the
  // library changes. The selfie has no PDF button and gets a hint instead.
  return (
    <View role="group" aria-label={title} style={[styles.slot, received && styles.received]}>
      <Thumbnail kind={kind} isUploading={isUploading} preview={check.previews[kind]} mime={received?.mime} />
      <View style={s.grow}>
        <Text style={s.body}>{title}</Text>
        {received && (
          <View style={styles.done}>
            <Icon name="check" size={14} color={B.green} />
            <Text style={[s.small, styles.doneText]}>{t('bqKycUploaded')}</Text>
          </View>
        )}
        {kind === 'selfie' && <Text style={s.hint}>{t('bqKycSelfieHint')}</Text>}
        <View style={styles.actions}>
          {action('camera', 'camera', t('bqKycTake'))}
          {action('library', 'image', t(received ? 'bqKycReplace' : 'bqKycChoose'))}
          {kind !== 'selfie' && action('pdf', 'file-text', 'PDF')}
        </View>
      </View>
    </View>
  );
}

/**
 * Two sources feed the picture: the preview is an image that can be shown, the mime only tells
 * what the bank holds.
 */
interface ThumbnailProps {
  kind: KycKind;
  isUploading: boolean;
  preview: string | undefined;
  /** Of the file that the bank has; missing while it has none. */
  mime: string | undefined;
}

/**
 * Shows one of three things: a spinner while uploading, otherwise the preview, otherwise an icon.
 * An upload thus hides the preview of the file before it.
 */
function Thumbnail({ kind, isUploading, preview, mime }: ThumbnailProps) {
  const missing: IconName = kind === 'selfie' ? 'user' : 'image';
  const there: IconName = mime === 'application/pdf' ? 'file-text' : 'check';
  // An undefined mime means nothing has been received: a selfie gets "user", a document side
  // "image", both muted. With "application/pdf" the icon is "file-text" and with "image/jpeg" it
  // is "check", both green.
  const icon = mime === undefined ? missing : there;
  return (
    <View style={styles.thumbnail}>
      {isUploading && <ActivityIndicator color={B.mute} />}
      {!isUploading && preview && <Image source={{ uri: preview }} style={styles.picture} />}
      {!isUploading && !preview && (
        <Icon name={icon} size={24} color={mime === undefined ? B.mute : B.green} />
      )}
    </View>
  );
}

/**
 * The picture repeats the 64 by 64 of the thumbnail, whose hidden overflow clips it to the rounded
 * corners; change the two sizes together.
 */
const styles = StyleSheet.create({
  slot: {
    flexDirection: 'row',
    gap: 12,
    marginTop: 10,
    padding: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: B.line,
    backgroundColor: B.surface,
  },
  received: { borderColor: B.green },
  thumbnail: {
    width: 64,
    height: 64,
    borderRadius: 10,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: B.soft,
  },
  picture: { width: 64, height: 64 },
  done: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  doneText: { color: B.green },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: B.bg,
  },
  actionText: { fontFamily: fonts.PoppinsMedium, fontSize: 12, color: B.ink },
  inert: { opacity: 0.45 },
});
