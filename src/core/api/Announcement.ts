/*
 * Fetches announcements by limit and offset in one language, and reports one as opened.
 */
import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';

export const Announcement = {
  list: (limit: number, offset: number, lang: string) =>
    mainApi.get('announcement', { params: { limit, offset, lang } }),
  markOpened: (announcementId: string) => mainApi.post(apiPath`announcement/${announcementId}/opened`),
};
