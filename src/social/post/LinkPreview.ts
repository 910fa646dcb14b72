import { isRecord, readBoolean, readId, readText } from '@/lib/read';

/** The preview of one web address in a post, a comment or a message. */
export interface LinkPreview {
  url: string;
  /** "link", "article", "video", "corvanta_post", "corvanta_chat" or "corvanta_group"; any other is drawn as a page. */
  kind?: string;
  /** For our own kinds: the post's id, the chat partner's id or the group's join code. */
  internalId?: string;
  provider?: string;
  siteName?: string;
  domain?: string;
  title?: string;
  description?: string;
  image?: string;
  favicon?: string;
  author?: string;
  authorAvatar?: string;
  sensitive?: boolean;
}

/** `url` stands in for a preview that does not name its own address. */
export function readLinkPreview(preview: unknown, url = ''): LinkPreview | undefined {
  if (!isRecord(preview)) return undefined;
  return {
    url: readText(preview.url) ?? url,
    kind: readText(preview.kind),
    internalId: readId(preview.internalId),
    provider: readText(preview.provider),
    siteName: readText(preview.siteName),
    domain: readText(preview.domain),
    title: readText(preview.title),
    description: readText(preview.content) ?? readText(preview.description),
    image: readText(preview.image),
    favicon: readText(preview.favicon),
    author: readText(preview.author),
    authorAvatar: readText(preview.authorAvatar),
    sensitive: readBoolean(preview.sensitive),
  };
}
