/*
 * Lists the member's AI videos and lets them open, delete or start one. useAiVideos supplies the
 * jobs and reads them again while one is being made. A deletion passes through a check, a question
 * and then remove, which hides the row by its id once the job is gone. An error is shown above the
 * rows, so a failed reading leaves the earlier list in view.
 */
import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import { isAiJobDone } from '@/ai/video/aiJobs';
import type { AiVideoJob } from '@/ai/video/AiVideo';
import { aiVideoError } from '@/ai/video/aiVideoError';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { openAiVideoStudio } from '@/ai/video/openAiVideo';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { FlashList } from '@/platform/FlashList';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { RefreshControl, StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';

import { AiVideoRow } from './AiVideoRow';
import { useAiVideos } from './useAiVideos';

export function AiVideoList() {
  const common = useStrings();
  const strings = usePack(aiVideoStrings);
  const { cancel } = useStrings();
  // With neither jobs nor an error the loader shows. An error alone is enough to bring up the list
  // without rows, so that the message is seen and a pull can try again. The empty text is held
  // back then, as nothing is known of the videos yet.
  const { jobs, error, loadMore, refreshing, refresh, remove } = useAiVideos();
  const clearOfBar = useClearOfSystemBar(styles.list);

  // The same job id goes to submit and to isBusy, which ties the spinner to the row it belongs to.
  const askDelete = useRowSubmit('AI video', async ({ job }: { id: string; job: AiVideoJob }) => {
    // A job that has not ended is refused before the question is put.
    if (!isAiJobDone(job)) return showAlert({ title: common.delete, message: strings.aivDeleteBusy });
    const isAgreed = await confirmAlert({
      title: common.delete,
      message: strings.aivDeleteConfirm,
      confirmText: common.delete,
      cancelText: cancel,
      destructive: true,
    });
    if (!isAgreed) return;
    // Caught here so that the member reads why it failed. The row stays, because remove notes the
    // id only after its request has worked out.
    await remove(job.jobId).catch((failure: unknown) =>
      showAlert({ title: common.delete, message: aiVideoError(failure, strings) }),
    );
  });

  // The press is wrapped in a function of its own, or the press event would arrive as the studio's
  // params.
  const create = <Chip icon="plus" label={strings.aivCreateVideo} onPress={() => openAiVideoStudio()} />;
  return (
    <BrandScreen title={strings.aivMyVideos} scroll={false}>
      {jobs || error ? (
        <FlashList
          data={jobs}
          keyExtractor={({ jobId }) => jobId}
          onEndReached={loadMore}
          contentContainerStyle={clearOfBar}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
          ListHeaderComponent={
            error ? (
              <Text role="alert" style={ui.err}>
                {aiVideoError(error, strings)}
              </Text>
            ) : null
          }
          ListEmptyComponent={
            error ? null : (
              <View style={styles.empty}>
                <Text style={ui.intro}>{strings.aivEmpty}</Text>
                {create}
              </View>
            )
          }
          renderItem={({ item }) => (
            <AiVideoRow
              job={item}
              isDeleting={askDelete.isBusy(item.jobId)}
              onDelete={() => askDelete.submit({ id: item.jobId, job: item })}
            />
          )}
        />
      ) : (
        <LoadingState />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingVertical: 8 },
  empty: { alignItems: 'center', gap: 16, paddingVertical: 60 },
});
