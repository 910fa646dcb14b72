/*
 * Shows a parent the log of looks at one child, loaded when the tab mounts and drawn by the list
 * that the child's banner uses too.
 */
import { Family } from '@/family/supervision/Family';
import { LogList } from '@/family/supervision/LogList';
import { useLoad } from '@/lib/useLoad';
import { Loaded } from '@/ui/states/Loaded';

import { TabPage } from './TabPage';

export function ChildLog({ childId }: { childId: string }) {
  const log = useLoad([childId], () => Family.accessLog(childId));
  return (
    <TabPage>
      <Loaded source={log}>{(entries) => <LogList entries={entries} />}</Loaded>
    </TabPage>
  );
}
