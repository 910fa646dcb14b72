/*
 * Describes help topics in two forms that share one shape. Written content holds text pairs and
 * gates, while the screens get plain strings in one language.
 */
import type { RouteName } from '@/navigation/RouteParams';
import type { IconSource } from '@/ui/icons/Icon';

export interface HelpAction<Text = string> {
  label: Text;
  screen: RouteName;
  params?: object;
}

export interface HelpItem<Text = string> {
  id: string;
  q: Text;
  a: Text;
  action?: HelpAction<Text>;
}

export interface HelpCategory<Text = string, Item = HelpItem> {
  id: string;
  icon: IconSource;
  title: Text;
  sub: Text;
  items: Item[];
}

export type TextPair = readonly [english: string, italian: string];

export interface Gated {
  /** Left out while this answers false. */
  gate?: () => boolean;
}

/**
 * Gates are possible on the category and on each question.
 */
export type HelpCategoryDef = HelpCategory<TextPair, HelpItem<TextPair> & Gated> & Gated;
