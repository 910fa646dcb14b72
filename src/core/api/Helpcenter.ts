import { mainApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

export const Helpcenter = {
  contactus: (ticket: object) => mainApi.post(EndPoints.contactus, ticket),
};
