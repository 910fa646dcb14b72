/*
 * Shows a photo or a video on a stage with its edit drawn over it, and below that one tool's panel
 * and the row of tools. The item comes from a list in the store or straight from the route's
 * params, and `useMediaEditor` holds the edit. Panels, text editor, cropper and music picker all
 * change the edit through that hook, which then draws it anew. Kept here is only what the screen
 * itself needs: the open panel, the brush, the text being written and the room the stage has. Done
 * and the close button go through the hook too.
 */
import { type ReactNode, useState } from 'react';

import { useFeature } from '@/config/appConfigStore';
import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CropModal } from '@/media/editor/crop/CropModal';
import { editorStrings } from '@/media/editor/editorStrings';
import type { FilterParams } from '@/media/editor/looks/FilterParams';
import type { Brush } from '@/media/editor/overlays/DrawLayer';
import { INK_COLORS, type OverlayItem, newOverlayItem } from '@/media/editor/overlays/OverlayItem';
import { Stage } from '@/media/editor/Stage';
import { MusicPicker } from '@/media/music/picker/MusicPicker';
import type { ParamsOf } from '@/navigation/RouteParams';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { Size } from '@/platform/compression';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ToolButton } from '@/ui/buttons/ToolButton';
import { ChipRow } from '@/ui/list/ChipRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { useDecorativeFonts } from '@/ui/theme/decorativeFonts';

import { AdjustPanel } from './AdjustPanel';
import { cropOverlays } from './cropOverlays';
import { DrawPanel } from './DrawPanel';
import { EditorCanvas } from './EditorCanvas';
import { EmojiPanel } from './EmojiPanel';
import { LooksPanel } from './LooksPanel';
import { type EditableMedia, isVideoMedia } from './MediaEdit';
import { OverlayTextEditor } from './OverlayTextEditor';
import { useMediaEditor } from './useMediaEditor';

const TOOL_ICONS = {
  looks: 'aperture',
  adjust: 'sliders',
  text: 'type',
  emoji: 'smile',
  draw: 'edit-2',
  crop: 'crop',
  music: 'music',
  animate: 'film',
} as const;
/** Fixed, so that the picture keeps its size from tool to tool. */
const PANEL_HEIGHT = 220;

/**
 * A tool's name also picks its label from `editorStrings`, so a new key above needs a string of
 * the same name.
 */
type Tool = keyof typeof TOOL_ICONS;
/**
 * The tools that stay open below the stage. The others open something of their own or leave the
 * screen, and so are never the value of `panel`.
 */
type Panel = Extract<Tool, 'looks' | 'adjust' | 'emoji' | 'draw'>;

/** Gives a photo or a video a look, texts, a drawing and music. */
export function MediaFilterEditor() {
  const params = useRouteParams(screens.mediaFilterEditor);
  const media = useAppSelector((state) =>
    'index' in params ? state.fennikReducer.selctedImages[params.index] : params.media,
  );
  // The hooks of `Editor` need an item from the first render on, as the opening edit is taken from
  // it just once. Without an item, say for an index past the end of the list, the screen stays
  // empty.
  return media ? <Editor media={media} params={params} /> : <DarkScreen />;
}

