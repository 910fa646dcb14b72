import {
  readBoolean,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readOneOf,
  readRecord,
  readText,
  readTexts,
} from '@/lib/read';
import { readNewest } from '@/lib/readNewest';

export type AiShopMode = 'interview' | 'photos' | 'link' | 'pdf';
export type AiProductKind = 'physical' | 'digital' | 'service';

export interface AiPicture {
  url: string;
  /** The image model made it. */
  aiGenerated: boolean;
}

export interface AiNameIdea {
  name: string;
  /** Null when nobody could tell. */
  available: boolean | null;
}

export interface AiStoreProduct {
  id: string;
  name: string;
  description: string;
  /** 0 when not set. */
  price: number;
  currency: 'EURO' | 'USD';
  /** The store's when absent. */
  categoryId: number | null;
  kind: AiProductKind;
  condition: 'New' | 'Renewed' | 'Used';
  variants: { name: string; values: string[] }[];
  stock: number;
  /** The seller's own photo. */
  sourcePhotoUrl: string | null;
  photoUrl: string | null;
  /** `photoUrl` was retouched by the image model. */
  photoEnhanced: boolean;
  illustrationUrl: string | null;
  illustrationPrompt: string;
  /** -1 when the marketplace accepted it without naming an id. */
  publishedProductId: number | null;
  removed: boolean;
}

export const READINESS_KEYS = [
  'name',
  'logo',
  'description',
  'category',
  'products',
  'prices',
  'photos',
  'policies',
  'cover',
] as const;

export interface StoreReadiness {
  /** Percent. */
  score: number;
  items: { key: (typeof READINESS_KEYS)[number]; ok: boolean }[];
}

/** The generated store. It is edited on the phone and saved back whole, with whatever else the server put in. */
export interface AiStoreResult {
  name: string;
  names: AiNameIdea[];
  tagline: string;
  description: string;
  logo: AiPicture | null;
  cover: AiPicture | null;
  categoryId: number | null;
  categoryLabel: string;
  /** "digital", "services", or anything else for goods. */
  storeType: string;
  /** Never shortened: image jobs address a product by its place. */
  products: AiStoreProduct[];
  policies: { shipping: string; returns: string; faq: { q: string; a: string }[] };
  readiness?: StoreReadiness;
  launch: { fennikPost: string; pushTitle: string; pushBody: string; videoPrompt: string };
}

export interface AiStoreDraft {
  id: string;
  /** "ready" for any other status. */
  status: 'running' | 'ready' | 'failed' | 'blocked' | 'published' | 'other';
  mode?: AiShopMode;
  createdAt?: string;
  progress?: { stage?: string; done: number; total: number };
  error: string;
  /** Empty when nothing was charged, "refunded" when it was given back; anything else is a payment. */
  charged: string;
  result?: AiStoreResult;
  storeId?: string;
  storeName?: string;
  productsPublished: number;
}

const readPicture = (value: unknown) =>
  readIfRecord(value, ({ url, aiGenerated }): AiPicture | undefined =>
    readText(url) ? { url: String(url), aiGenerated: aiGenerated === true } : undefined,
  ) ?? null;

const readNameIdea = (value: unknown) =>
  readIfRecord(value, ({ name, available }): AiNameIdea | undefined =>
    readText(name) ? { name: String(name), available: readBoolean(available) ?? null } : undefined,
  );

export const readNameIdeas = (value: unknown) => readList(value, readNameIdea);

function readAiProduct(value: unknown): AiStoreProduct {
  const raw = readRecord(value);
  return {
    ...raw,
    ...readTexts(raw, ['id', 'name', 'description', 'illustrationPrompt']),
    ...readNumbers(raw, ['price', 'stock']),
    currency: readOneOf(raw.currency, ['EURO', 'USD']) ?? 'EURO',
    categoryId: readNumber(raw.categoryId) ?? null,
    kind: readOneOf(raw.kind, ['physical', 'digital', 'service']) ?? 'physical',
    condition: readOneOf(raw.condition, ['New', 'Renewed', 'Used']) ?? 'New',
    variants: readList(raw.variants, (variant) => {
      const { name, values } = readRecord(variant);
      return { name: readText(name) ?? '', values: readList(values, readId) };
    }),
    sourcePhotoUrl: readText(raw.sourcePhotoUrl) ?? null,
    photoUrl: readText(raw.photoUrl) ?? null,
    photoEnhanced: raw.photoEnhanced === true,
    illustrationUrl: readText(raw.illustrationUrl) ?? null,
    publishedProductId: readNumber(raw.publishedProductId) ?? null,
    removed: raw.removed === true,
  };
}

export const readAiStoreResult = (value: unknown) =>
  readIfRecord(value, (raw): AiStoreResult => {
    const policies = readRecord(raw.policies);
    return {
      ...raw,
      ...readTexts(raw, ['name', 'tagline', 'description', 'categoryLabel', 'storeType']),
      names: readNameIdeas(raw.names),
      logo: readPicture(raw.logo),
      cover: readPicture(raw.cover),
      categoryId: readNumber(raw.categoryId) ?? null,
      products: readList(raw.products, readAiProduct),
      policies: {
        ...policies,
        ...readTexts(policies, ['shipping', 'returns']),
        faq: readList(policies.faq, (entry) => readTexts(entry, ['q', 'a'])),
      },
      // It is worked out again from what was read.
      readiness: undefined,
      launch: {
        ...readRecord(raw.launch),
        ...readTexts(raw.launch, ['fennikPost', 'pushTitle', 'pushBody', 'videoPrompt']),
      },
    };
  });

/** Undefined for an answer without an id, which says nothing. `known` is the store that the answer may not empty. */
export const readAiStoreDraft = (value: unknown, known?: AiStoreResult) =>
  readIfRecord(value, (raw): AiStoreDraft | undefined => {
    const id = readId(raw.id);
    if (!id) return undefined;
    return {
      id,
      status: readOneOf(raw.status, ['running', 'ready', 'failed', 'blocked', 'published']) ?? 'other',
      mode: readOneOf(raw.mode, ['interview', 'photos', 'link', 'pdf']),
      createdAt: readText(raw.createdAt),
      progress: readIfRecord(raw.progress, (progress) => ({
        stage: readText(progress.stage),
        ...readNumbers(progress, ['done', 'total']),
      })),
      ...readTexts(raw, ['error', 'charged']),
      result: readNewest(known, readAiStoreResult)(raw.result),
      storeId: readId(raw.storeId),
      storeName: readText(raw.storeName),
      productsPublished: readNumber(raw.productsPublished) ?? 0,
    };
  });
