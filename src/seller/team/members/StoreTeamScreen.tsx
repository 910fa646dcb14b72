/*
 * Shows the people of one store and offers the caller what their role allows. useTeam supplies the
 * loaded team, the menu for a tapped member and the act of leaving; memberActions decides which
 * rows can be tapped. AddToTeam gets team.reload, so a newly added person appears through the same
 * load that drew the list.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { PersonRow } from '@/seller/team/PersonRow';
import { TeamLoaded } from '@/seller/team/TeamLoaded';
import type { StoreTeamView } from '@/seller/team/teamRecords';
import { teamTexts } from '@/seller/team/teamTexts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { AddToTeam } from './AddToTeam';
import { memberActions } from './memberActions';
import { RolePill } from './RolePill';
import { useTeam } from './useTeam';

export function StoreTeamScreen() {
  const strings = usePack(teamTexts);
  // The route may carry a number, such as 7. Turning it into a string here gives the load key, the
  // server calls and the next screen the same form.
  const storeId = String(useRouteParams(screens.storeTeam).storeId);
  const { team, openMember, leaving } = useTeam(storeId);

  // A missing myRole is worded as 'SELLER', but it opens neither the form nor the leave link, as
  // those compare with exact roles. The owner can add people but has no link to leave.
  const draw = ({ store, myRole, owner, members }: StoreTeamView) => (
    <>
      <Typography variant="eyebrow">{`Zibbo · ${store.name}`}</Typography>
      <Typography>{fill(strings.yourRole, { role: strings[myRole ?? 'SELLER'] })}</Typography>
      <BrandButton
        variant="secondary"
        icon="bar-chart-2"
        title={strings.salesAndCustomers}
        onPress={() => navigate(screens.storeSales, { storeId })}
      />
      <Card>
        {[owner, ...members].map((member) => {
          // A row can be tapped when at least one action is open. For a Manager that means the
          // Sellers: on another Manager newRole is undefined and canRemove is false, so the row
          // stays plain, as the owner's does.
          const { newRole, canRemove } = memberActions(myRole, member);
          return (
            <PersonRow
              key={member.id ?? 'owner'}
              person={member}
              noUsername="—"
              trailing={<RolePill role={member.role} />}
              onPress={newRole || canRemove ? () => openMember(member) : undefined}
            />
          );
        })}
      </Card>
      {members.length === 0 && <Typography color="mute">{strings.noMembers}</Typography>}
      {(myRole === 'OWNER' || myRole === 'MANAGER') && (
        <AddToTeam storeId={storeId} isOwner={myRole === 'OWNER'} onAdded={team.reload} />
      )}
      {(myRole === 'MANAGER' || myRole === 'SELLER') && (
        <TextButton title={strings.leaveLink} onPress={leaving.submit} />
      )}
    </>
  );

  return (
    <BrandScreen title={strings.team} sending={leaving} contentStyle={styles.content}>
      <TeamLoaded source={team} noAccess={strings.noTeamAccess}>
        {draw}
      </TeamLoaded>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 14 } });
