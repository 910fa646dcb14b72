/** @provisional Covers the seller tabs of a member who may not sell yet. */
export function SellerModeGate() {
  return null;
}
