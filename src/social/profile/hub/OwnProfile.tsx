import { GetProfileMe } from '@/core/api/App';
import { keepNewerFields } from '@/core/user/keepNewerFields';
import type { Member } from '@/core/user/Member';
import { mergeIntoUser } from '@/core/user/mergeIntoUser';
import { readUser } from '@/core/user/User';
import { syncLanguageToProfile } from '@/i18n/changeLanguage';
import { readRecord, readText, unwrapData } from '@/lib/read';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useIsWatched } from '@/navigation/useIsWatched';
import { View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { ProfileContent } from './ProfileContent';

export function OwnProfile({ user }: { user: Member }) {
  // The tick and the badges change on the server. Until it answers, the stored record is drawn.
  useLoadWhile(useIsWatched(), async (signal) => {
    const keepNewer = keepNewerFields();
    const record = readRecord(readRecord(unwrapData(await GetProfileMe({}))).user);
    const fresh = readUser(record);
    if (fresh?.id !== user.id || signal.aborted) return;
    // The language is chosen on the phone, and the server writes its mails and pushes in the profile's.
    syncLanguageToProfile(readText(record.lang));
    await mergeIntoUser(user.id, keepNewer(fresh));
  });

  return (
    <View style={brand.screen}>
      <ProfileContent user={user} isOwn />
    </View>
  );
}
