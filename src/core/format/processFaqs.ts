/** Gives each question the picture and target of its shortcut. The question's own fields win. */
export function processFaqs<Faq extends { id: string }, Shortcut extends object>(
  faqs: readonly Faq[],
  shortcuts: Partial<Record<string, Shortcut>>,
): (Faq & Partial<Shortcut>)[] {
  return faqs.map((faq) => Object.assign<Partial<Shortcut>, Faq>({ ...shortcuts[faq.id] }, faq));
}
