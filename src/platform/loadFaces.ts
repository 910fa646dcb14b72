import { loadAsync } from 'expo-font';

/** Makes faces ready under these names. Android does not lay a text out again when its face arrives. */
export const loadFaces = (files: Record<string, number>): Promise<void> => loadAsync(files);
