export const SHEET_EYEBROW = 'Corvanta · chat';

/** The same in every language. */
export const groupNotices = {
  uploading: 'Image upload in progress',
  noName: 'Name is required',
  noDescription: 'Description is required',
  tooFewMembers: 'Please add at least two group member',
  creating: 'Please wait creating group',
  created: 'Group created',
  failed: 'Create failed!',
  inactiveUser: 'This user is not active',
};
