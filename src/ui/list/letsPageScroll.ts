/**
 * Wraps the options of a gesture that lies in a scrolling page, or the browser will not scroll from it.
 * The detector's own `touchAction` does not do: it is lost whenever the gesture changes.
 * Wrapped callbacks do not become worklets by themselves, so mark them.
 */
export const letsPageScroll = <Options>(options: Options): Options => ({ ...options, touchAction: 'pan-y' });
