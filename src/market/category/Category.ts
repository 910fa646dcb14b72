/** A marketplace category. @provisional */
export interface Category {
  id: string;
  name: string;
}
