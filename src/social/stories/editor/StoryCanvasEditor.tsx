/*
 * Holds the whole editing session of one story. All content sits in one work value that the
 * canvas, tools, panels and sheets read and change through the same edit functions, while modes
 * such as drawing or a locked photo are plain local state. Sharing hands the work to the output
 * hook, which builds the payload for the host. Leaving by any road, be it closing, unmounting or
 * the app going to the background, offers unsaved work to the host first.
 */
import { useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { useStrings } from '@/i18n/useStrings';
import { useOnChange } from '@/lib/useOnChange';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { Stage } from '@/media/editor/Stage';
import { useBackButton } from '@/navigation/useBackButton';
import { useAppState } from '@/platform/appState';
import type { VideoInfo } from '@/platform/video/VideoPlayerProps';
import type { StoryDraftData } from '@/social/stories/drafts/StoryDraft';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { restyle } from '@/social/stories/layers/styleCycle';
import type { AddYoursChain } from '@/social/stories/stickers/overlay/stickerTargets';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { askToDropTexts } from '@/ui/inUse/askToLeave';
import { useInUse } from '@/ui/inUse/useInUse';
import { StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { Form } from '@/ui/screen/Form';

import { StoryCanvas } from './canvas/StoryCanvas';
import { confirmLeaving, hasWork, type LeaveHandlers } from './output/confirmLeaving';
import type { StoryPublishPayload } from './output/StoryPublishPayload';
import { useStoryOutput } from './output/useStoryOutput';
import { BrushPanel, FIRST_BRUSH } from './panels/BrushPanel';
import { SharePanel } from './panels/SharePanel';
import { ToolColumn } from './panels/ToolColumn';
import { ZoomRow } from './panels/ZoomRow';
import { EditorSheets } from './sheets/EditorSheets';
import { composerOf, useEditorSheets } from './sheets/useEditorSheets';
import { collectDraftData, isVideoWork, startWork } from './StoryWork';
import { useCanvasAspect } from './useCanvasAspect';
import { useStoryWork } from './useStoryWork';

interface Props extends LeaveHandlers {
  /** Only read at the start: the host makes a new editor for new media. */
  media: PickedMedia;
  /**
   * Counts only when the draft brings no layers of its own.
   */
  addYoursSeed?: AddYoursChain;
  draft?: StoryDraftData;
  /**
   * The host's own sending, which follows the building done here; either one closes the form.
   */
  publishing: boolean;
  onPublish: (payload: StoryPublishPayload) => void;
  /** The editor, or the app, goes from the screen with new work in it. Answers whether that is kept. */
  onLeft: (data: StoryDraftData, isStillHere: boolean) => Promise<boolean>;
}

export function StoryCanvasEditor({
  media,
  addYoursSeed,
  draft,
  publishing,
  onPublish,
  onLeft,
  ...leaving
}: Props) {
  const strings = useStrings();
  const { work, edit } = useStoryWork(() => startWork(media, draft, addYoursSeed));
  // The work as it was at the start, kept to be compared by identity. This holds only while an
  // edit makes a new object and never changes the work in place.
  const [opened] = useState(work);
  // Never set back: once a share was tried, the work is offered to the host on leaving even if
  // nothing was changed.
  const [wasShared, setShared] = useState(false);
  const sheets = useEditorSheets();
  const [video, setVideo] = useState<VideoInfo>();
  const [isLocked, setLocked] = useState(false);
  const [isDrawing, setDrawing] = useState(false);
  const [brush, setBrush] = useState(FIRST_BRUSH);
  // Follows the slider while it moves, without a render for each step. The work takes the zoom
  // only through the row's onChange.
  const liveZoom = useSharedValue(work.base.zoom);
  // Shared by the canvas and the output hook, so that the hook can reach the view with the
  // decorations.
  const overlay = useRef<ViewInstance>(null);

  const aspect = useCanvasAspect(work.media);
  const output = useStoryOutput(work, aspect, overlay, onPublish);
  const isBusy = output.job.busy || publishing;

  function close() {
    // The first press while drawing only ends the drawing; the next one asks about leaving. While
    // a story is being built or sent, closing does nothing.
    if (isDrawing) setDrawing(false);
    else if (!isBusy) confirmLeaving(work, leaving);
  }
  useBackButton(close);

  const isBehind = useAppState() === 'background';
  // What was to be published is missed also if nothing was added to it.
  const isNew = work !== opened || work.media.isOnlyHere;
  // A draft reopened and left untouched is still the opened object, and its media carries no
  // isOnlyHere, so it is not offered again.
  const isKept = wasShared || (isNew && hasWork(work));
  // Answers true when there is nothing to keep, so callers can read false as work that would be
  // lost. Without an argument, isStillHere tells whether the app is in the background.
  const keep = async (isStillHere = isBehind) => !isKept || onLeft(collectDraftData(work), isStillHere);
  // Asks whether to drop the work only when the host answers that it was not kept. Here the editor
  // is still on screen, hence true.
  useInUse(hasWork(work) && 'form', async () => (await keep(true)) || askToDropTexts());
  useOnUnmount(keep);
  // From there the app may be ended without a word.
  useOnChange(isBehind, () => isBehind && keep());

  function share() {
    // Set before the output starts, so that leaving during the build already counts as leaving a
    // shared story.
    setShared(true);
    output.share();
  }

  // A layer with a composer opens in its sheet for editing; a tap on one without goes to its next
  // style.
  function onTapLayer(layer: StoryLayer) {
    const composer = composerOf(layer);
    if (composer) sheets.open(composer, layer);
    else edit.replaceLayer(restyle(layer));
  }

  // Capture outranks drawing and arranging in the canvas mode. The stage gets the aspect as a
  // width over a height of 1, so 9:16 is 0.5625 by 1. The zoom row is left out for a video.
  return (
    <DarkScreen
      onClose={close}
      right={isDrawing && <MediaChip label={strings.Done} selected onPress={() => setDrawing(false)} />}
    >
      <Form sending={output.job} closed={isBusy}>
        <View style={styles.workspace}>
          <Stage picture={{ width: aspect, height: 1 }}>
            {(size) => (
              <StoryCanvas
                {...size}
                work={work}
                edit={edit}
                brush={brush}
                mode={output.isCapturing ? 'capture' : isDrawing ? 'draw' : 'arrange'}
                isLocked={isLocked}
                liveZoom={liveZoom}
                overlayRef={overlay}
                onTapLayer={onTapLayer}
                onVideoLoad={setVideo}
              />
            )}
          </Stage>
          {!isDrawing && (
            <ToolColumn
              work={work}
              edit={edit}
              onOpen={sheets.open}
              onDraw={() => setDrawing(true)}
              onDownload={output.download}
            />
          )}
        </View>
        {isDrawing ? (
          <BrushPanel brush={brush} onChange={setBrush} />
        ) : (
          <SharePanel
            caption={work.caption}
            isBuilding={output.job.busy}
            disabled={isBusy}
            onChangeCaption={(caption) => edit.set({ caption })}
            onShare={share}
          >
            {!isVideoWork(work) && (
              <ZoomRow
                zoom={work.base.zoom}
                isLocked={isLocked}
                onToggleLock={() => setLocked(!isLocked)}
                onSlide={(zoom) => liveZoom.set(zoom)}
                onChange={(zoom) => edit.set({ base: { ...work.base, zoom } })}
              />
            )}
          </SharePanel>
        )}
        <EditorSheets sheets={sheets} work={work} edit={edit} durationSec={video?.durationSeconds} />
      </Form>
    </DarkScreen>
  );
}

const styles = StyleSheet.create({
  workspace: { flex: 1, flexDirection: 'row', gap: 4, paddingHorizontal: 6 },
});
