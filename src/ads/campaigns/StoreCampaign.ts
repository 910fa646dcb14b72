import { readId, readList, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';

export interface CampaignMedium {
  url: string;
  isPicture: boolean;
}

/** A campaign for products or stores of the marketplace, paid from the seller's balance. */
export interface StoreCampaign {
  id: string;
  campaignName: string;
  status: string;
  createdAt?: string;
  startDate?: string;
  /** Missing when it does not expire. */
  endDate?: string;
  /** Dollars a day. */
  budget?: number;
  keywords: string[];
  /** Set when it is for a store, and not for a product. */
  store?: { name: string };
  picture?: CampaignMedium;
  sales: number;
  order: number;
  click: number;
  conversionRate: number;
}

function readMedium(value: unknown): CampaignMedium | undefined {
  const { url, type } = readRecord(value);
  const address = readText(url);
  return address ? { url: address, isPicture: type === 'IMAGE' } : undefined;
}

export function readStoreCampaign(value: unknown): StoreCampaign | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  const store = readRecord(raw.store);
  const [picture] = [
    ...readList(store.images, readMedium),
    ...readList(readRecord(raw.product).gallery, readMedium),
  ];
  return {
    id,
    picture,
    ...readTexts(raw, ['campaignName', 'status']),
    ...readNumbers(raw, ['sales', 'order', 'click', 'conversionRate']),
    createdAt: readText(raw.createdAt),
    startDate: readText(raw.startDate),
    endDate: readText(raw.endDate),
    budget: readNumber(raw.budget),
    keywords: readList(raw.keywords, readText),
    store: raw.store ? { name: readText(store.name) ?? '' } : undefined,
  };
}
