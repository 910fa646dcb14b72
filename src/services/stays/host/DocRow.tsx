/*
 * Draws a card with a document's name, a line that tells whether a file is there, and a button to
 * choose one. It keeps no state: the caller passes both flags, and a press calls `onPick`, so the
 * line changes once the caller renders again with new flags.
 */
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { RequiredMark } from '@/ui/inputs/RequiredMark';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { hostStrings } from './hostStrings';

interface Props {
  label: string;
  /** The server has one already. */
  existing: boolean;
  /** One was picked in this visit. */
  chosen: boolean;
  onPick: () => void;
}

/** A document that a host has to show. */
export function DocRow({ label, existing, chosen, onPick }: Props) {
  const strings = usePack(hostStrings);
  // A file chosen now goes before one on the server, so with both flags true the row reads
  // `fileChosen`. With neither, the text is empty and the caption is left out.
  const state = chosen ? strings.fileChosen : existing ? strings.fileLoaded : '';
  return (
    <Card style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.label}>
          <Typography variant="strong" style={styles.labelText}>
            {label}
          </Typography>
          <RequiredMark />
        </View>
        {state ? <Typography variant="caption">{state}</Typography> : null}
      </View>
      <BrandButton
        small
        variant="ghost"
        title={strings.chooseFile}
        accessibilityLabel={`${strings.chooseFile}: ${label}`}
        onPress={onPick}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  label: { flexDirection: 'row', gap: 4 },
  labelText: { flexShrink: 1 },
});
