import { marketApi } from '@/core/http/apiClient';
import { refusePage } from '@/core/http/requireRecord';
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
  getSubAccounts: () => marketApi.get(EndPoints.subAccounts).then(refusePage),
  registerPermission: () => marketApi.get(EndPoints.register_permission).then(refusePage),
  sendEmail: (invitation: StaffAccessBody | Record<string, never>) =>
    marketApi.post(EndPoints.sendEmail, invitation).then(refusePage),
  getStaffDetails: (userId: string) => marketApi.get(apiPath`subaccounts/${userId}`).then(refusePage),
  updateStaff: (access: StaffAccessBody) => marketApi.put(EndPoints.subAccounts, access).then(refusePage),
};
