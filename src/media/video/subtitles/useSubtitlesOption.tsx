/*
 * Offers a switch for picked files that can carry subtitles, and starts subtitles once their post
 * is published. The caller holds the on/off state, and `wrap` uses the choice of the render it was
 * called in.
 */
import { attemptAsync } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { readId, readRecord } from '@/lib/read';
import { Chip } from '@/ui/buttons/Chip';

import { canSubtitle, type PickedFile } from './canSubtitle';
import { startSubtitles } from './startSubtitles';
import { subtitleStrings } from './subtitleStrings';

/** The composer's "Add subtitles" switch. `wrap` makes its "published" callback act on the choice. */
export function useSubtitlesOption(
  files: readonly PickedFile[],
  isOn: boolean,
  onChange: (isOn: boolean) => void,
) {
  const strings = usePack(subtitleStrings);
  const applies = canSubtitle(files);
  // A choice left on stops counting once the picked files no longer qualify, and `wrap` then hands
  // back the callback untouched.
  const active = applies && isOn;

  function wrap<Published>(onPublished: (post: Published) => unknown, openEditor = true) {
    if (!active) return onPublished;
    return async (post: Published) => {
      // The post is out, whatever becomes of the composer's own follow-up.
      await attemptAsync(async () => onPublished(post));
      // Without a readable id there is no post to start subtitles for, so nothing is started.
      const postId = readId(readRecord(post).id);
      if (postId) startSubtitles(postId, { openEditor, justPublished: true });
    };
  }

  const chip = applies ? (
    <Chip
      role="switch"
      aria-checked={isOn}
      selected={isOn}
      icon={{ type: 'MaterialIcons', name: 'closed-caption' }}
      label={strings.subAdd}
      onPress={() => onChange(!isOn)}
    />
  ) : null;

  return { chip, wrap, active };
}
