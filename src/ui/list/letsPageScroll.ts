/**
 * The `touchAction` option of a gesture that lies in a scrolling page, or the browser will not scroll from it.
 * The detector's own `touchAction` does not do: it is lost whenever the gesture changes.
 */
export const letsPageScroll = 'pan-y';
