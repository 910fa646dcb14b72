import { EyebrowPill } from '@/ui/marks/EyebrowPill';

/** Marks what only plays: no money moves for it. */
export const TestBadge = ({ label }: { label: string }) => <EyebrowPill icon="flag" label={label} />;
