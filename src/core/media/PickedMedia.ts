/** A local file before its upload. @provisional */
export interface PickedMedia {
  path: string;
}
