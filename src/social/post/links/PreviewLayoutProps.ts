import type { LinkPreview } from '@/social/post/LinkPreview';

export interface PreviewLayoutProps {
  preview: LinkPreview;
  /** The picture is sensitive and still covered. */
  hidden: boolean;
  onReveal: () => void;
  /** The picture turned out too small to fill a card. */
  isImageSmall: boolean;
  onImageSmall: () => void;
}
