/** The music attached to a photo or video. Uploads carry the whole record. @provisional */
export interface PostMusic {
  trackId?: string | number;
}
