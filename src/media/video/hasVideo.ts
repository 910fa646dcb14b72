type Files = readonly { mimetype?: string }[] | null | undefined;

/** Any file whose type is given and is not an image counts as a video. -1 when there is none. */
export function firstVideoIndex(files: Files): number {
  return files?.findIndex(({ mimetype }) => mimetype && !mimetype.toLowerCase().includes('image')) ?? -1;
}

export const hasVideo = (post: { files?: Files } | null | undefined) => firstVideoIndex(post?.files) >= 0;
