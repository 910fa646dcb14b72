/*
 * Holds the texts around highlights as one pack, read with usePack in components and with getPack
 * outside them. Double braces mark a value to fill in: with the name Dunes, hlAdded becomes "Added
 * to Dunes". Tests find controls by these words, such as 'Move down'.
 */
import { definePack } from '@/i18n/definePack';

export const highlightStrings = definePack({
  en: {
    hlAdd: 'Add to Highlights',
    hlNew: 'New Highlight',
    hlNamePh: 'Highlight name',
    hlCreate: 'Create',
    hlStories: '{{n}} stories',
    hlAdded: 'Added to {{name}}',
    hlRemoved: 'Removed from {{name}}',
    hlError: 'Something went wrong, try again.',
    hlEmpty: 'This Highlight is empty',
    hlEmptyOwn: "Add your stories to Highlights from the story's ⋯ menu.",
    hlMore: 'More options',
    hlEdit: 'Edit Highlight',
    hlRemoveStory: 'Remove from Highlight',
    hlDelete: 'Delete Highlight',
    hlDeleteConfirm: 'Delete the Highlight "{{name}}"? Your stories stay in your archive.',
    hlDeleteYes: 'Delete',
    hlCancel: 'Cancel',
    hlSave: 'Save',
    hlRename: 'Rename',
    hlSetCover: 'Use as cover',
    hlMoveUp: 'Move up',
    hlMoveDown: 'Move down',
  },
});
