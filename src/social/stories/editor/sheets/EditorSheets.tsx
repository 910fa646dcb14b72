/*
 * Mounts the editor's sheets and turns their results into edits of the story. Content for a layer
 * mostly passes through `place`, which decides between replacing and adding. Music, menu changes
 * and a cropped photo go straight to `edit`, as they concern the story as a whole. `sheets` says
 * which sheet is visible and which layer is being edited.
 */
import { pick } from 'es-toolkit';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { PlacePicker } from '@/maps/places/PlacePicker';
import { CropModal } from '@/media/editor/crop/CropModal';
import { MusicPicker } from '@/media/music/picker/MusicPicker';
import { SpotifyPicker } from '@/media/music/spotify/SpotifyPicker';
import { GifPicker } from '@/social/comments/gif/GifPicker';
import { toPhotoMedia } from '@/social/stories/editor/create/storyMedia';
import { CENTRED, isVideoWork, type StoryWork } from '@/social/stories/editor/StoryWork';
import type { WorkEdits } from '@/social/stories/editor/useStoryWork';
import type { LayerContent } from '@/social/stories/layers/StoryLayer';
import { MentionComposer } from '@/social/stories/stickers/composers/MentionComposer';

import { Composers } from './Composers';
import { MoreMenu } from './MoreMenu';
import { MusicChoice } from './MusicChoice';
import { aspectOf, toVenue } from './pickedStickers';
import { StickerChooser } from './StickerChooser';
import type { Sheets } from './useEditorSheets';

interface Props {
  sheets: Sheets;
  work: StoryWork;
  edit: WorkEdits;
  /** Of a video, once it has loaded. */
  durationSec?: number;
}

/** Every sheet of the editor, and what its result does to the story. */
export function EditorSheets({ sheets, work, edit, durationSec }: Props) {
  const me = useCurrentUser();
  const { propsOf, editing } = sheets;

  function place(content: LayerContent) {
    // The old layer comes first, so its id and place survive while the new fields win. A field
    // that is present but undefined wins too: clearing a link's label removes the old one.
    if (editing?.kind === content.kind) edit.replaceLayer({ ...editing, ...content });
    else edit.addLayer(content);
    // Comes last and for both cases, since the composers do not close themselves after an answer.
    sheets.close();
  }

  // The chooser adds its layers directly and so bypasses `place`, including its closing. Removal
  // of music is offered only while there is some. The crop window is mounted just while visible,
  // so it starts afresh with the current file. Its result also resets the base to `CENTRED`,
  // because the old position and zoom belonged to the uncropped picture.
  return (
    <>
      <StickerChooser sheets={sheets} onAdd={edit.addLayer} />
      <Composers sheets={sheets} onDone={place} />
      <MentionComposer
        {...propsOf('mention')}
        meId={me?.id}
        onPick={({ id, username }) => place({ kind: 'mention', userId: id, username, style: 'yellow' })}
      />
      <PlacePicker
        {...propsOf('place')}
        mode="post"
        onPick={(picked) => place({ kind: 'location', venue: toVenue(picked), style: 'white' })}
      />
      <GifPicker
        {...propsOf('gif')}
        stickers
        onPick={(gif) => place({ kind: 'photo', uri: gif.url, aspect: aspectOf(gif), frame: 'none' })}
      />
      <SpotifyPicker
        {...propsOf('spotify')}
        onPick={(track) =>
          place({
            kind: 'spotify',
            track: pick(track, ['id', 'name', 'artists', 'image', 'url']),
            style: 'card',
          })
        }
      />
      <MusicChoice
        {...propsOf('musicChoice')}
        onOpen={sheets.open}
        onRemove={work.music ? () => edit.setMusic(null) : undefined}
      />
      <MusicPicker
        {...propsOf('music')}
        isVideo={isVideoWork(work)}
        mediaDurationSec={durationSec}
        initial={work.music}
        onSelect={edit.setMusic}
      />
      <MoreMenu {...propsOf('more')} work={work} onChange={edit.set} />
      {propsOf('crop').visible && (
        <CropModal
          uri={work.media.path}
          onCropped={(cropped) => edit.set({ media: toPhotoMedia(cropped), base: CENTRED })}
          onClose={sheets.close}
        />
      )}
    </>
  );
}
