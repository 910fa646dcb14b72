/*
 * Describes the AI store wizard as data: which questions each mode asks and in what order, with
 * keys of the string pack in place of wording. The interview walks the list of its mode by index
 * and files each typed answer under the question's key. The two helpers at the end judge a web
 * address and give the longest answer that a question takes.
 */
import type { AiShopMode } from '@/ai/shop/client/AiStoreDraft';
import type { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import type { StringsOf } from '@/i18n/definePack';
import type { IconName } from '@/ui/icons/Icon';

export type TextKey = keyof StringsOf<typeof zibboAiStrings>;

export interface Question {
  /** Names the answer in the request. */
  key: 'what' | 'audience' | 'style' | 'priceRange' | 'country' | 'notes' | 'url' | 'photos' | 'pdf';
  text: TextKey;
  placeholder?: TextKey;
  required?: true;
  /** The answer may have several lines. */
  long?: true;
  chips?: readonly TextKey[];
}

const STYLE_CHIPS = [
  'styleMinimal',
  'styleElegant',
  'stylePlayful',
  'styleNatural',
  'styleBold',
  'styleTech',
] as const;
const PRICE_CHIPS = ['price1', 'price2', 'price3', 'price4'] as const;

/**
 * These four are shared between modes, so a change here shows in each list that names them.
 */
const AUDIENCE: Question = { key: 'audience', text: 'qAudience', placeholder: 'phAudience' };
const STYLE: Question = { key: 'style', text: 'qStyle', chips: STYLE_CHIPS };
const PRICE: Question = { key: 'priceRange', text: 'qPrice', chips: PRICE_CHIPS };
const NOTES: Question = { key: 'notes', text: 'qNotes', placeholder: 'phNotes', long: true };

/**
 * The order here is the order of asking. The Record type makes a mode without a list a type error.
 * In the pdf list the spread replaces only the text, so that answer is still filed under notes and
 * may have several lines.
 */
export const QUESTIONS_BY_MODE: Record<AiShopMode, readonly Question[]> = {
  interview: [
    { key: 'what', text: 'qWhat', placeholder: 'phWhat', required: true, long: true },
    AUDIENCE,
    STYLE,
    PRICE,
    { key: 'country', text: 'qCountry', placeholder: 'phCountry' },
    NOTES,
  ],
  photos: [
    { key: 'photos', text: 'qPhotos', required: true },
    { key: 'what', text: 'qPhotosWhat', placeholder: 'phWhat' },
    PRICE,
    STYLE,
  ],
  link: [{ key: 'url', text: 'qLink', placeholder: 'phLink', required: true }, AUDIENCE, PRICE, NOTES],
  pdf: [
    { key: 'pdf', text: 'qPdf', required: true },
    { ...NOTES, text: 'qPdfNotes' },
  ],
};

export const WIZARD_MODES = [
  { key: 'interview', icon: 'message-circle', title: 'modeInterview', sub: 'modeInterviewSub' },
  { key: 'photos', icon: 'camera', title: 'modePhotos', sub: 'modePhotosSub' },
  { key: 'link', icon: 'link', title: 'modeLink', sub: 'modeLinkSub' },
  { key: 'pdf', icon: 'file-text', title: 'modePdf', sub: 'modePdfSub' },
] as const satisfies readonly { key: AiShopMode; icon: IconName; title: TextKey; sub: TextKey }[];

const WEB_ADDRESS = /^https?:\/\/\S+\.\S+/i;

export const isWebAddress = (text: string) => WEB_ADDRESS.test(text);

/** How much an answer may hold. */
export const maxLengthOf = ({ key, long }: Question) => (key === 'url' ? 500 : long ? 800 : 200);
