export interface TabProps {
  /** A tab that is not current draws nothing, but keeps its list and follows the socket. */
  isCurrent: boolean;
  search: string;
}
