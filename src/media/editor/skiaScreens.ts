// The screens that import Skia are reached through this one module, so that it loads only with an editor.
export { MediaFilterEditor } from './filter/MediaFilterEditor';
export { EditImagePage } from './simple/EditImagePage';
