/*
 * Lets a parent see and change who may write to a child, by approving a typed name or by tapping a
 * known contact to approve, block or remove it. Both ways call `Family.setContact` and then reload
 * the list. Taps can overtake one another, so `chooseFor` keeps the last choice for each contact
 * outside the component and sends it again where an older call could have undone it. `show` then
 * puts the outcome into the list ahead of the reload.
 */
import { dotted } from '@/core/format/dotted';
import { untilGone } from '@/core/http/isGone';
import { isRefusal } from '@/core/http/readFailure';
import { useFailureToast } from '@/family/extras/useFailureToast';
import { Family } from '@/family/supervision/Family';
import { familyError, showFamilyError } from '@/family/supervision/familyError';
import { familyStrings } from '@/family/supervision/familyStrings';
import type { ChildContact } from '@/family/supervision/supervisionRecords';
import { usePack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Form } from '@/ui/screen/Form';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { TabPage } from './TabPage';

/**
 * Taken from the third parameter of `setContact`, so the two cannot drift apart. It includes
 * remove, which takes a contact out and is no status to show.
 */
type NewStatus = Parameters<typeof Family.setContact>[2];

/** What the parent has chosen last, by child and contact. */
const lastChoices = createAccountStore(() => new Map<string, NewStatus>());

/**
 * Each choice is sent, also while an earlier one is on its way: nobody may stay approved by mistake. Answers the one
 * that holds.
 */
async function chooseFor(childId: string, userId: string, status: NewStatus) {
  const key = `${childId} ${userId}`;
  // Has to be written before the request is awaited, for an older call that comes back later finds
  // the newer choice here.
  lastChoices.get().set(key, status);
  await Family.setContact(childId, userId, status);
  // The map is asked for anew, as it may be another by now. With no entry in it, this call's own
  // choice holds.
  const last = lastChoices.get().get(key) ?? status;
  // This one may have arrived after a newer one, and undone it.
  if (last !== status) await untilGone(Family.setContact(childId, userId, last));
  // Approve and then block in quick succession: the approve call finds blocked in the map and
  // sends it once more, so the server ends at blocked whichever came first, and both calls answer
  // blocked.
  return last;
}

/** Who may write to the child. */
export function Contacts({ childId }: { childId: string }) {
  const strings = usePack(familyStrings);
  const contacts = useLoad([childId], () => Family.contacts(childId));
  // Names both the draft and its sending. With the child's id in it, a name typed for one child
  // does not turn up at another.
  const what = ['contact of a child', childId];
  const [typed, setTyped] = useTyped(what, '');
  const reload = useFailureToast(contacts, familyError);

  function tellFailure(error: unknown) {
    showFamilyError(error);
    // After a refusal the list still holds. Without an answer the change may have gone through,
    // which a reload shows.
    if (!isRefusal(error)) void reload();
  }
  const approval = useSubmit(
    async () => {
      await Family.setContact(childId, typed.trim(), 'approved');
      await reload();
      // Emptied last, so a name whose approval fails stays in the field to be sent again.
      setTyped('');
    },
    { what, onError: tellFailure },
  );

  /** What was chosen shows at once, for the reload may fail. */
  const show = (userId: string, status: NewStatus) =>
    contacts.update((known) =>
      known.flatMap((contact) => {
        // `flatMap` can change and drop in one pass: an array of one keeps the contact in its
        // place, an empty one takes it out.
        if (contact.userId !== userId) return [contact];
        return status === 'remove' ? [] : [{ ...contact, status }];
      }),
    );

  function openActions({ userId, username, status }: ChildContact) {
    // `show` gets the status that `chooseFor` answers and not the one tapped, since a newer choice
    // may have won meanwhile.
    const choose = (next: NewStatus) =>
      void chooseFor(childId, userId, next)
        .then((status) => show(userId, status))
        .then(reload)
        .catch(tellFailure);
    // An approved contact can be blocked, and one in another state approved. Removing is offered
    // for both.
    const isApproved = status === 'approved';
    showAlert({
      title: `@${username ?? userId}`,
      buttons: [
        { text: strings.cancel, style: 'cancel' },
        {
          text: isApproved ? strings.block : strings.approve,
          onPress: () => choose(isApproved ? 'blocked' : 'approved'),
        },
        { text: strings.remove, style: 'destructive', onPress: () => choose('remove') },
      ],
    });
  }

  return (
    <TabPage>
      <Loaded source={contacts}>
        {(known) =>
          known.length === 0 ? (
            <Typography color="mute">{strings.noContacts}</Typography>
          ) : (
            <BrandSection style={styles.first}>
              {known.map((contact) => (
                <BrandRow
                  key={contact.userId}
                  icon={contact.status === 'blocked' ? 'slash' : 'user-check'}
                  label={dotted(
                    `@${contact.username ?? contact.userId}`,
                    contact.status === 'blocked' && strings.blockedLabel,
                  )}
                  sub={contact.name}
                  onPress={() => openActions(contact)}
                />
              ))}
            </BrandSection>
          )
        }
      </Loaded>
      <Form sending={approval}>
        <BrandField
          label={strings.addContact}
          placeholder={strings.contactPlaceholder}
          autoCapitalize="none"
          autoCorrect={false}
          value={typed}
          onChangeText={setTyped}
        />
        <BrandButton
          title={strings.approve}
          loading={approval.busy}
          disabled={!typed.trim()}
          onPress={approval.submit}
        />
      </Form>
    </TabPage>
  );
}

// Nothing stands above it that a rule would part it from.
const styles = StyleSheet.create({ first: { marginTop: 0, paddingTop: 0, borderTopWidth: 0 } });
