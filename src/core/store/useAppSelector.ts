/*
 * Binds `useSelector` to `RootState`, so that selectors needn't annotate their state.
 */
import { useSelector } from 'react-redux';

import type { RootState } from './rootReducer';

export const useAppSelector = useSelector.withTypes<RootState>();
