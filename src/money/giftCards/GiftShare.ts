import { readId, readNumber, readRecord, readText, readTexts } from '@/lib/read';

/** A link through which anybody can take the card. */
export interface GiftShare {
  /** Identifies the link in later calls. */
  token: string;
  /** What the giver is shown: "QXGS-AB12-CD34-EF56". */
  code: string;
  url: string;
  message?: string;
  theme?: string;
  /** "open" while the card can be claimed. */
  status: string;
  cardId?: string;
  image?: string;
}

/** What a code gives before claiming. */
export interface GiftSharePreview {
  token: string;
  code: string;
  theme?: string;
  status: string;
  /** Missing for a giver who stays anonymous. */
  fromName?: string;
  message?: string;
  image?: string;
  value: number;
  currency: string;
  claimedByMe: boolean;
  /** The member's own link. */
  mine: boolean;
}

export function readGiftShare(value: unknown): GiftShare | undefined {
  const share = readRecord(value);
  const token = readText(share.token);
  if (!token) return undefined;
  const card = readRecord(share.card);
  return {
    token,
    ...readTexts(share, ['code', 'url']),
    message: readText(share.message),
    theme: readText(share.theme),
    status: readText(share.status) ?? 'open',
    cardId: readId(card.id),
    image: readText(card.image),
  };
}

export function readGiftSharePreview(value: unknown): GiftSharePreview | undefined {
  const share = readRecord(value);
  const token = readText(share.token);
  if (!token) return undefined;
  const card = readRecord(share.card);
  return {
    token,
    ...readTexts(share, ['code', 'status']),
    theme: readText(share.theme),
    fromName: readText(readRecord(share.from).name),
    message: readText(share.message),
    image: readText(card.image),
    value: readNumber(card.value) ?? 0,
    currency: readText(card.currency) ?? 'USD',
    claimedByMe: share.claimedByMe === true,
    mine: share.mine === true,
  };
}
