import { element } from './element';

/** A round picture (or an initial) beside a title and a line of detail. */
export function avatarAndLines(picture: string | undefined, title: string, detail = ''): Node[] {
  return [
    picture
      ? element('img', { className: 'device-avatar', src: picture, alt: '' })
      : element('div', { className: 'device-avatar', ariaHidden: 'true' }, title.charAt(0)),
    element(
      'div',
      { className: 'device-lines' },
      element('strong', { dir: 'auto' }, title),
      element('span', { dir: 'auto' }, detail),
    ),
  ];
}
