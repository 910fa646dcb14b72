/*
 * Shows one found service in a card of its own, below the person who offers it if that is known.
 */
import { useIsOwnProfile } from '@/core/format/isOwnProfile';
import { ExtrasCard } from '@/family/extras/ExtrasCard';
import { openMember } from '@/family/extras/openMember';
import { PersonLine } from '@/family/extras/PersonLine';
import { StyleSheet, View } from '@/ui/primitives';

import type { OfferedService } from './OfferedService';
import { ServiceCard } from './ServiceCard';

export function FoundService({ service }: { service: OfferedService }) {
  const { user } = service;
  // Called even without a user, since hooks must run in the same order on each render. The result
  // keeps members from being offered a chat with themselves.
  const isOwn = useIsOwnProfile(user?.id);
  return (
    <View style={styles.result}>
      <ExtrasCard>
        {user && <PersonLine person={user} onPress={() => openMember(user.id)} />}
        <ServiceCard service={service} ownerId={user?.id} isOwn={isOwn} />
      </ExtrasCard>
    </View>
  );
}

const styles = StyleSheet.create({ result: { paddingBottom: 12 } });
