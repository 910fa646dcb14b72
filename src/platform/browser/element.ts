import { installStyles } from './installStyles';

export type Child = Node | string | null | undefined | false;

/** The system's own surfaces are plain DOM, so that they need no host in the app's tree. */
export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
  ...children: Child[]
): HTMLElementTagNameMap[Tag] {
  installStyles();
  const node = Object.assign(document.createElement(tag), properties);
  for (const child of children) if (child) node.append(child);
  return node;
}
