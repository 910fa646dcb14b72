/*
 * Draws either two buttons or the form for creating or joining a group. It keeps no state:
 * `useGroupPanel` hands everything in, typing goes back through `type`, and `confirm` submits. One
 * form serves both kinds, with `panel` choosing its labels, error text and input settings.
 */
import { codeText } from '@/core/http/codeText';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { groupStrings } from '@/news/groups/groupStrings';
import { INVITE_LOST } from '@/news/groups/store/hiddenGroups';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { outcomeText } from '@/ui/screen/outcomeText';
import { Typography } from '@/ui/text/Typography';

import type { useGroupPanel } from './useGroupPanel';

/** Two buttons, or the panel that one of them opened. */
export function GroupPanel({ panel, open, text, type, confirm, sending }: ReturnType<typeof useGroupPanel>) {
  const strings = usePack(groupStrings);
  const shared = useStrings();

  if (!panel)
    return (
      <View style={styles.buttons}>
        <BrandButton
          title={strings.enterWithCode}
          icon="log-in"
          variant="ghost"
          onPress={() => open('join')}
          style={styles.button}
        />
        <BrandButton
          title={strings.createGroup}
          icon="plus"
          variant="secondary"
          onPress={() => open('create')}
          style={styles.button}
        />
      </View>
    );

  const isNew = panel === 'create';
  // Creating has one text for whatever went wrong. Joining first looks for a text that fits the
  // error's code and falls back on `outcomeText`. This is worked out even without an error, so the
  // field checks `sending.error` before showing it.
  const failure = isNew
    ? strings.errCreateGroup
    : (codeText(sending.error, strings, { [INVITE_LOST]: 'errJoinLost' }) ??
      outcomeText(sending.error, strings.errJoin));
  // The key gives each kind a field of its own, so `autoFocus` works again when the kind changes.
  // A code must stay exactly as typed or pasted, hence no capitals or corrections. Cancel closes
  // the panel but leaves the text, which is there when it is opened again.
  return (
    <Form sending={sending} title={strings.groupsTitle}>
      <Typography role="heading" variant="heading">
        {isNew ? strings.panelCreateTitle : strings.panelJoinTitle}
      </Typography>
      <BrandField
        key={panel}
        autoFocus
        placeholder={isNew ? strings.groupNamePh : strings.inviteCodePh}
        value={text}
        onChangeText={type}
        error={sending.error === undefined ? null : failure}
        {...(isNew
          ? null
          : { multiline: true, autoCapitalize: 'none', autoCorrect: false, style: styles.code })}
      />
      <View style={styles.buttons}>
        <BrandButton title={shared.cancel} variant="ghost" onPress={() => open(null)} style={styles.button} />
        <BrandButton
          title={isNew ? shared.create : strings.enter}
          variant="secondary"
          loading={sending.busy}
          onPress={confirm}
          style={styles.button}
        />
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  // One under the other where the labels need the width.
  button: { flexGrow: 1 },
  code: { minHeight: 64 },
});
