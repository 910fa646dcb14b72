/*
 * Holds the cart's items; the payload of addToCart replaces the whole list, so it must include the
 * items already there.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { CartItem } from '@/market/cart/CartItem';

const initialState: { cartList: CartItem[]; loader: boolean } = { cartList: [], loader: false };

export const addToCart = createAction<CartItem[]>('ADD_TO_CART');

export const cartReducer = createReducer(initialState, (builder) => {
  builder.addCase(addToCart, (state, { payload }) => {
    state.cartList = payload;
  });
});
