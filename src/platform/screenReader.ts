/*
 * Mirrors the system's screen reader setting in a store: it starts as false, one query corrects
 * that, and change events keep it current.
 */
import { AccessibilityInfo } from 'react-native';

import { createStore, type ReadableStore } from '@/lib/createStore';

const isOn = createStore(false);
AccessibilityInfo.addEventListener('screenReaderChanged', isOn.set);
AccessibilityInfo.isScreenReaderEnabled().then(isOn.set, console.warn);

/** Whether the screen is read aloud. */
export const screenReader: ReadableStore<boolean> = isOn;
