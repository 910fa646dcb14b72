/*
 * Draws one source of an article as a row that opens its address. Rows come from
 * splitContentSources, whose label may be empty.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { Source } from './splitContentSources';

/**
 * The host takes the place of an empty label, as title and as spoken name, and the second line is
 * then left out so that it doesn't appear twice. "Agency" stands above "agency.example"; without
 * the label, "agency.example" stands alone.
 */
export function SourceRow({ source: { label, host, url } }: { source: Source }) {
  return (
    <Touchable
      accessibilityRole="link"
      accessibilityLabel={label || host}
      onPress={() => void openWebUrl(url)}
      style={styles.row}
    >
      <Icon name="arrow-up-right" size={18} color={P.redText} />
      <View style={styles.texts}>
        <Typography variant="strong">{label || host}</Typography>
        {label ? (
          <Typography variant="mono" color="mute" numberOfLines={1}>
            {host}
          </Typography>
        ) : null}
      </View>
      <Icon name="chevron-right" size={18} color={P.mute} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  texts: { flex: 1 },
});
