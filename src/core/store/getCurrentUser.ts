import { store } from './store';

/** `useCurrentUser` outside a component. */
export const getCurrentUser = () => store.getState().appReducer.user;
