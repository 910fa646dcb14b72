interface Props {
  placement: string;
  slot?: number;
  variant?: 'feed' | 'card' | 'row';
}

/** Draws the ad served for a placement, and nothing while there is none. @provisional */
export function AdSlot(_props: Props) {
  return null;
}
