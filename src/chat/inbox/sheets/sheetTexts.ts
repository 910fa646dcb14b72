export const SHEET_EYEBROW = 'Corvanta · chat';

/** The same in every language. */
export const groupNotices = {
  noName: 'Name is required',
  noDescription: 'Description is required',
  tooFewMembers: 'Please add at least two group member',
  created: 'Group created',
  failed: 'Create failed!',
  inactiveUser: 'This user is not active',
};
