/** One row of the seller's inventory. @provisional */
export interface InventoryRow {
  id: string;
}
