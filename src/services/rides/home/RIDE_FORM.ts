/** What the form sends, and keeps its texts under. */
export const RIDE_FORM = ['ride'];

/** By itself: it does not wait with a request that failed, because by the next try the member may be elsewhere. */
export const RIDE_PICKUP = ['ride-pickup'];
