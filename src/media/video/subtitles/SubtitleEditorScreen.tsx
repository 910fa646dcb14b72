/*
 * Shows a post's subtitles for editing, or what stands in their place while there are none.
 * `useSubtitleEditor` holds the data and the actions, and the screen picks its view by the status.
 * "ready" brings the cue list and a save button; otherwise `WithoutCues` tells failure, loading,
 * preparing and generating apart. The screen changes view by itself when the status does.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { CueList } from './CueList';
import { isPreparing } from './PostSubtitles';
import { failText } from './subtitleFailures';
import { subtitleStrings } from './subtitleStrings';
import { useSubtitleEditor, type SubtitleEditor } from './useSubtitleEditor';

export function SubtitleEditorScreen() {
  const common = useStrings();
  const strings = usePack(subtitleStrings);
  const { postId, justPublished } = useRouteParams(extraScreens.subtitleEditor);
  const editor = useSubtitleEditor(postId);
  const { subtitles, save } = editor;
  // Also false while nothing has been read, so saving is not offered before there are cues.
  const isReady = subtitles?.status === 'ready';

  // Placed in one of two ways: as the header of the list it scrolls away with the cues, otherwise
  // it stands above `WithoutCues`.
  const intro = (
    <View style={styles.block}>
      {justPublished && <Typography variant="strong">{strings.subJustPublished}</Typography>}
      <Typography color="mute">{isReady ? strings.subEditIntro : strings.subIntro}</Typography>
      {isReady && subtitles.lang ? (
        <Typography variant="caption">{`${common.language}: ${subtitles.lang.toUpperCase()}`}</Typography>
      ) : null}
    </View>
  );

  // The screen's own scrolling is off because the list scrolls by itself.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <BrandScreen
        title={strings.subTitle}
        eyebrow={strings.subEyebrow}
        scroll={false}
        right={
          isReady && (
            <BrandHeaderAction
              title={common.save}
              disabled={!editor.isChanged}
              loading={save.busy}
              onPress={save.submit}
            />
          )
        }
      >
        {isReady ? (
          <CueList editor={editor} header={intro} />
        ) : (
          <>
            {intro}
            <WithoutCues editor={editor} />
          </>
        )}
      </BrandScreen>
    </KeyboardAvoidingView>
  );
}

function WithoutCues({ editor: { subtitles, failure, reload, generate } }: { editor: SubtitleEditor }) {
  const strings = usePack(subtitleStrings);
  // Checked before loading, since a failed read can leave `subtitles` undefined as well. The other
  // way round, the loading state would hide the retry.
  if (failure) return <ErrorState error={failure} onRetry={reload} />;
  if (!subtitles) return <LoadingState />;

  // "ready" does not get this far, so past the preparing states "none" and "failed" remain. Both
  // offer the button, and "failed" says why above it: the code "TOO_LONG" gives the text about
  // length, a missing code the general one.
  return isPreparing(subtitles) ? (
    <View style={[styles.block, styles.waiting]}>
      <ActivityIndicator aria-hidden size="large" color={P.red} />
      <Typography variant="heading" center>
        {strings.subPreparing}
      </Typography>
      <Typography color="mute" center>
        {strings.subPreparingSub}
      </Typography>
    </View>
  ) : (
    <View style={styles.block}>
      {subtitles.status === 'failed' && (
        <Typography role="alert" color="redText">
          {failText(strings, subtitles.error)}
        </Typography>
      )}
      <BrandButton title={strings.subGenerate} loading={generate.busy} onPress={generate.submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  block: { gap: 12, padding: 16 },
  waiting: { marginTop: 48 },
});
