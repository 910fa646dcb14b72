import { toast } from '@/ui/toast';

/** A handler that shows that it ran. */
export const report = (what: string) => () => toast.show(`Pressed: ${what}`);
