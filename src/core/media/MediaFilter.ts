/** The look that the media editor gives a video. Uploads carry it unread. @provisional */
export type MediaFilter = object;
