/** One line of the cart. @provisional */
export interface CartItem {
  id: string;
}
