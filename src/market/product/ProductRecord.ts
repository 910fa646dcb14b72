/** A marketplace product as buyers read it. @provisional */
export interface ProductRecord {
  id: string;
}
