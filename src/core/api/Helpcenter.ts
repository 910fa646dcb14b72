import { mainApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

const UPLOAD_TIMEOUT_MS = 5 * 60_000;

export const Helpcenter = {
  /** `form` holds the file part "media" and the field "mediaType". */
  uploadFileHelpCenter: (form: FormData) =>
    mainApi.put(EndPoints.uploadHelpCenter, form, { timeoutMs: UPLOAD_TIMEOUT_MS }),
  contactus: (ticket: object) => mainApi.post(EndPoints.contactus, ticket),
};
