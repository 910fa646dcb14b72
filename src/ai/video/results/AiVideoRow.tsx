/*
 * Draws one row of the video list: the still, what the job is called, how far it is and when it
 * was created. Pressing the row opens the result by its job id. Deleting is just reported to
 * AiVideoList, which checks, asks and removes, and answers through isDeleting.
 */
import { isAiJobDone } from '@/ai/video/aiJobs';
import type { AiVideoJob } from '@/ai/video/AiVideo';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { openAiVideoResult } from '@/ai/video/openAiVideo';
import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { aiJobTexts } from './aiJobTexts';

interface Props {
  job: AiVideoJob;
  /**
   * Comes from askDelete.isBusy, whose handler spans the question to the member as well as the
   * request.
   */
  isDeleting: boolean;
  onDelete: () => void;
}

export function AiVideoRow({ job, isDeleting, onDelete }: Props) {
  const common = useStrings();
  const strings = usePack(aiVideoStrings);
  // Used for the date alone. The pattern reads like "5 Mar, 14:30": no year, and hours up to 23 in
  // any language.
  const locale = useLocale();
  // The title is the label of the mode, so several rows may share it; the still and the date tell
  // them apart.
  const { title, status, color } = aiJobTexts(job, strings);
  // The delete button stands beside the touchable body and not inside it, so pressing it does not
  // open the video.
  return (
    <View style={styles.row}>
      <Touchable onPress={() => openAiVideoResult(job.jobId)} style={styles.body}>
        <View style={styles.still}>
          <Still job={job} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={[styles.status, { color }]}>{status}</Text>
          {job.createdAt && (
            <Text style={styles.date}>{localDate(job.createdAt, locale).format('D MMM, HH:mm')}</Text>
          )}
        </View>
        <Icon name="chevron-right" size={20} color={P.mute} />
      </Touchable>
      <IconButton icon="trash-2" size={19} label={common.delete} loading={isDeleting} onPress={onDelete} />
    </View>
  );
}

/**
 * A picture wins whatever the status is, so a running job that has one shows no spinner and leaves
 * the news to the status text. Without a picture, an unfinished job gets the spinner, a done one
 * the film icon and a failed one the warning.
 */
function Still({ job }: { job: AiVideoJob }) {
  if (job.thumbUrl) {
    return <UIImage standIn="picture" source={{ uri: job.thumbUrl }} style={StyleSheet.absoluteFill} />;
  }
  if (!isAiJobDone(job)) return <ActivityIndicator aria-hidden color={P.accent} />;
  return job.status === 'done' ? (
    <Icon name="film" color={P.mute} />
  ) : (
    <Icon name="alert-triangle" color={P.redText} />
  );
}

/**
 * The still keeps 58 by 76 whether it holds a picture, a spinner or an icon, so the row does not
 * shift when that changes.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  still: {
    width: 58,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: P.surfaceAlt,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, lineHeight: 21, color: P.ink },
  status: { fontFamily: fonts.PoppinsMedium, fontSize: 13, lineHeight: 18 },
  date: { fontSize: 12, lineHeight: 17, color: P.mute },
});
