export interface Named {
  firstName?: string | null;
  lastName?: string | null;
  displayName?: string | null;
  username?: string | null;
}

const fullName = ({ firstName, lastName }: Named) => `${firstName ?? ''}${lastName ? ` ${lastName}` : ''}`;

/** "Ava Rossi", or whichever of the two names there is. */
export const joinNames = (user?: Named | null): string => fullName(user ?? {}).trim();

/** The name to show for a member; empty when the record holds none. */
export function getName(user?: Named | null): string {
  if (!user) return '';
  return fullName(user) || user.displayName || user.username || '';
}

/** The name as chat documents store it. System lines rely on the trailing blank. */
export function getNameCollection(user?: Named | null): string {
  if (!user) return '...';
  return `${user.firstName ? fullName(user) : (user.username ?? '')} `;
}

export function capitalizeFirstLetter(text?: string | null): string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1) : '';
}
