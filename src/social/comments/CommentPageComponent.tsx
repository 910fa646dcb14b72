/** @provisional The comments of a post, inside a sheet. */
export function CommentPageComponent(_props: {
  id: string;
  close: () => void;
  onSaved?: () => void;
  onDeleteComment?: () => void;
}) {
  return null;
}
