/*
 * Gives each studio mode its icon and the string-pack keys for its label, prompt and suggestions.
 * The type check at the end demands an entry for every mode while the literal keys stay exact for
 * lookups. Montage has an empty list, so readers need no special case for missing suggestions.
 */
import type { AiVideoMode } from '@/ai/video/AiVideo';
import type { IconName } from '@/ui/icons/Icon';

/** The modes in the order in which the studio offers them, with the keys of their texts. */
export const MODES = {
  animate: {
    label: 'aivModeAnimate',
    icon: 'image',
    prompt: 'aivPrompt',
    suggestions: ['aivSugAnimate1', 'aivSugAnimate2', 'aivSugAnimate3', 'aivSugAnimate4'],
  },
  edit: {
    label: 'aivModeEdit',
    icon: 'video',
    prompt: 'aivPromptEdit',
    suggestions: ['aivSugEdit1', 'aivSugEdit2', 'aivSugEdit3', 'aivSugEdit4'],
  },
  text: {
    label: 'aivModeText',
    icon: 'type',
    prompt: 'aivPromptText',
    suggestions: ['aivSugText1', 'aivSugText2', 'aivSugText3', 'aivSugText4'],
  },
  product: {
    label: 'aivModeProduct',
    icon: 'shopping-bag',
    prompt: 'aivPrompt',
    suggestions: ['aivSugProduct1', 'aivSugProduct2', 'aivSugProduct3'],
  },
  montage: { label: 'aivModeMontage', icon: 'layers', prompt: 'aivPrompt', suggestions: [] },
} as const satisfies Record<
  AiVideoMode,
  { label: string; icon: IconName; prompt: string; suggestions: readonly string[] }
>;

/**
 * Spelled out because `Object.keys` would give plain strings. The compiler does not compare the
 * two, so a new mode has to be added here as well, in the same place.
 */
export const MODE_NAMES = ['animate', 'edit', 'text', 'product', 'montage'] as const;
