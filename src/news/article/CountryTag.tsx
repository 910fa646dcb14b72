/*
 * Draws a small pill with a flag and the country's name in the app language. Reading the language
 * through a hook lets the name follow a change of language.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { FlagDot } from '@/news/countries/FlagDot';
import { countryLabel } from '@/news/embed/countryLabel';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** The country that an article is about. */
export function CountryTag({ country }: { country: string }) {
  const language = useLanguage();
  return (
    <View style={styles.tag}>
      <FlagDot country={country} size={13} />
      <Typography variant="caption" numberOfLines={1} style={styles.name}>
        {countryLabel(country, language)}
      </Typography>
    </View>
  );
}

/**
 * Both the pill and the name may shrink, so a long name is cut to its one line instead of pushing
 * its neighbours out of the row.
 */
const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 999,
  },
  name: { flexShrink: 1 },
});
