import { Children, isValidElement, useEffect, type ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';

/** What goes at this moment. The same text in its place, as when one view hands over to the next, is no news. */
let leaving = '';

/** Has a screen reader say the text when it comes or changes. On Android the roles "alert" and "status" alone say nothing. */
export function Announcement({ text }: { text: string }) {
  useEffect(() => {
    if (text && text !== leaving) AccessibilityInfo.announceForAccessibility(text);
    return () => {
      leaving = text;
      queueMicrotask(() => (leaving = ''));
    };
  }, [text]);
  return null;
}

/** What is written in these children, without what their components draw. */
export function wordsIn(children: ReactNode): string {
  const words = Children.toArray(children).map((child) => {
    if (isValidElement<{ children?: ReactNode }>(child)) return wordsIn(child.props.children);
    return typeof child === 'string' || typeof child === 'number' ? String(child) : '';
  });
  return words.filter(Boolean).join(' ');
}
