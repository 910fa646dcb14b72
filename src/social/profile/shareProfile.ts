import { joinNames } from '@/core/format/names';
import { Link, generateShortLink } from '@/core/links/shareLinks';
import type { Member } from '@/core/user/Member';
import { share } from '@/platform/share';

export async function shareProfile({ id, firstName = '', lastName = '', username }: Member): Promise<void> {
  const link = generateShortLink(Link.profile, id);
  await share
    .text({ title: joinNames({ firstName, lastName }), message: username ? `@${username} ${link}` : link })
    .catch(() => {
      // Closing the share sheet also counts as a failure.
    });
}
