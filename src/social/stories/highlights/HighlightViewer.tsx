/*
 * Plays the stories of a highlight one after another in a modal, with a menu for its owner.
 * usePlayback decides which story is shown and carries the progress that StoryTop gets; Media
 * reports back to it, and taps or the end of a video step it on. A step past the last story closes
 * the viewer. Playback is paused while the menu is open or a removal or deletion is running.
 */
import { useRef, useState } from 'react';
import { Easing, withTiming } from 'react-native-reanimated';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { DEFAULT_PROGRESS_INTERVAL_MS } from '@/platform/video/VideoPlayerProps';
import { StoryPicture, VideoComponent } from '@/social/stories/playback/StoryMedia';
import { StoryTop } from '@/social/stories/playback/StoryTop';
import { TapZones } from '@/social/stories/playback/TapZones';
import { usePlayback, type Playback } from '@/social/stories/playback/usePlayback';
import { isVideoStory, type StoryItem } from '@/social/stories/StoryItem';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { Highlight } from './Highlight';
import { announceChange, confirmDeletion, showHighlightError } from './highlightChanges';
import { HighlightMenu } from './HighlightMenu';
import { removeStoryFromHighlight } from './highlightsApi';
import { highlightStrings } from './highlightStrings';

const PICTURE_MS = 5000;

interface Props {
  highlight: Highlight;
  isOwn: boolean;
  onClose: () => void;
  onEdit: () => void;
}

export function HighlightViewer({ highlight, isOwn, onClose, onEdit }: Props) {
  const common = useStrings();
  const strings = usePack(highlightStrings);
  const [isInMenu, setIsInMenu] = useState(false);

  const ending = { onError: showHighlightError, onDone: onClose };

  // A failed call rejects before announceChange, so the lists are told and the toast is shown only
  // once the story is out.
  const removal = useSubmit(async (storyId: string) => {
    await removeStoryFromHighlight(highlight.id, storyId);
    announceChange('hlRemoved', highlight.title);
  }, ending);
  // The question is part of the submitted work, so deletion.busy also keeps the playback paused
  // while the member is still deciding.
  const deletion = useSubmit(() => confirmDeletion(highlight), ending);

  const playback = usePlayback({
    stories: highlight.stories,
    pictureMs: PICTURE_MS,
    paused: isInMenu || removal.busy || deletion.busy,
    afterPause: 'restart',
    // Closes only when playback runs off the end. Finishing in the other direction, by stepping
    // back at the first story, leaves the viewer open.
    onFinish: (direction) => direction === 'next' && onClose(),
  });
  // Can be undefined, as in a highlight without stories. Then hlEmpty is shown in place of the
  // media, and the menu gets no onRemove and so no row for it.
  const { story } = playback;

  return (
    <Modal animationType="fade" aria-label={highlight.title} onRequestClose={onClose}>
      <View style={styles.screen}>
        {story ? (
          <Media key={playback.index} story={story} playback={playback} />
        ) : (
          <Text style={styles.text}>{strings.hlEmpty}</Text>
        )}
        {story?.content ? (
          <Text numberOfLines={4} style={[styles.text, styles.caption]}>
            {story.content}
          </Text>
        ) : null}
        <TapZones onStep={playback.step} forwardShare={2} />
        <StoryTop playback={playback}>
          <View style={styles.header}>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {highlight.title}
            </Text>
            {isOwn && (
              <IconButton
                icon="more-horizontal"
                label={strings.hlMore}
                color={P.white}
                onPress={() => setIsInMenu(true)}
              />
            )}
            <IconButton icon="x" size={26} label={common.close} color={P.white} onPress={onClose} />
          </View>
        </StoryTop>
      </View>
      {isInMenu && (
        <HighlightMenu
          onGone={() => setIsInMenu(false)}
          onEdit={onEdit}
          onRemove={story && (() => removal.submit(story.id))}
          onDelete={deletion.submit}
        />
      )}
    </Modal>
  );
}

/** A video runs no timer here: its bar follows its own playback. */
function Media({
  story,
  playback: { progress, isPaused, start, step },
}: {
  story: StoryItem;
  playback: Playback;
}) {
  // Stays 0 until onLoad tells the length, and follow does nothing until then, which avoids a
  // division by zero. Media is keyed by the playback index, so the next story starts with a fresh
  // 0 and not with the length of the last video.
  const lengthSeconds = useRef(0);
  const [file] = story.files;
  // A story without a file also ends up here, with an undefined uri. The progress is started
  // through onSettled and not on mount, so the time a picture takes to load is not counted.
  if (!file || !isVideoStory(story)) return <StoryPicture uri={file?.url} onSettled={start} />;

  function follow(seconds: number) {
    // 3 of 12 seconds gives 0.25. The bar glides there evenly over one reporting interval, so that
    // it moves on steadily between reports and does not jump.
    if (lengthSeconds.current > 0)
      progress.set(
        withTiming(seconds / lengthSeconds.current, {
          duration: DEFAULT_PROGRESS_INTERVAL_MS,
          easing: Easing.linear,
        }),
      );
  }

  return (
    <VideoComponent
      file={file}
      paused={isPaused}
      onLoad={({ durationSeconds }) => {
        lengthSeconds.current = durationSeconds;
      }}
      onProgress={follow}
      onEnd={() => step('next')}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.black },
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingStart: 16, paddingEnd: 6 },
  title: { flex: 1, fontFamily: fonts.PoppinsBold, fontSize: 16, color: P.white },
  text: { fontFamily: fonts.PoppinsMedium, fontSize: 15, textAlign: 'center', color: P.white },
  caption: {
    position: 'absolute',
    bottom: '10%',
    maxWidth: '88%',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