function Editor({ media, params }: { media: EditableMedia; params: ParamsOf<'MediaFilterEditor'> }) {
  const common = useStrings();
  const strings = usePack(editorStrings);
  const hasFonts = useDecorativeFonts();
  const canAnimate = useFeature('aiVideo');
  const { editor, layerRef } = useMediaEditor(media, params);
  const { edit, pictures, source, change } = editor;
  const [panel, setPanel] = useState<Panel>('looks');
  // The width is a share of the picture's width: 0.015 of a picture shown 400 wide makes a line of
  // 6.
  const [brush, setBrush] = useState<Brush>({ color: INK_COLORS[0], width: 0.015 });
  // Either a new item from the text tool or one that the canvas hands over for rewriting.
  const [writing, setWriting] = useState<OverlayItem>();
  const cropper = useSheet();
  // Reported by the stage. A crop needs it to scale the overlays, so the cropper is not shown
  // before it is known.
  const [room, setRoom] = useState<Size>();
  const musicPicker = useSheet();

  const isVideo = isVideoMedia(media);
  // A photo opened with `withoutMusic`, while `aiVideo` is off, ends up with looks, adjust, text,
  // emoji, draw and crop. A video never gets crop or animate.
  const tools: Tool[] = ['looks', 'adjust'];
  if (!('filtersOnly' in params && params.filtersOnly)) {
    tools.push('text', 'emoji', 'draw');
    if (!('withoutMusic' in params && params.withoutMusic)) tools.push('music');
    if (!isVideo) tools.push('crop');
    if (!isVideo && canAnimate) tools.push('animate');
  }

  function pickTool(tool: Tool) {
    // The new item is not part of the edit yet. `OverlayTextEditor` adds it on finishing, so
    // closing the dialog leaves the edit as it was.
    if (tool === 'text') setWriting(newOverlayItem({ kind: 'text', text: '' }));
    else if (tool === 'crop') cropper.open();
    else if (tool === 'music') musicPicker.open();
    else if (tool === 'animate') void editor.animate();
    else setPanel(tool);
  }

  const settings = { params: edit.params, onChange: (next: FilterParams) => change({ params: next }) };
  // Only the chosen panel is mounted, so state inside a panel is lost on a switch. The brush lives
  // in this component and outlasts it. Undo on an empty list of strokes just gives an empty list
  // again.
  const panels: Record<Panel, ReactNode> = {
    looks: <LooksPanel image={pictures.data?.thumb} {...settings} />,
    adjust: <AdjustPanel {...settings} />,
    emoji: <EmojiPanel onPick={(text) => editor.putItem(newOverlayItem({ kind: 'emoji', text }))} />,
    draw: (
      <DrawPanel
        brush={brush}
        onChange={setBrush}
        onUndo={() => change({ strokes: edit.strokes.slice(0, -1) })}
      />
    ),
  };

  // The stage gets no picture size until both the fonts and the pictures are there. The cropper
  // opens on the current source, so a second crop cuts the first one further. Its replacement and
  // the moved overlays go into one change, because places are shares of the picture and the old
  // ones would not fit the new source.
  return (
    <DarkScreen
      sending={editor.done}
      title={strings.title}
      onClose={editor.close}
      right={
        <BrandButton
          small
          title={common.Done}
          loading={editor.done.busy}
          onPress={() => editor.done.submit()}
        />
      }
    >
      <Stage
        picture={hasFonts ? pictures.data?.size : undefined}
        onRetry={pictures.error ? () => void pictures.reload() : undefined}
        onRoom={setRoom}
      >
        {(size) => (
          <EditorCanvas
            {...size}
            editor={editor}
            layerRef={layerRef}
            brush={panel === 'draw' ? brush : undefined}
            onEditText={setWriting}
          />
        )}
      </Stage>
      <View style={styles.panel}>{panels[panel]}</View>
      <ChipRow>
        {tools.map((tool) => (
          <ToolButton
            key={tool}
            icon={TOOL_ICONS[tool]}
            label={strings[tool]}
            selected={tool === panel || (tool === 'music' && edit.music !== undefined)}
            style={styles.tool}
            onPress={() => pickTool(tool)}
          />
        ))}
      </ChipRow>
      {writing && hasFonts && (
        <OverlayTextEditor item={writing} editor={editor} onClose={() => setWriting(undefined)} />
      )}
      {cropper.visible && source && room && (
        <CropModal
          uri={source}
          onCropped={(replacement, crop) => change({ replacement, ...cropOverlays(edit, crop, room) })}
          onClose={cropper.close}
        />
      )}
      <MusicPicker
        visible={musicPicker.visible}
        isVideo={isVideo}
        mediaDurationSec={media.duration}
        initial={edit.music}
        onSelect={(music) => change({ music: music ?? undefined })}
        onClose={musicPicker.close}
      />
    </DarkScreen>
  );
}

const styles = StyleSheet.create({
  panel: { height: PANEL_HEIGHT, justifyContent: 'flex-end' },
  tool: { minWidth: 44 },
});
