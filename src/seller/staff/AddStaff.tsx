/*
 * Gathers whom to invite, for which store and with which rights, and sends it all as one request.
 * The two mode rows share a single invitee, so at most one of them holds text, while the store and
 * the right ids are kept beside it. The three values and the submission carry the same name, WHAT,
 * which ties the unsaved input to the request that sends it. A successful send shows a toast and
 * then goes back.
 */
import { useState } from 'react';

import { type StaffAccessBody, SubAccounts } from '@/core/api/SubAccounts';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readList } from '@/lib/read';
import { useAtStake } from '@/lib/useAtStake';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { CustomDropdown } from '@/market/catalogue/controls/CustomDropdown';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack } from '@/navigation/navigate';
import { ALL_STORES, storeChoices } from '@/seller/kit/storeChoices';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { mayRepeat } from '@/ui/screen/mayRepeat';
import { outcomeText } from '@/ui/screen/outcomeText';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { ModeRow } from './ModeRow';
import { PermissionTaskRow } from './PermissionTaskRow';
import { readPermissionTask } from './staffRecords';
import { staffStrings } from './staffStrings';
import { staffStyles } from './staffStyles';
import { staffTexts } from './staffTexts';

const WHAT = ['staff invitation'];

/**
 * Decides only which row shows the name: the request carries it in its email field in both modes.
 */
type InviteMode = 'email' | 'username';

export function AddStaff() {
  const { cancel } = useStrings();
  const strings = usePack(staffStrings);
  const texts = usePack(staffTexts);
  const stores = useSellerStores();
  const tasks = useLoad(['permission-catalogue'], async () =>
    readList(await SubAccounts.registerPermission(), readPermissionTask),
  );
  // Undefined until a row is chosen or typed in. Mode and name are set together, so typing in one
  // row empties the other.
  const [invitee, setInvitee] = useState<{ mode: InviteMode; name: string }>();
  const [storeId, setStoreId] = useState(ALL_STORES);
  // Ids from all tasks in one list, in the order they were chosen.
  const [updatepermissionIds, setPermissionIds] = useState<string[]>([]);

  useAtStake(WHAT, invitee, 'invitee');
  useAtStake(WHAT, storeId, 'store');
  useAtStake(WHAT, updatepermissionIds, 'permissions');

  // Works on the latest list rather than the rendered one, so two quick presses both count. From
  // ['13'], toggling '31' gives ['13', '31'], and toggling '13' then leaves ['31'].
  const toggle = (id: string) =>
    setPermissionIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));

  const sending = useSubmit(
    async () => {
      const invitation: StaffAccessBody | Record<string, never> = invitee
        ? { email: invitee.name, deletepermissionIds: [], updatepermissionIds, storeIds: [storeId] }
        : {};
      // The toast waits for the answer, so a rejected request goes to onError without claiming
      // success.
      await SubAccounts.sendEmail(invitation);
      toast.show(texts.sent);
    },
    {
      what: WHAT,
      mayRepeat,
      onError: (error) => toast.show(outcomeText(error, texts.notSent)),
      onDone: goBack,
    },
  );

  // Called as a function, not rendered as a component: a component declared in here would be a new
  // type on each render, and its text field would be remounted and lose focus.
  const rowFor = (mode: InviteMode, label: string) => {
    const isChosen = invitee?.mode === mode;
    // A press on the row that is already chosen is ignored, because choosing starts with an empty
    // name and would wipe what was typed.
    return (
      <ModeRow
        label={label}
        isChosen={isChosen}
        value={isChosen ? invitee.name : ''}
        onChoose={() => !isChosen && setInvitee({ mode, name: '' })}
        onChangeText={(name) => setInvitee({ mode, name })}
      />
    );
  };

  return (
    <BrandScreen sending={sending} title={texts.addStaff} contentStyle={staffStyles.page}>
      <Typography color="mute">{strings.staffmember}</Typography>
      <Typography role="heading" variant="heading">
        {strings.invite}
      </Typography>
      {rowFor('email', texts.email)}
      {rowFor('username', texts.username)}
      <Typography role="heading" variant="heading">
        {texts.storePermissions}
      </Typography>
      <View style={staffStyles.store}>
        <Typography>{texts.managePermissions}</Typography>
        <CustomDropdown
          options={storeChoices(texts.allStores, stores.data)}
          onSelect={({ value }) => setStoreId(value)}
        />
      </View>
      <Loaded source={tasks}>
        {(catalogue) =>
          catalogue.map((task) => (
            <PermissionTaskRow
              key={task.name}
              task={task}
              chosenIds={updatepermissionIds}
              onToggle={toggle}
            />
          ))
        }
      </Loaded>
      <View style={staffStyles.buttons}>
        <BrandButton title={cancel} variant="ghost" staysOpen onPress={goBack} />
        <BrandButton title={texts.invite} loading={sending.busy} onPress={() => sending.submit()} />
      </View>
    </BrandScreen>
  );
}
