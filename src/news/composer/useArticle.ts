import { typedTexts } from '@/lib/typedTexts';
import { keyOfWhat } from '@/lib/underWay';
import { useStore } from '@/lib/useStore';
import { useTyped } from '@/lib/useTyped';
import { files } from '@/platform/files';

import type { ArticleForm, UnansweredTry } from './publishArticle';

/** There is one article in the making at a time. */
export const ARTICLE = ['news article'];

type ArticleMedia = ArticleForm['media'][number];

type TypedArticle = Omit<ArticleForm, 'country'> & {
  /** Undefined until the member chooses, also when they choose none. */
  country?: string | null;
  unanswered: readonly UnansweredTry[];
};

const EMPTY: TypedArticle = {
  mode: 'anonymous',
  title: '',
  content: '',
  pseudonym: '',
  category: '',
  media: [],
  what: '',
  when: '',
  where: '',
  unanswered: [],
};

const FIELD = 'article';
const TEXTS = ['title', 'content', 'pseudonym', 'category', 'what', 'when', 'where'] as const;

function heldMedia(): readonly ArticleMedia[] {
  const article = typedTexts.get()[keyOfWhat(ARTICLE)]?.fields[FIELD] as TypedArticle | undefined;
  return article?.media ?? [];
}

// A picked photo tells where it was taken, and any tells of its writer, so none outlives its article on the phone:
// not when it was taken off, published or given up, nor when another member signs in.
let held = heldMedia();
const removed = new WeakSet<ArticleMedia>();
typedTexts.subscribe(() => {
  const now = heldMedia();
  for (const item of held) {
    if (now.some(({ path }) => path === item.path)) continue;
    removed.add(item);
    files.remove(item.path).catch(() => undefined);
  }
  held = now;
});

/** What the member is writing. It outlives its screen only when it is on its way, or did not arrive. */
export function useArticle() {
  const [typed, setArticle] = useTyped(ARTICLE, EMPTY, FIELD);
  const outlivesScreen = useStore(typedTexts, (all) => all[keyOfWhat(ARTICLE)]?.isUnsent === true);
  // After a session that the server ended, the text comes back, and these can't.
  const media = typed.media.filter((item) => !removed.has(item));
  return {
    article: { ...typed, media },
    hasWork: media.length > 0 || TEXTS.some((field) => typed[field].trim() !== ''),
    outlivesScreen,
    change: (fields: Partial<TypedArticle>) => setArticle((now) => ({ ...now, ...fields })),
    replaceMedia: (old: ArticleMedia, next?: ArticleMedia) =>
      setArticle(({ media, ...now }) => ({
        ...now,
        media: media.flatMap((item) => (item === old ? (next ?? []) : item)),
      })),
    addMedia: (item: ArticleMedia) =>
      setArticle(({ media, ...now }) => ({ ...now, media: [...media, item] })),
    discard: () => setArticle(EMPTY),
  };
}
