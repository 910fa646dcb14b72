import { definePack } from '@/i18n/definePack';

export const channelStrings = definePack({ en: { createChannel: 'Create channel' } });
