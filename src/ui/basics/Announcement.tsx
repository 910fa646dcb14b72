import { Children, isValidElement, useEffect, type ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say the text when it comes or changes. On Android the roles "alert" and "status" alone say nothing. */
export function Announcement({ text }: { text: string }) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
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
