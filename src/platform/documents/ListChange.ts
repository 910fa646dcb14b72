/** A field value that changes a list in the database itself, so two members writing at once lose nothing. */
export class ListChange {
  readonly kind: 'add' | 'remove';
  readonly items: unknown[];

  constructor(kind: 'add' | 'remove', items: unknown[]) {
    this.kind = kind;
    this.items = items;
  }
}

/** Appends the items that the list does not hold yet. */
export const addToList = (...items: unknown[]) => new ListChange('add', items);

export const removeFromList = (...items: unknown[]) => new ListChange('remove', items);
