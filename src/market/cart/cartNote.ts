import { setTyped } from '@/lib/typedTexts';

/** The way from the cart to the checkout, which takes the note for the seller along. */
export const TO_CHECKOUT = ['cart-checkout'];

/** The order that the note was written for is paid. The cart may still be open, and sell the next one. */
export const clearCartNote = () => setTyped(TO_CHECKOUT, '', '');
