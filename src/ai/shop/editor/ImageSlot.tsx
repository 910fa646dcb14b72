/*
 * Shows one of the store's two pictures and lets the seller have it drawn from a prompt or upload
 * another. The picture comes in as a prop, while the drawing and uploading go through the shared
 * DraftEditor, whose busy value tells which picture is being worked on. A finished picture
 * therefore comes back through the parent's props and is not kept here. PictureBadge is exported
 * because the product cards mark their pictures in the same way.
 */
import { useState } from 'react';

import { ui } from '@/ai/kit/ui';
import type { AiPicture } from '@/ai/shop/client/AiStoreDraft';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { BrandField } from '@/ui/inputs/BrandField';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { DraftEditor } from './createDraftEditor';

/**
 * The kind does three jobs: it picks the label and the frame's shape, it is the argument of
 * drawArt and uploadArt, and it is compared with the editor's busy value.
 */
interface Props {
  kind: 'logo' | 'cover';
  /**
   * Null shows the sparkle glyph and turns the first button's title from "regenerate" into
   * "generate".
   */
  picture: AiPicture | null;
  editor: DraftEditor;
}

/** The store's logo or cover, and the two ways to another one. */
export function ImageSlot({ kind, picture, editor }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  // The editor has one busy value for the logo, the cover and the product pictures. Both buttons
  // are disabled while it is set at all, so work on the cover also blocks the logo's buttons.
  const { busy } = useStore(editor.state);
  // The prompt lives only in this component. It stays in the field after a drawing, ready to be
  // changed for the next try, and is lost when the slot unmounts.
  const [prompt, setPrompt] = useState('');
  const label = strings[`rd_${kind}`];
  // Only the slot being worked on shows the spinner, which also hides its old picture and badge.
  // An upload that sets busy to this kind looks the same.
  const isDrawing = busy === kind;

  return (
    <View style={ui.section}>
      <Text style={ui.eyebrow}>{label}</Text>
      <View style={[styles.frame, kind === 'logo' ? styles.logo : styles.cover]}>
        {isDrawing ? (
          <ActivityIndicator color={P.accent} aria-label={label} />
        ) : picture ? (
          <UIImage
            label={label}
            standIn="picture"
            source={{ uri: picture.url }}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Text style={styles.glyph}>✨</Text>
        )}
        {picture?.aiGenerated && !isDrawing && <PictureBadge label={strings.aiLabel} />}
      </View>
      {kind === 'cover' && <Text style={ui.small}>{strings.coverNotInStore}</Text>}
      <BrandField
        accessibilityLabel={`${label}: ${strings.promptOpt}`}
        placeholder={strings.promptOpt}
        maxLength={300}
        value={prompt}
        onChangeText={setPrompt}
        containerStyle={styles.field}
      />
      <View style={ui.row}>
        <BrandButton
          small
          title={`✨ ${picture ? strings.regenerate : strings.generateImg}`}
          accessibilityLabel={`${label}: ${picture ? strings.regenerate : strings.generateImg}`}
          disabled={busy !== undefined}
          onPress={() => void editor.drawArt(kind, prompt)}
        />
        <BrandButton
          small
          variant="secondary"
          title={strings.uploadOwn}
          accessibilityLabel={`${label}: ${strings.uploadOwn}`}
          disabled={busy !== undefined}
          onPress={() => void editor.uploadArt(kind)}
        />
      </View>
    </View>
  );
}

/** Stands in a picture's corner. */
export const PictureBadge = ({ label }: { label: string }) => (
  <View style={[ui.badgeDark, styles.badge]}>
    <Text style={[ui.badgeText, { color: P.white }]}>{label}</Text>
  </View>
);

/**
 * The frame clips its content because the picture fills it absolutely and would otherwise cover
 * the rounded corners. The cover takes its height from its width: 350 wide gives about 153 high.
 */
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 2,
    borderColor: P.edge,
    backgroundColor: P.surfaceAlt,
    overflow: 'hidden',
  },
  logo: { width: 120, height: 120 },
  cover: { width: '100%', aspectRatio: 16 / 7 },
  glyph: { fontSize: 30, lineHeight: 42 },
  badge: { position: 'absolute', bottom: 6, start: 6 },
  field: { marginTop: 0 },
});
