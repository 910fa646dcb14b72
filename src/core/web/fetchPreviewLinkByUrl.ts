import { Parser } from 'htmlparser2';

import { httpClient } from '@/core/http/httpClient';

interface PagePreview {
  title: string;
  description: string;
  image: string[];
  favicon: string;
}

/** The content of the first `meta` element of each property. */
function readMetaProperties(html: string) {
  const contents = new Map<string, string | undefined>();
  new Parser({
    onopentag(name, { property, content }) {
      if (name === 'meta' && property && !contents.has(property)) contents.set(property, content);
    },
  }).end(html);
  return contents;
}

/** A page's preview from its Open Graph tags; null when the page, or one of the three tags, cannot be had. */
export async function fetchPreviewLinkByUrl(url?: string | null): Promise<PagePreview | null> {
  if (!url) return null;
  const page = await httpClient
    .get<string>(url, { headers: { 'User-Agent': 'googlebot' }, responseType: 'text' })
    .catch(() => null);
  if (!page) return null;

  const contents = readMetaProperties(page.data);
  const [title, description, image] = ['title', 'description', 'image'].map((name) =>
    contents.get(`og:${name}`),
  );
  if (title === undefined || description === undefined || image === undefined) return null;
  return { title, description, image: image ? [image] : [], favicon: image };
}
