/*
 * Shows one staff member with the rights they hold, by section, and lets the seller change them.
 * The route gives the user id, useStaffAccess turns it into the details and the functions that
 * change them, and each TaskSection reports a press straight to grant or revoke. A pressed chip
 * therefore sends its change without waiting for the update button.
 */
import dayjs from 'dayjs';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Avatar } from '@/ui/images/Avatar';
import { View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { staffStyles } from './staffStyles';
import { staffTexts } from './staffTexts';
import { TaskSection } from './TaskSection';
import { useStaffAccess } from './useStaffAccess';

export function EditPermissions() {
  const { data: userId } = useRouteParams(screens.EditPermissions);
  const strings = useStrings();
  const texts = usePack(staffTexts);
  // grant and revoke have the signature that TaskSection calls: the section's title, then a list
  // of ids.
  const { details, save, grant, revoke } = useStaffAccess(userId);

  // The date is formatted only when there is one, since dayjs(undefined) means now and would show
  // today as the day of joining. 5 March 2024 reads 05-03-2024.
  return (
    <BrandScreen title={texts.editPermissions} contentStyle={staffStyles.page}>
      <Typography color="mute">{texts.editHint}</Typography>
      <Loaded source={details}>
        {({ userName, email, createdAt, permissions }) => (
          <>
            <ListRow title={userName} leading={<Avatar size={45} />} />
            <Typography>
              {texts.addedOn} {createdAt && dayjs(createdAt).format('DD-MM-YYYY')}
            </Typography>
            <Typography>
              {texts.emailIs} {email}
            </Typography>
            <Typography role="heading" variant="heading">
              {texts.storePermissions}
            </Typography>
            {Object.entries(permissions).map(([title, tasks]) => (
              <TaskSection
                key={title}
                title={title}
                tasks={tasks}
                onSelectedTasksChange={grant}
                onUnselectedTasksChange={revoke}
              />
            ))}
          </>
        )}
      </Loaded>
      <View style={staffStyles.buttons}>
        <BrandButton title={strings.cancel} variant="ghost" onPress={goBack} />
        <BrandButton title={strings.update} onPress={() => save()} />
      </View>
    </BrandScreen>
  );
}
