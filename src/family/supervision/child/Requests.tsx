/*
 * Lists the contact requests of one child and lets the parent accept or decline each of them. A
 * tap goes through a check of the request's current status, then the decision itself, then a new
 * status written into the list row, and last a reload of this list together with the caller's own
 * data. The row takes its status from the list it is shown in and holds no copy, so what the check
 * finds and what the parent decides reach the screen the same way.
 */
import { isAsSeen } from '@/core/sending/isAsSeen';
import { ExtrasCard } from '@/family/extras/ExtrasCard';
import { useFailureToast } from '@/family/extras/useFailureToast';
import { Family } from '@/family/supervision/Family';
import { familyError, showFamilyError } from '@/family/supervision/familyError';
import { familyStrings } from '@/family/supervision/familyStrings';
import type { ContactRequest } from '@/family/supervision/supervisionRecords';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { usePagedList } from '@/lib/usePagedList';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  childId: string;
  onDecided: () => Promise<void>;
}

/** Who wants to write to the child. */
export function Requests({ childId, onDecided }: Props) {
  const strings = usePack(familyStrings);
  // The whole list comes in one answer, so there is never a further page to ask for.
  const requests = usePagedList([childId], async () => ({
    items: await Family.requests(childId),
    hasMore: false,
  }));
  const reload = useFailureToast(requests, familyError);
  // Both start at once, and a rejection of either one rejects the whole.
  const reloadAll = () => Promise.all([reload(), onDecided()]);

  return (
    <PagedList
      source={requests}
      refreshable={false}
      contentContainerStyle={styles.list}
      empty={<Typography color="mute">{strings.noRequests}</Typography>}
      renderItem={({ item }) => (
        <Request
          key={item.id}
          childId={childId}
          request={item}
          onDecided={reloadAll}
          show={(status) => requests.update(item.id, (known) => ({ ...known, status }))}
        />
      )}
    />
  );
}

interface RequestProps {
  childId: string;
  request: ContactRequest;
  onDecided: () => Promise<unknown>;
  /** What was decided shows at once, for the reload may fail. */
  show: (status: ContactRequest['status']) => void;
}

function Request({ childId, request, onDecided, show }: RequestProps) {
  const strings = usePack(familyStrings);
  // Without a username the sender's id stands in for it in the sentence below.
  const { id, fromUserId, username = fromUserId, name, preview, status } = request;
  // One busy flag serves both buttons, so a request cannot be accepted and declined at the same
  // time.
  const { submit: decide, busy } = useSubmit(async (decided: 'accepted' | 'declined') => {
    const isOpen = await isAsSeen({
      seen: status,
      read: () => Family.statusOf(childId, request),
      show,
      // Finding the wanted status already set counts as done: "accepted" by the other parent
      // satisfies a tap on Accept, but not one on Decline.
      isDone: (now) => now === decided,
    });
    // If the request is no longer open, no decision is sent, and the one made before stays.
    if (isOpen) {
      await Family.decide(childId, id, decided);
      show(decided);
    }
    // Runs in both cases, since a request decided elsewhere also changes the list and the caller's
    // count.
    await onDecided();
  }, showFamilyError);

  return (
    <View style={styles.request}>
      <ExtrasCard>
        <Typography variant="strong">{fill(strings.wantsToWrite, { user: username })}</Typography>
        {name ? <Typography color="mute">{name}</Typography> : null}
        {preview ? <Typography>{fill(strings.firstMessage, { text: preview })}</Typography> : null}
        {status === 'pending' ? (
          <View style={pair.row}>
            <BrandButton
              small
              title={strings.accept}
              disabled={busy}
              onPress={() => decide('accepted')}
              style={pair.half}
            />
            <BrandButton
              small
              variant="ghost"
              title={strings.decline}
              disabled={busy}
              onPress={() => decide('declined')}
              style={pair.half}
            />
          </View>
        ) : (
          <Typography color="mute">{strings[status]}</Typography>
        )}
      </ExtrasCard>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  request: { paddingBottom: 12 },
});
