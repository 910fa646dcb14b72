import type { ReactElement } from 'react';

import { fetchRoom } from '@/chat/documents/groupRoomDocs';
import { useLoad } from '@/lib/useLoad';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { DocumentGroupRoom } from './DocumentGroupRoom';

/** Opened by its id alone, as a push names it. `otherwise` is for a group that is not in the document database. */
export function StoredGroup({ id, otherwise }: { id: string; otherwise: ReactElement }) {
  const room = useLoad([id], async () => (await fetchRoom(id)) ?? null);
  if (room.data) return <DocumentGroupRoom chat={room.data} />;
  if (room.data === null) return otherwise;
  return (
    <BrandScreen scroll={false}>
      <Loaded source={room}>{() => null}</Loaded>
    </BrandScreen>
  );
}
