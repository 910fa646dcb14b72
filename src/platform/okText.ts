import { createStore } from '@/lib/createStore';

/** On the button of an alert that names none. The translation layer puts it in the app's language. */
export const okText = createStore('OK');
