/** A marketplace store. @provisional */
export interface StoreRecord {
  id: string;
  name: string;
}
