import { isDarkTheme } from '@/ui/theme/P';
import { pk } from '@/ui/theme/pinkColors';

/** The chat's brand colours. Its "red" is a blue in the dark theme, on purpose. */
export const BRAND = {
  red: isDarkTheme() ? '#4C8DF7' : pk('#DC001E'),
  yellow: pk('#FABE00'),
  ink: pk('#0B0B0B'),
  cream: pk('#F5F0E8'),
  mute: pk('#8A857C'),
};
