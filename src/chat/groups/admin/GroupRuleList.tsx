/*
 * Shows the rules for plain members as a row of switches and a slow mode that is picked from a
 * sheet. Each control sends its own small change through changeRule, which shows it ahead of the
 * answer, queues the request and then takes over the rules that the server returns. Without the
 * right to edit, the switches are disabled and the slow mode row opens nothing.
 */
import type { GroupRules } from '@/chat/core/GroupPermissions';
import { groupPerms } from '@/chat/core/groupPerms';
import { groupStrings } from '@/chat/groups/groupStrings';
import { usePack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { type Load, useLoad } from '@/lib/useLoad';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { fetchRules, ruleChanges } from './groupSeats';
import { reportGroupError } from './reportGroupError';

/**
 * Each rule is a key of GroupRules, used both to read the current value and to name the change
 * that is sent. The literal types let the compiler catch a misspelt rule or label.
 */
const SWITCHES = [
  { rule: 'adminsOnly', label: 'ruleAdminsOnly', icon: 'edit-3' },
  { rule: 'sendMedia', label: 'ruleMedia', icon: 'image' },
  { rule: 'sendVoice', label: 'ruleVoice', icon: 'mic' },
  { rule: 'sendLinks', label: 'ruleLinks', icon: 'link' },
  { rule: 'startCalls', label: 'ruleCalls', icon: 'phone' },
] as const;

/**
 * In seconds, with 0 for no pause. The label is found by equality: 60 gives slow60.
 */
const PAUSES = [
  { seconds: 0, label: 'slowOff' },
  { seconds: 10, label: 'slow10' },
  { seconds: 30, label: 'slow30' },
  { seconds: 60, label: 'slow60' },
  { seconds: 300, label: 'slow300' },
] as const;

/**
 * The room's id is kept with the rules, as attempt names by that id what it changes.
 */
type StoredRules = GroupRules & { id: string };

/** A change that overtook an earlier one of the same rule would be undone by it. */
const inTurn = createAccountStore(createQueue);

/** Shows the change at once and sends only that one. A refusal brings back what the server holds. */
async function changeRule(rules: Load<StoredRules>, roomId: string, change: Partial<GroupRules>) {
  try {
    // Only the request waits in the queue; the switch moves even while an earlier one is under
    // way. Media turned off and on again quickly thus reaches the server in that order, and on is
    // what remains. The queue is looked up at each change, so that it is the one of the current
    // account.
    const { permissions } = await ruleChanges.attempt(roomId, change, () =>
      inTurn.get()(() => groupPerms.set(roomId, { permissions: change })),
    );
    // The answer is taken as the full set of rules, so it replaces the old ones instead of being
    // merged into them. It is stored without its wrapper, and the id is put back.
    rules.update(() => ({ id: roomId, ...permissions }));
  } catch (error) {
    reportGroupError(error);
    // Done after every failure and not only after a refusal: when the answer got lost, nobody here
    // knows which value the server holds.
    await rules.reload();
  }
}

/** What holds for plain members. */
export function GroupRuleList({ roomId, mayEdit }: { roomId: string; mayEdit: boolean }) {
  const strings = usePack(groupStrings);
  const rules = useLoad(['rules', roomId], () => fetchRules(roomId), ruleChanges);
  const pauses = useSheet();
  // Nobody waits for the result, as changeRule deals with its own errors.
  const change = (changed: Partial<GroupRules>) => void changeRule(rules, roomId, changed);

  return (
    <BrandSection title={strings.rules}>
      <Loaded source={rules}>
        {(current) => (
          <View>
            {SWITCHES.map(({ rule, label, icon }) => (
              <BrandRow
                key={rule}
                icon={icon}
                label={strings[label]}
                toggle={{
                  value: current[rule],
                  disabled: !mayEdit,
                  // Turning links off sends { sendLinks: false } and nothing else, so that rules
                  // which another admin has changed meanwhile are not overwritten with what this
                  // screen last saw.
                  onValueChange: (value) => change({ [rule]: value }),
                }}
              />
            ))}
            <BrandRow
              icon="clock"
              label={strings.slowMode}
              value={
                strings[PAUSES.find(({ seconds }) => seconds === current.slowModeSeconds)?.label ?? 'slowOff']
              }
              onPress={mayEdit ? pauses.open : undefined}
            />
            <Sheet {...pauses.props} title={strings.slowMode}>
              <Typography color="mute">{strings.slowModeSub}</Typography>
              <View role="radiogroup" aria-label={strings.slowMode}>
                {PAUSES.map(({ seconds, label }) => (
                  <Checkbox
                    key={seconds}
                    radio
                    label={strings[label]}
                    checked={seconds === current.slowModeSeconds}
                    onChange={() => pauses.closeThen(() => change({ slowModeSeconds: seconds }))}
                  />
                ))}
              </View>
            </Sheet>
          </View>
        )}
      </Loaded>
    </BrandSection>
  );
}
