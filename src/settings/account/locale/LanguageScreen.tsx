/*
 * Shows eight languages as a radio group and switches the app to the one that is tapped. The code
 * is stored first, then dispatched, then announced in a toast, and the text direction comes last.
 * No state is kept here: the checked row follows useLanguage, so it moves when the language has
 * really changed and not at the tap.
 */
import { setLanguage } from '@/core/storage/preferences';
import { changeLanguageApp } from '@/core/store/slices/languageSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useLanguage } from '@/i18n/appLanguage';
import type { Language } from '@/i18n/languages';
import { onLanguageChangedForDirection } from '@/i18n/textDirection';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

// This screen is in English whatever the language, so that a wrong choice can be undone.
const CHOICES = [
  { code: 'en', english: 'English', native: 'English' },
  { code: 'it', english: 'Italian', native: 'Italiano' },
  { code: 'fr', english: 'French', native: 'Français' },
  { code: 'es', english: 'Spanish', native: 'Español' },
  { code: 'ru', english: 'Russian', native: 'Русский' },
  { code: 'hi', english: 'Hindi', native: 'हिन्दी' },
  { code: 'cn', english: 'Chinese', native: '中文' },
  { code: 'ar', english: 'Arabic', native: 'العربية' },
] as const;

export function LanguageScreen() {
  const current = useLanguage();
  const dispatch = useAppDispatch();

  // With 'en' in use, a tap on Arabic stores 'ar', dispatches 'ar', shows العربية and then passes
  // 'ar' on for the direction.
  async function choose(code: Language, name: string) {
    // A tap on the checked row ends here, without a write, a toast or a look at the direction.
    if (code === current) return;
    // Awaited before the dispatch: if the write fails, nothing below runs, and the app does not
    // show a language that it would have forgotten at the next start.
    await setLanguage(code);
    dispatch(changeLanguageApp(code));
    // This is the native name, which its readers recognise whatever language the app was in
    // before.
    toast.show(name);
    // React Native applies a changed layout direction only after a restart, so by this point the
    // choice has to be stored already.
    onLanguageChangedForDirection(code);
  }

  return (
    <BrandScreen title="Language" contentStyle={styles.content}>
      <BrandSection title="App language">
        <View role="radiogroup" style={styles.list}>
          {CHOICES.map(({ code, english, native }, index) => (
            <Touchable
              key={code}
              role="radio"
              aria-checked={code === current}
              onPress={() => void choose(code, native)}
              style={[
                brand.row,
                styles.row,
                index < CHOICES.length - 1 && brand.rowDivider,
                code === current && styles.currentRow,
              ]}
            >
              <View style={styles.names}>
                <Text style={brand.label}>{native}</Text>
                <Text style={brand.hint}>{english}</Text>
              </View>
              <View style={[styles.marker, code === current && styles.currentMarker]}>
                {code === current && <Icon name="check" size={14} color={P.onRed} />}
              </View>
            </Touchable>
          ))}
        </View>
      </BrandSection>
      <Text style={brand.hint}>Some screens are still being translated and may appear in English.</Text>
    </BrandScreen>
  );
}

/**
 * The list clips its rows, so that the highlight of the first or last one stays inside the rounded
 * corners. The marker is a circle because its radius of 12 is half its width of 24. Its border is
 * there in both states, so checking a row shifts nothing.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  list: { marginTop: 10, marginBottom: 16, borderRadius: 16, backgroundColor: P.surface, overflow: 'hidden' },
  row: { paddingHorizontal: 16 },
  currentRow: { backgroundColor: '#FFF6D6' },
  names: { flex: 1, alignItems: 'flex-start' },
  marker: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  currentMarker: { backgroundColor: P.red },
});
