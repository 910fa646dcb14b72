/*
 * Binds `useDispatch` to the store's `AppDispatch` type for components.
 */
import { useDispatch } from 'react-redux';

import type { AppDispatch } from './AppThunk';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
