/*
 * Edits the relationship status with its partner, date and visibility, and lists the partner
 * requests that still wait. What is typed lives in `editor.form`; only the search text is local.
 * `save` reads the newest status, lays the member's own changes over it and sends the whole, while
 * `part` removes the partner and clears them from the form. Both go through `run` under 'status',
 * the name that closes this form while it is being sent.
 */
import { isEqual, noop } from 'es-toolkit';
import { useState } from 'react';

import { ExtrasCard } from '@/family/extras/ExtrasCard';
import { PARTNER_STATUSES, statusLabel, STATUSES } from '@/family/extras/extrasLabels';
import { PersonPicker } from '@/family/extras/PersonPicker';
import { nameOf } from '@/family/extras/PersonRef';
import { useExtras } from '@/family/extras/useExtras';
import { VisibilityPicker } from '@/family/extras/VisibilityPicker';
import { ownChanges } from '@/lib/ownChanges';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Form } from '@/ui/screen/Form';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import type { ProfileRelations } from './ProfileRelations';
import { Proposal } from './Proposal';
import {
  changeRelations,
  removePartner,
  requireRelations,
  setRelationshipStatus,
  type StatusChange,
} from './relationsApi';
import { formOf, type RelationsEditor, sentOf, type StatusForm } from './useRelationsEditor';

interface Props {
  relations: ProfileRelations;
  editor: RelationsEditor;
}

/**
 * Gives absent values as null, the way the API type has them. `save` passes the stored status
 * through here as well, so both sides of its comparison have the same shape and an undated status
 * equals an undated change.
 */
function changeOf(form: StatusForm): StatusChange {
  const { status, partner, since, visibility } = sentOf(form);
  return { status, partnerUserId: partner?.id || null, since: since || null, visibility };
}

export function StatusCard({ relations, editor }: Props) {
  const { form, setForm, run, busy, isSending } = editor;
  const pack = useExtras();
  const { ui } = pack;
  const { status, partner, since, visibility } = form;
  const takesPartner = PARTNER_STATUSES.includes(status);
  const asked = relations.outgoing.filter(({ kind }) => kind === 'partner');
  // The partner on record, not the one picked in the form. The remove button depends on this, so
  // it does not appear for somebody who has merely been picked or asked.
  const linked = relations.status?.partner;
  const search = useState('');
  // Catches a name that was typed but not picked: 'noah' without a choice from the list would
  // otherwise be saved as a status without a partner. Blanks alone do not count.
  const isPartnerMissing = takesPartner && !partner && search[0].trim();

  async function save() {
    // All of it is sent, and may have changed since: one of the two has agreed to a proposal, or a partner has parted.
    const newest = formOf((await requireRelations()).status);
    // A field that the member left alone takes its newest value. Opened as 'married', with only
    // the visibility changed to 'only_me' and the server at 'single' by now, the change sent is
    // 'single' with 'only_me'.
    const change = changeOf(ownChanges({ opened: editor.opened, typed: form, newest }));
    // An undated request has `since` undefined, but the change has null, so the default is what
    // lets the two match.
    const isAsked = ({ outgoing }: ProfileRelations) =>
      outgoing.some(
        ({ kind, relation, to, since: day = null }) =>
          kind === 'partner' &&
          relation === change.status &&
          to?.id === change.partnerUserId &&
          day === change.since,
      );
    // A partner who has yet to agree shows as a request and not as a stored status, so either of
    // them proves that the change arrived.
    const requestId = await changeRelations(
      ['status', change],
      () => setRelationshipStatus(change),
      (now) => isAsked(now) || isEqual(changeOf(formOf(now.status)), change),
    );
    // An id comes back where the save led to a request. This toast is then shown in addition to
    // the one for `ui.saved`.
    if (typeof requestId === 'string') toast.show(ui.sent);
  }

  /** Nobody is named any more, also when the reload fails: the next "Save" would ask them anew. */
  async function part() {
    // The call names nobody. Whoever is the partner by now shows on the button once the page has loaded again.
    const now = (await requireRelations().catch(noop))?.status?.partner;
    // If the button says Omar but Noah is the partner by now, this ends without removing anybody.
    // With no partner found, or a failed read, the removal goes ahead.
    if (now && now.id !== linked?.id) return;
    await removePartner();
    // Status, date and visibility stay; only the partner goes. The form holds a partner of its
    // own, which is why it is cleared separately below.
    editor.relations.update(({ status: stored, ...own }) => ({
      ...own,
      status: stored && { ...stored, partner: undefined },
    }));
    setForm({ partner: undefined });
  }

  return (
    <Form closed={isSending('status')}>
      <ExtrasCard title={ui.status}>
        <BrandSegmented
          options={STATUSES.map((value) => ({ value: value as string, label: statusLabel(pack, value) }))}
          value={status}
          onChange={(value) => setForm({ status: value })}
        />
        {takesPartner && (
          <>
            <FieldFrame label={ui.withWho}>
              <PersonPicker
                value={partner}
                onPick={(person) => setForm({ partner: person })}
                placeholder={ui.searchPerson}
                search={search}
              />
            </FieldFrame>
            <BrandField
              label={ui.since}
              placeholder="2020-06-15"
              keyboardType="numbers-and-punctuation"
              value={since}
              onChangeText={(text) => setForm({ since: text })}
            />
          </>
        )}
        {asked.map((request) => (
          <Proposal
            key={request.id}
            request={request}
            title={`${ui.waiting}: ${nameOf(request.to)}`}
            editor={editor}
          />
        ))}
        <FieldFrame label={ui.visibility}>
          <VisibilityPicker value={visibility} onChange={(value) => setForm({ visibility: value })} />
        </FieldFrame>
        <BrandButton
          variant="secondary"
          title={ui.save}
          disabled={!status || busy}
          onPress={() => (isPartnerMissing ? toast.show(ui.pickPerson) : run(save, ui.saved, 'status'))}
        />
        {linked && (
          <BrandButton
            variant="ghost"
            title={`${ui.remove}: ${nameOf(linked)}`}
            disabled={busy}
            onPress={() => run(part, undefined, 'status')}
          />
        )}
        <Typography variant="caption">{ui.minorsInfo}</Typography>
      </ExtrasCard>
    </Form>
  );
}
