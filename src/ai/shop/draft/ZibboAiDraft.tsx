/*
 * Follows one draft on its own screen. `useDraft` reads it repeatedly while it runs, and the
 * latest answer decides between the progress, the editor and the failure card. An error is shown
 * only as long as no draft has been read; after that, a failed reading leaves the last draft on
 * the screen.
 */
import { useState } from 'react';

import { ui } from '@/ai/kit/ui';
import { useAskUntilDone } from '@/ai/kit/useAskUntilDone';
import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import { draftEditorOf } from '@/ai/shop/editor/createDraftEditor';
import { ZibboAiReview } from '@/ai/shop/editor/ZibboAiReview';
import { createStoreByHand, openZibboAiDrafts } from '@/ai/shop/openZibboAi';
import { forgetAnswers, giveBackAnswers } from '@/ai/shop/wizard/keptAnswers';
import { noteDraftSeen } from '@/ai/shop/wizard/startDraft';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { isVerdict } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { createLatest } from '@/lib/createLatest';
import { useSubmit } from '@/lib/useSubmit';
import { extraScreens } from '@/navigation/extraScreens';
import { replace } from '@/navigation/navigate';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';

import { Generating } from './Generating';

const POLL_PAUSE_MS = 2500;

/**
 * Names the statuses that are not made, so `other` counts as made, just like `ready` and
 * `published`.
 */
const isMade = ({ status }: AiStoreDraft) => !['running', 'failed', 'blocked'].includes(status);

function useDraft(id: string | undefined) {
  // Kept in state so that the same instance serves every render; a new one each time could not
  // tell an earlier load that it was overtaken.
  const [latest] = useState(createLatest);
  const [draft, setDraft] = useState<AiStoreDraft>();
  const [error, setError] = useState<unknown>();

  /** Answers whether there is something to wait for. */
  async function load(): Promise<boolean> {
    if (!id) return false;
    const signal = latest.begin();
    try {
      // Where the draft has an editor, the reading goes through it; otherwise the service is asked
      // directly.
      const fresh = await (draftEditorOf(id)?.read(signal) ?? ZibboAi.draft(id, signal));
      // An overtaken load must not write over newer state. It answers true because it cannot say
      // that the waiting is over.
      if (signal.aborted) return true;
      void noteDraftSeen(id);
      // The wizard's answers are needed as long as the generation may fail, because `Failure`
      // gives them back for another try. Neither this nor the note above holds up the screen.
      if (isMade(fresh)) void forgetAnswers(id);
      setDraft(fresh);
      setError(undefined);
      // Any status but `running` ends the asking.
      return fresh.status === 'running';
    } catch (failure) {
      if (signal.aborted) return true;
      setError(failure);
      // A failure that counts as a verdict would only repeat itself, so the asking stops. After
      // any other one it goes on, and a later success clears the error.
      return !isVerdict(failure);
    }
  }
  const reload = useAskUntilDone(load, POLL_PAUSE_MS);

  return { draft, error, reload };
}

/** Follows a store while it is generated, and hands it to the editor once it is ready. */
export function ZibboAiDraft() {
  const strings = usePack(zibboAiStrings);
  const { id } = useRouteParams(extraScreens.zibboAiDraft);
  const { draft, error, reload } = useDraft(id);
  // Both parts are needed: a result may already be there while the draft still runs, and a made
  // draft may have come without one. The latter ends at the failure card.
  const isEditable = draft?.result && isMade(draft);

  return (
    <BrandScreen
      title={strings.title}
      scroll={!isEditable}
      avoidKeyboard
      contentStyle={!isEditable && styles.page}
      right={<IconButton icon="folder" label={strings.recentDrafts} onPress={openZibboAiDrafts} />}
    >
      {!draft && !error && <LoadingState />}
      {!draft && error ? (
        <>
          <Text role="alert" style={ui.err}>
            {zibboAiError(error, strings)}
          </Text>
          <BrandButton variant="secondary" title={strings.retry} onPress={() => void reload()} />
        </>
      ) : null}
      {draft?.status === 'running' && <Generating draft={draft} />}
      {draft?.result && isEditable && (
        <ZibboAiReview key={draft.id} draft={draft} result={draft.result} onChange={reload} />
      )}
      {draft && draft.status !== 'running' && !isEditable && <Failure draft={draft} />}
    </BrandScreen>
  );
}

/**
 * Stands for failed and blocked drafts, and also for a made one that has no result to edit.
 */
function Failure({ draft: { id, status, error, charged } }: { draft: AiStoreDraft }) {
  const strings = usePack(zibboAiStrings);
  // Only the beginning of the error is compared, so whatever follows the code does not matter. A
  // blocked draft shows its own text instead of the one chosen here.
  const failed = error.startsWith('URL_')
    ? strings.urlError
    : error.startsWith('AIS_PDF_INVALID')
      ? strings.errPdfInvalid
      : strings.genFailed;
  // The answers are given back before the wizard opens, so that it can find them. Replacing the
  // screen keeps the failed draft from lying behind the wizard.
  const again = useSubmit(() => giveBackAnswers(id), {
    onDone: () => replace(extraScreens.zibboAiWizard),
  });
  return (
    <>
      <View style={ui.card}>
        <Text role="heading" style={ui.h2}>
          {strings.stFailed}
        </Text>
        <Text style={ui.intro}>{status === 'blocked' ? strings.genBlocked : failed}</Text>
        {charged === 'refunded' && (
          <View style={ui.counter}>
            <Icon name="rotate-ccw" size={13} />
            <Text style={ui.counterText}>{strings.refunded}</Text>
          </View>
        )}
      </View>
      <BrandButton title={strings.retry} onPress={() => again.submit()} />
      <BrandButton variant="secondary" title={strings.manualCreate} onPress={createStoreByHand} />
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: 16 } });
