// Everything that imports Skia is reached through this one module, so that it loads only with an editor.
export { MediaFilterEditor } from './filter/MediaFilterEditor';
export { EditImagePage } from './simple/EditImagePage';
export { composeOverImage, exportPhotoStory } from '@/social/stories/editor/output/exportPhotoStory';
