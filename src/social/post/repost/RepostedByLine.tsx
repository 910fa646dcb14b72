/** @provisional The line above a repost. It brings its own gutter. */
export function RepostedByLine(_props: {
  username: string | undefined;
  variant?: 'by' | 'from';
  onPress?: () => void;
}) {
  return null;
}
