/** A customer of the seller. @provisional */
export interface Customer {
  id: string;
}
