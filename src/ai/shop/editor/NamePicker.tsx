/*
 * Lets the seller choose the store's name among suggestions or type one and have it checked. The
 * suggestions and the chosen name come from the result, and the typed text from the editor's
 * state, so it outlives this component. A check asks the service about the typed name, then puts
 * the verdict first in the list and chooses it in a single edit. NameChip shows each name with its
 * availability and blocks those known to be taken.
 */
import { ui } from '@/ai/kit/ui';
import type { AiNameIdea, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import { isSameName, withName } from '@/ai/shop/store/storeRules';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { DraftEditor } from './createDraftEditor';
import { Section } from './Section';

/**
 * A checked name is put in front before the cut, so the oldest entry at the end drops out: 12
 * ideas and a new one make 13, and the last goes.
 */
const MAX_IDEAS = 12;
const MIN_NAME = 2;

interface Props {
  result: Pick<AiStoreResult, 'name' | 'names'>;
  editor: DraftEditor;
}

export function NamePicker({ result: { name: chosen, names }, editor }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  const common = usePack(zibboAiStrings);
  const { edit, state, typeName } = editor;
  const { typedName: typed } = useStore(state);
  // Only the trimmed text is measured and sent, so spaces alone do not enable the button. The
  // field itself keeps showing the text as typed.
  const wanted = typed.trim();

  const check = useSubmit(async () => {
    // The button is disabled for short names, but the keyboard's done key calls submit directly
    // and needs this guard.
    if (wanted.length < MIN_NAME) return;
    // Null means that the availability is unknown. A reply without an entry is treated that way,
    // so the name still reaches the list.
    const verdict: AiNameIdea = (await ZibboAi.names([wanted]))[0] ?? { name: wanted, available: null };
    // The edit works on the result as it is after the wait, not on the one rendered when the check
    // began. An older idea with the same name is filtered out, so the fresh verdict replaces it
    // and the chips' keys, which are the names, stay unique.
    edit((result) => ({
      ...withName(result, verdict.name),
      names: [verdict, ...result.names.filter((idea) => !isSameName(idea.name, verdict.name))].slice(
        0,
        MAX_IDEAS,
      ),
    }));
    // The seller may have typed another one meanwhile.
    if (state.get().typedName === typed) typeName('');
  });

  return (
    <Section title={strings.secName}>
      <View style={ui.row}>
        {names.map((idea) => (
          <NameChip
            key={idea.name}
            idea={idea}
            isChosen={idea.name === chosen}
            onPress={() => edit((result) => withName(result, idea.name))}
          />
        ))}
      </View>
      <View style={styles.line}>
        <BrandField
          accessibilityLabel={strings.customName}
          placeholder={strings.customName}
          maxLength={60}
          returnKeyType="done"
          value={typed}
          onChangeText={typeName}
          onSubmitEditing={check.submit}
          containerStyle={styles.field}
        />
        <BrandButton
          small
          title={strings.check}
          loading={check.busy}
          disabled={wanted.length < MIN_NAME}
          onPress={check.submit}
        />
      </View>
      {check.error ? (
        <Text role="alert" style={ui.err}>
          {zibboAiError(check.error, common)}
        </Text>
      ) : null}
    </Section>
  );
}

interface ChipProps {
  idea: AiNameIdea;
  isChosen: boolean;
  onPress: () => void;
}

function NameChip({ idea: { name, available }, isChosen, onPress }: ChipProps) {
  const strings = usePack(zibboAiEditorStrings);
  // The strict comparison matters: null is also falsy, but a name of unknown availability must
  // stay selectable.
  const isTaken = available === false;
  const status = isTaken ? strings.nameTaken : available ? strings.nameFree : strings.nameUnknown;
  // The chosen colour comes before the taken one, because red text would be hard to read on the
  // chip's highlighted background.
  const color = isChosen ? P.onYellow : isTaken ? P.redText : P.mute;
  return (
    <Touchable
      selected={isChosen}
      disabled={isTaken}
      onPress={onPress}
      style={[ui.chip, styles.chip, isChosen && ui.chipOn, isTaken && styles.taken]}
    >
      <Text style={[ui.chipText, isChosen && { color: P.onYellow }]}>{name}</Text>
      <Text style={[ui.eyebrow, styles.status, { color }]}>{status}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1, marginTop: 0 },
  chip: { flexDirection: 'column', alignItems: 'flex-start', gap: 0, borderRadius: 16 },
  taken: { opacity: 0.45 },
  status: { fontSize: 9, lineHeight: 13 },
});
