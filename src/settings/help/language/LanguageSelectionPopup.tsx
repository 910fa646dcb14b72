/*
 * Lets the user pick one of eight languages in a sheet with a save button. The mark starts on the
 * stored language and moves to a row once it is tapped. Each tap goes to the host at once, and the
 * save button then only signals that the user is done, so the host has to remember the last code
 * it was given.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { type Language, LANGUAGE_STORAGE_KEY } from '@/i18n/languages';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { storage } from '@/platform/storage';
import { helpStrings } from '@/settings/help/helpStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { useTheme } from '@/ui/theme/useTheme';

import { LanguageItem } from './LanguageItem';

/**
 * The codes are the values compared with the stored one, so Chinese has to stay "cn" here. Arabic
 * has no flag, and its row is drawn without a picture.
 */
const ROWS: readonly { code: Language; label: string; nativeLabel: string; flag?: string }[] = [
  { code: 'en', label: 'English (default)', nativeLabel: '(English)', flag: 'gb' },
  { code: 'fr', label: 'French', nativeLabel: '(Français)', flag: 'fr' },
  { code: 'hi', label: 'Hindi', nativeLabel: '(हिंदी)', flag: 'in' },
  { code: 'it', label: 'Italian', nativeLabel: '(Italiano)', flag: 'it' },
  { code: 'ru', label: 'Russian', nativeLabel: '(русский)', flag: 'ru' },
  { code: 'es', label: 'Spanish', nativeLabel: '(español)', flag: 'es' },
  { code: 'cn', label: 'Chinese', nativeLabel: '(中国人)', flag: 'cn' },
  { code: 'ar', label: 'Arabic', nativeLabel: '(العربية)' },
];

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /**
   * Called on each tap, before any saving, and possibly several times.
   */
  onSelectLanguage: (code: Language) => void;
  /**
   * Carries no code; the choice is the last one given to `onSelectLanguage`.
   */
  onSave: () => void;
}

/**
 * An empty or missing value counts as English. A failed read is logged and gives `undefined`, so
 * no row is marked until the user taps one.
 */
const loadStoredCode = () =>
  storage.getItem(LANGUAGE_STORAGE_KEY).then(
    (code) => code || 'en',
    (error: unknown) => console.warn('Error loading language:', error),
  );

/** Only reports the choice: storing and applying the language is its host's work. */
export function LanguageSelectionPopup({ isVisible, onClose, onSelectLanguage, onSave }: Props) {
  const { save } = useStrings();
  const { isDark } = useTheme();
  const { Selectlanguage } = usePack(helpStrings);
  const stored = useLoad(['stored-language'], loadStoredCode);
  const { height } = useWindowDimensions();
  // Stays undefined until the first tap, so `tapped ?? stored.data` shows the stored language
  // first. With "it" stored and Arabic tapped, "ar" wins, even if the stored code arrives later.
  const [tapped, setTapped] = useState<Language>();

  function handleSelectLanguage(code: Language) {
    setTapped(code);
    onSelectLanguage(code);
  }

  return (
    <Sheet
      visible={isVisible}
      onClose={onClose}
      title={Selectlanguage}
      height={height}
      footer={
        <BrandButton variant={isDark ? 'secondary' : 'primary'} title={save} onPress={() => onSave()} />
      }
    >
      {ROWS.map(({ code, ...row }) => (
        <LanguageItem
          key={code}
          {...row}
          selected={code === (tapped ?? stored.data)}
          onPress={() => handleSelectLanguage(code)}
        />
      ))}
    </Sheet>
  );
}
