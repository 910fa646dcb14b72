/*
 * Lays out the companies found as a row of chips that scrolls sideways, with the industry, or else
 * the headquarters, under the name.
 */
import type { CorvInCompany } from '@/jobs/client/CorvInCompany';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

export function CompanyStrip({ companies }: { companies: CorvInCompany[] }) {
  // A company without an id cannot be opened, so its chip gets no press handler, and its key comes
  // from its place: `at-2` for the third. Taps reach the chips while the keyboard is still up from
  // typing the search.
  return (
    <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.strip}>
      {companies.map(({ id, name, logoUrl, industry, headquarters }, index) => (
        <ListRow
          key={id ?? `at-${index}`}
          title={name}
          subtitle={industry ?? headquarters}
          subtitleLines={1}
          leading={<InitialAvatar uri={logoUrl} name={name} size={40} />}
          onPress={id ? () => navigate(screens.corvinCompany, { companyId: id }) : undefined}
          style={styles.chip}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8 },
  chip: { width: 190, paddingHorizontal: 10, borderRadius: 16, backgroundColor: P.surface },
});
