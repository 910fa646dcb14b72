/*
 * Lets a member put a story into highlights or take it out, and create a new highlight on the
 * spot. `useHighlightChoices` supplies the list, the typed name and the actions, while the
 * component only remembers whether the name field is shown. Pressing a row toggles the story in
 * that highlight, and the row shows a spinner in place of its tick while its change runs.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Form } from '@/ui/screen/Form';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { MAX_TITLE_LENGTH } from './Highlight';
import { HighlightCircle, NewHighlightCircle } from './HighlightCircle';
import { highlightStrings } from './highlightStrings';
import { useHighlightChoices } from './useHighlightChoices';

interface Props {
  visible: boolean;
  storyId: string;
  onClose: () => void;
}

/**
 * `Choices` is keyed by the story, so another `storyId` mounts it afresh and a half-typed name is
 * not carried over.
 */
export function AddToHighlightSheet({ storyId, ...sheet }: Props) {
  const strings = usePack(highlightStrings);
  return (
    <Sheet {...sheet} title={strings.hlAdd} style={styles.sheet}>
      <Choices key={storyId} storyId={storyId} />
    </Sheet>
  );
}

function Choices({ storyId }: { storyId: string }) {
  const common = useStrings();
  const strings = usePack(highlightStrings);
  const { list, running, change, isCreating, name, setName, toggle, create } = useHighlightChoices(storyId);
  const [isNaming, setNaming] = useState(false);
  // Used for both the check and the request: "  Summer " is created as "Summer", and a name of
  // spaces alone counts as empty.
  const title = name.trim();
  // Must stay below the hooks, since React needs the same hooks to run on each render.
  if (list.status === 'loading') return <LoadingState />;

  // Resets both halves of the naming state, the flag kept here and the name kept in the hook.
  // Without the second, the old name would be back when the field is next opened.
  function endNaming() {
    setNaming(false);
    setName('');
  }

  // The keyboard's done key comes here too and is not stopped by the disabled button, so the title
  // is checked again. `endNaming` is handed to `create` rather than called here, which leaves the
  // typed name in place until `create` calls it.
  function submit() {
    if (title) create(title, endNaming);
  }

  // A failed list adds the retry below whatever rows there are, and the row for a new highlight
  // stays usable.
  return (
    <Form sending={change} title={strings.hlAdd}>
      {!isNaming ? (
        <ListRow title={strings.hlNew} leading={<NewHighlightCircle />} onPress={() => setNaming(true)} />
      ) : (
        <View style={styles.form}>
          <BrandField
            autoFocus
            value={name}
            onChangeText={setName}
            placeholder={strings.hlNamePh}
            maxLength={MAX_TITLE_LENGTH}
            returnKeyType="done"
            onSubmitEditing={submit}
            containerStyle={styles.field}
          />
          <View>
            <BrandButton
              small
              title={common.create}
              disabled={!title}
              loading={isCreating}
              onPress={submit}
            />
          </View>
        </View>
      )}
      {list.data?.map((highlight) => (
        <ListRow
          key={highlight.id}
          title={highlight.title}
          subtitle={fill(strings.hlStories, { n: highlight.storyCount })}
          leading={<HighlightCircle cover={highlight.cover} />}
          trailing={
            running === highlight.id ? <ActivityIndicator aria-hidden /> : <Tick isOn={highlight.contains} />
          }
          selected={highlight.contains}
          onPress={() => toggle(highlight)}
        />
      ))}
      {list.status === 'failed' && <ErrorState onRetry={list.reload} />}
    </Form>
  );
}

/**
 * Only shows the state; the press is handled by the row around it. The ring keeps its size when
 * off, so toggling does not shift the row.
 */
function Tick({ isOn }: { isOn: boolean }) {
  return (
    <View style={[styles.tick, isOn && styles.ticked]}>
      {isOn && <Icon name="check" size={16} color={P.onYellow} />}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: '75%' },
  form: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12 },
  field: { flex: 1, marginTop: 0 },
  tick: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 13,
    borderColor: P.mute,
  },
  ticked: { borderColor: P.yellow, backgroundColor: P.yellow },
});
