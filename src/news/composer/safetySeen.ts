import { quietStorage } from '@/core/storage/quietStorage';

const KEY = 'corvNews.safetySeen.v1';

/** Whether the safety guide has been accepted on this phone. */
export const hasSeenCorvNewsSafety = async () => (await quietStorage.getText(KEY)) === '1';

export const markCorvNewsSafetySeen = () => quietStorage.setText(KEY, '1');
