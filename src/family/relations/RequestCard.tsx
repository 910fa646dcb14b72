/*
 * Shows one incoming request and sends the member's answer to it. The chosen visibility is not
 * kept in the component: it is noted in `relationRequestChanges` under the request's id and read
 * back from the `request` prop. `answer` makes the call and knows how to tell from the member's
 * relations whether it took effect. Success marks the request as gone and notifies the other
 * extras, while a failure shows a toast and calls `onFailed`.
 */
import { answerOr } from '@/core/sending/answerOr';
import { ExtrasCard } from '@/family/extras/ExtrasCard';
import { notifyExtrasChanged } from '@/family/extras/extrasChanges';
import { errorText, familyLabel, statusLabel } from '@/family/extras/extrasLabels';
import { openMember } from '@/family/extras/openMember';
import type { ExtrasPack } from '@/family/extras/packFor';
import { PersonLine } from '@/family/extras/PersonLine';
import { sinceText } from '@/family/extras/sinceText';
import { useExtras } from '@/family/extras/useExtras';
import { VisibilityPicker } from '@/family/extras/VisibilityPicker';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import type { RelationRequest } from './ProfileRelations';
import { relationRequestChanges } from './relationRequestChanges';
import { acceptRelation, declineRelation, requireRelations } from './relationsApi';

/** What the sender says the member is to them. */
const claimOf = (pack: ExtrasPack, { kind, relation }: RelationRequest) =>
  kind === 'partner'
    ? fill(pack.ui.reqPartner, { r: statusLabel(pack, relation) })
    : fill(pack.ui.reqFamily, { r: familyLabel(pack, relation).toLowerCase() });

interface Props {
  request: RelationRequest;
  onFailed: () => unknown;
}

export function RequestCard({ request, onFailed }: Props) {
  const pack = useExtras();
  const locale = useLocale();
  const { ui } = pack;
  // `readRequest` takes no visibility from the server, so this is 'followers' until the member
  // picks something else, and that is what an untouched picker sends on accepting.
  const { id, from, since, visibility = 'followers' } = request;

  /** Looks after a refusal, too: another phone may have answered first. */
  const answer = (isAccepted: boolean) =>
    answerOr(
      isAccepted ? acceptRelation(id, visibility) : declineRelation(id),
      async () => {
        // The order matters: a request that is still in `incoming` has not been answered, whatever
        // links already exist.
        const { incoming, status, family } = await requireRelations();
        if (incoming.some((waiting) => waiting.id === id)) return undefined;
        // A partner may ask for another status, so being linked to them is not enough.
        const link =
          request.kind === 'partner'
            ? [status].find(
                (own) => own?.partner?.id === (from?.id ?? '') && own?.status === request.relation,
              )
            : family.find(({ user }) => user.id === from?.id);
        // Accepting counts only if the link has the visibility chosen here, so a link with
        // 'public' does not confirm an answer with 'only_me'. Declining counts only if there is no
        // such link. Any other outcome ends as undefined, the same as for a request that still
        // waits.
        return (isAccepted ? link && link.visibility === visibility : !link) || undefined;
      },
      { afterRefusal: true },
    );

  // One `busy` serves both buttons, so "Decline" cannot be pressed while "Accept" is still
  // running.
  const { submit: act, busy } = useSubmit(
    async (isAccepted: boolean) => {
      // Whatever follows depends on this having succeeded: noted earlier, a request whose answer
      // failed would be marked as gone.
      await answer(isAccepted);
      relationRequestChanges.note(id, { isGone: true });
      notifyExtrasChanged();
    },
    (error) => {
      toast.show(errorText(pack, error));
      void onFailed();
    },
  );

  return (
    <View style={styles.card}>
      <ExtrasCard>
        <PersonLine
          person={from}
          size={44}
          subtitle={[claimOf(pack, request), since && sinceText(since, locale)].filter(Boolean).join('\n')}
          onPress={from && (() => openMember(from.id))}
        />
        <FieldFrame label={ui.visibility} style={styles.choice}>
          <VisibilityPicker
            value={visibility}
            onChange={(value) => relationRequestChanges.note(id, { visibility: value })}
          />
        </FieldFrame>
        <View style={pair.row}>
          <BrandButton
            small
            variant="secondary"
            title={ui.accept}
            disabled={busy}
            onPress={() => act(true)}
            style={pair.half}
          />
          <BrandButton
            small
            variant="ghost"
            title={ui.decline}
            disabled={busy}
            onPress={() => act(false)}
            style={pair.half}
          />
        </View>
      </ExtrasCard>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 12 },
  choice: { marginTop: 0 },
});
