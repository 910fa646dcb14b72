/*
 * Lets the member pick a country and saves it as the region of the account. The local pick is what
 * shows, or the stored user's country as long as there is none. Saving sends it, merges the result
 * into the stored user and goes back. If the answer is lost, the account is fetched to see whether
 * the country has changed.
 */
import { useState } from 'react';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { useOwnNews } from '@/accounts/profile/useOwnNews';
import { readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import { answerOr } from '@/core/sending/answerOr';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { loadCountries, saveCountry } from '@/core/user/countryApi';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { FormDropdownSelector } from '@/ui/inputs/FormDropdownSelector';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandSection } from '@/ui/rows/BrandSection';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { outcomeText } from '@/ui/screen/outcomeText';
import { Loaded } from '@/ui/states/Loaded';
import { toast } from '@/ui/toast';

export function ChangeRegionScreen() {
  const common = useStrings();
  const strings = usePack(settingsStrings);
  const user = useCurrentUser();
  const countries = useLoad(['countries'], loadCountries);
  const [picked, setPicked] = useState<string>();
  // Ids are handled as strings here, so those of the list go through String() before they are
  // compared or picked. Without a pick this equals the user's country, which keeps Save disabled.
  const chosenId = picked ?? user?.country;
  // Until something is picked, chosenId follows the stored user, so a country chosen on another
  // phone can still show up here. A pick is never overwritten by it.
  useOwnNews();

  const saving = useSubmit(
    async () => {
      if (!user || !chosenId) return false;
      // The second function confirms the save only when the fetched account has the chosen id.
      // With '7' chosen, a fetched '7' gives '7', and any other country gives undefined.
      const country = await answerOr(saveCountry(chosenId), async () =>
        (await fetchOwnUser())?.country === chosenId ? chosenId : undefined,
      );
      // Merged before the toast and the way back, so that the screen returned to already finds the
      // new country in the store.
      await mergeIntoUser(user.id, { country });
      toast.show(strings.regionUpdated);
      return true;
    },
    {
      what: ['region'],
      onError(failure) {
        // The text may come in either field; message wins when both are there.
        const { message, error } = readFailure(failure).body;
        const said = readText(message ?? error);
        // The server's words are shown only if they hold no code. A bare code, or no text at all,
        // gives way to outcomeText with the screen's own wording.
        toast.show(said && !readCodeInMessage(said) ? said : outcomeText(failure, strings.regionFailed));
      },
      onDone: goBack,
    },
  );

  return (
    <BrandScreen
      title={strings.change_region}
      sending={saving}
      right={
        <BrandHeaderAction
          title={common.save}
          disabled={chosenId === user?.country}
          loading={saving.busy}
          onPress={saving.submit}
        />
      }
    >
      <Loaded source={countries}>
        {(items) => (
          <BrandSection title={strings.country}>
            <View style={styles.field}>
              <FormDropdownSelector
                label={strings.selectCountry}
                title={strings.country}
                items={items}
                selected={items.find(({ id }) => String(id) === chosenId)}
                onValueChange={({ id }) => setPicked(String(id))}
              />
            </View>
          </BrandSection>
        )}
      </Loaded>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ field: { marginTop: 10 } });
