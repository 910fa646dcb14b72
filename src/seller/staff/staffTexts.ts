import { definePack } from '@/i18n/definePack';

/** These screens read the same in every language. */
export const staffTexts = definePack(
  {
    en: {
      edit: 'Edit',
      remove: 'Remove',
      removeQuestion: 'Are you sure you would like to remove this sub-account?',
      removeWarning: 'Attention! The operation cannot be restored.',
      addStaff: 'Add Staff',
      email: 'Email',
      username: 'Username',
      storePermissions: 'Store permissions',
      managePermissions: 'Manage permissions for:',
      allStores: 'All stores',
      invite: 'Invite',
      sent: 'Email sent Succsessfully',
      notSent: 'Email Sent Unsuccessful',
      editPermissions: 'Edit permissions',
      editHint: 'Edit permissions for your staff. Add or remove features they can have access to.',
      addedOn: 'Added on:',
      emailIs: 'Email:',
    },
  },
  { limited: true },
);
