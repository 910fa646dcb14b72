/*
 * Shows the gallery while there is no media to edit, and the canvas editor as soon as there is.
 * What the gallery or the phone's pickers bring in goes to story.open, which fills the queue in
 * useCreateStory, and the front of that queue comes back here as media. Loaders lie over either of
 * the two, one while a story is published and one while a picked video is compressed.
 */
import { cleanProfileUrl } from '@/core/format/urls';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useRecentMedia } from '@/media/camera/gallery/useRecentMedia';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { StoryCanvasEditor } from '@/social/stories/editor/StoryCanvasEditor';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { StoryLoader } from '@/social/stories/StoryLoader';
import { useAskOnBack } from '@/ui/inUse/useAskOnBack';
import { useInUse } from '@/ui/inUse/useInUse';
import { StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';

import { StoryGallery } from './StoryGallery';
import { useCreateStory } from './useCreateStory';
import { useStoryPicks } from './useStoryPicks';

export function CreateStoryPage() {
  const strings = usePack(storyEditorStrings);
  const params = useRouteParams(screens.createStory) ?? {};
  const me = useCurrentUser();
  // media.path is also the editor's key, so when the queue moves on to a photo with another path,
  // the editor is mounted afresh and takes no layers over from the last one.
  const { media, publish, ...story } = useCreateStory(params);
  const picks = useStoryPicks(story.open);
  // isFilmed holds only from the end of a capture until its compression ends or fails, so neither
  // this nor the question on back outlives that time.
  useInUse(picks.isFilmed && 'recording');
  useAskOnBack('recording', () => picks.isFilmed);
  // A draft puts its own media in the queue at the first render, so the gallery isn't needed.
  const library = useRecentMedia(!params.draft);
  // With || an empty avatarUrl falls through to the file key too, which ?? would not do.
  const avatarUrl = cleanProfileUrl(me?.avatarUrl || me?.avatarFileKey);

  return (
    <Form sending={[publish, story.saveDraft]} title={strings.storyShare}>
      <View style={styles.page}>
        {media ? (
          <StoryCanvasEditor
            key={media.path}
            media={media}
            addYoursSeed={params.addYours}
            draft={params.draft?.data}
            publishing={publish.busy}
            onPublish={publish.submit}
            onSaveDraft={story.saveDraft.submit}
            onCancel={story.cancel}
            onLeft={(data, isStillHere) => story.keepWork(media, data, isStillHere)}
          />
        ) : (
          <StoryGallery
            library={library}
            picks={picks}
            sound={story.sound}
            joinsChain={Boolean(params.addYours?.prompt)}
            onSound={story.chooseSound}
            onPicked={(picked) => story.open([picked])}
          />
        )}
        {publish.busy && (
          <StoryLoader
            avatarUrl={avatarUrl}
            label={strings.storyPublishing}
            sub={strings.storyPublishingSub}
          />
        )}
        {picks.progress !== undefined && (
          <StoryLoader
            avatarUrl={avatarUrl}
            label={strings.storyPreparing}
            sub={`${Math.round(picks.progress * 100)}%`}
            progress={picks.progress}
          />
        )}
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
