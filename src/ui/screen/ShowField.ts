import { createContext } from 'react';
import type { ViewInstance } from 'react-native';

/** Scrolls the form around a field to it. */
export const ShowField = createContext<(field: ViewInstance | null) => void>(() => undefined);
