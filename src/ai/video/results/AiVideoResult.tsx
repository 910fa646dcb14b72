/*
 * Shows one AI video job from waiting to finished. The route gives the job id, useFollowedJob
 * supplies the job as it moves on, and ResultPage picks one of three bodies: failed, waiting, or
 * playable with its actions. The actions are created above the form, so that the form and the
 * buttons share one running submit. The box around the video is the same in all three bodies and
 * takes its shape from the order or from the media.
 */
import { useState } from 'react';

import { ui } from '@/ai/kit/ui';
import { isAiJobDone, useRequestOfJob } from '@/ai/video/aiJobs';
import type { AiVideoJob } from '@/ai/video/AiVideo';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { extraScreens } from '@/navigation/extraScreens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Form } from '@/ui/screen/Form';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { aiJobTexts } from './aiJobTexts';
import { useFollowedJob } from './useFollowedJob';
import { useResultActions } from './useResultActions';

/**
 * Width divided by height, as aspectRatio takes it. '9:16' gives 0.5625, which is below 1 and so
 * gets the narrower upright box.
 */
const RATIOS = { '9:16': 9 / 16, '1:1': 1, '16:9': 16 / 9 };

export function AiVideoResult() {
  const strings = usePack(aiVideoStrings);
  const { jobId } = useRouteParams(extraScreens.aiVideoResult);
  // A known job goes before an error: when a later poll fails, the last state stays on screen. The
  // error page is for a job of which nothing is known yet, and its retry clears the error and
  // starts a new round.
  const { job, error, reload } = useFollowedJob(jobId);
  return (
    <BrandScreen title={strings.aivTitle} contentStyle={styles.page}>
      {job ? <Result job={job} /> : error ? <ErrorState error={error} onRetry={reload} /> : <LoadingState />}
    </BrandScreen>
  );
}

/**
 * A component of its own because useResultActions needs a job, and a hook cannot be called on a
 * condition. It is mounted once the job is there.
 */
function Result({ job }: { job: AiVideoJob }) {
  const actions = useResultActions(job);
  return (
    <Form sending={actions.running}>
      <ResultPage job={job} actions={actions} />
    </Form>
  );
}

interface PageProps {
  job: AiVideoJob;
  actions: ReturnType<typeof useResultActions>;
}

function ResultPage({ job, actions: { action, running, post } }: PageProps) {
  const common = useStrings();
  const strings = usePack(aiVideoStrings);
  // Takes the name of the action, which also tells whose button spins. While one runs, the buttons
  // for again, story and save are all disabled. Posting goes past it, as it just opens another
  // screen.
  const run = running.submit;
  // Goes by the address and not by the status. useFollowedJob shows a job that is done but has no
  // address as running, so the waiting page stays until there is something to play.
  const hasVideo = Boolean(job.videoUrl);
  // The main button where there is no video, as after a failure. Under a playable video it steps
  // back to ghost, since posting leads there.
  const again = (
    <BrandButton
      icon="refresh-cw"
      variant={hasVideo ? 'ghost' : 'primary'}
      title={strings.aivAgain}
      loading={action === 'again'}
      disabled={action !== undefined}
      onPress={() => run('again')}
    />
  );
  // Has to come before the test for a video: a failed job without one would otherwise land on the
  // waiting page.
  if (job.status === 'failed') {
    return (
      <>
        <VideoBox job={job} />
        <View style={styles.texts}>
          <Text role="heading" style={ui.h2}>
            {strings.aivFailedTitle}
          </Text>
          <Text style={ui.intro}>{strings.aivFailedHint}</Text>
        </View>
        {again}
      </>
    );
  }
  // Queued or running. The polite live region lets a screen reader tell when a poll has changed
  // the status text.
  if (!hasVideo) {
    return (
      <>
        <VideoBox job={job} />
        <View aria-live="polite" style={styles.texts}>
          <Text role="heading" style={ui.h2}>
            {aiJobTexts(job, strings).status}
          </Text>
          <Text style={[ui.intro, styles.centered]}>{strings.aivWaitHint}</Text>
        </View>
      </>
    );
  }
  return (
    <>
      <VideoBox job={job} />
      <BrandButton icon="send" title={strings.aivPost} onPress={post} />
      <View style={styles.pair}>
        <BrandButton
          icon="plus-circle"
          variant="secondary"
          title={strings.aivStory}
          loading={action === 'story'}
          disabled={action !== undefined}
          onPress={() => run('story')}
          style={styles.half}
        />
        <BrandButton
          icon="download"
          variant="ghost"
          title={common.save}
          loading={action === 'save'}
          disabled={action !== undefined}
          onPress={() => run('save')}
          style={styles.half}
        />
      </View>
      {again}
    </>
  );
}

/** In the shape that was ordered, or else in its own, which the still tells before the video has loaded. */
function VideoBox({ job }: { job: AiVideoJob }) {
  const { aspect } = useRouteParams(extraScreens.aiVideoResult);
  // The remembered request goes first, then the aspect from the route. A job opened from the list
  // has no aspect in its route.
  const ordered = useRequestOfJob(job.jobId)?.aspect ?? aspect;
  // Upright until the still or the video tells its size, and the last to report wins. A still of
  // 1280 by 720 gives about 1.78, so the box turns wide and takes the full width. Sizes of zero
  // are passed over, as they give no usable ratio.
  const [measured, setMeasured] = useState(RATIOS['9:16']);
  // An ordered shape holds against anything measured; a video of another shape is then fitted
  // inside it whole.
  const ratio = ordered ? RATIOS[ordered] : measured;
  const { videoUrl, thumbUrl } = job;

  // The still lies at the back. Over it comes the player, or a warning for a job that ended
  // without a video, or a spinner.
  return (
    <View style={[styles.box, { aspectRatio: ratio }, ratio < 1 && styles.upright]}>
      {thumbUrl && (
        <UIImage
          standIn="picture"
          source={{ uri: thumbUrl }}
          onSize={({ width, height }) => width && height && setMeasured(width / height)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {videoUrl ? (
        <VideoPlayer
          controls
          loop
          uri={videoUrl}
          contentFit="contain"
          onLoad={({ ratio: natural }) => natural && setMeasured(natural)}
          style={StyleSheet.absoluteFill}
        />
      ) : isAiJobDone(job) ? (
        <Icon name="alert-triangle" size={34} color={P.redText} />
      ) : (
        <ActivityIndicator aria-hidden size="large" color={P.accent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  box: {
    width: '100%',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: P.edge,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  // Leaves the actions in view under a tall video.
  upright: { width: '72%' },
  texts: { alignItems: 'center', gap: 6 },
  centered: { textAlign: 'center' },
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  half: { flexGrow: 1, minWidth: '40%', paddingHorizontal: 8 },
});
