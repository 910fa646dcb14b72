import { marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';

import { EndPoints } from './EndPoints';

/** What a staff member may do, and where. A list that is absent changes nothing. */
export interface StaffAccessBody {
  /** The address, or a username in its place. */
  email: string;
  deletepermissionIds?: string[];
  updatepermissionIds?: string[];
  /** An invitation may name "all". */
  storeIds: string[];
}

export const SubAccounts = {
  getSubAccounts: () => marketApi.get(EndPoints.subAccounts),
  registerPermission: () => marketApi.get(EndPoints.register_permission),
  sendEmail: (invitation: StaffAccessBody | Record<string, never>) =>
    marketApi.post(EndPoints.sendEmail, invitation),
  getStaffDetails: (userId: string) => marketApi.get(apiPath`subaccounts/${userId}`),
  updateStaff: (access: StaffAccessBody) => marketApi.put(EndPoints.subAccounts, access),
};
