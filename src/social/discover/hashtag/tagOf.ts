/** Lists name a hashtag in either field, with or without its "#". */
export interface NamedTag {
  name?: string;
  hashTagName?: string;
}

export const tagOf = (data: NamedTag | undefined) =>
  (data?.name || data?.hashTagName || '').replaceAll('#', '').trim();
