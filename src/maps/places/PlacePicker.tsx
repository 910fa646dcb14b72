/*
 * Lets a member find a place and hands the stored version of it to the caller. The typed text and
 * the position together form a key for useFound: enough text searches, otherwise a known position
 * lists what is nearby, and with neither there is nothing to list. PickerChoices starts the two
 * position actions, locating and sending, which share the position state with the lists. A tapped
 * row goes through selectPlace first, since onPick needs a place with an id. Errors from these
 * sources end up in a single line of text.
 */
import { useEffect, useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useFound } from '@/lib/useFound';
import { useIsMounted } from '@/lib/useIsMounted';
import { useSubmit } from '@/lib/useSubmit';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';

import { currentPosition, explainLocationOff, type GeoPosition } from './devicePosition';
import { LocationOffError } from './LocationDeniedError';
import { PickerChoices, type PickerMode } from './PickerChoices';
import type { Place, StoredPlace } from './Place';
import { PlaceRow } from './PlaceRow';
import { nearbyPlaces, searchPlaces, selectPlace } from './placesApi';
import { placeStrings } from './placeStrings';

/**
 * Counted after trimming, so "a " has length 1 and is not yet a search, while "ab" is.
 */
const MIN_LENGTH = 2;
const PAUSE_MS = 450;

type Props = PickerMode & {
  visible: boolean;
  onClose: () => void;
  /** The sheet stays open until its caller hides it. */
  onPick: (place: StoredPlace) => void;
};

export function PlacePicker({ visible, onClose, onPick, ...choices }: Props) {
  const { plcChatLocation } = useStrings();
  const { plcAddPlace } = usePack(placeStrings);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={choices.mode === 'post' ? plcAddPlace : plcChatLocation}
      height="90%"
    >
      <PlaceSearch onPick={onPick} choices={choices} />
    </Sheet>
  );
}

/**
 * Undefined when the failure carries no server message, which the choice of text below treats as
 * false.
 */
const isRateLimited = (error: unknown) => readFailure(error).serverMessage?.includes('RATE_LIMIT');

// It is mounted anew at each opening, so a position never outlives the sheet.
function PlaceSearch({ onPick, choices }: Pick<Props, 'onPick'> & { choices: PickerMode }) {
  const language = useLanguage();
  const strings = usePack(placeStrings);
  const [text, setText] = useState('');
  const [position, setPosition] = useState<GeoPosition | null>(null);
  const [picking, setPicking] = useState<Place>();
  // What arrives after the sheet was closed is not wanted any more, also when it was opened anew.
  const isOpen = useIsMounted();

  const term = text.trim();
  const isSearch = term.length >= MIN_LENGTH;
  // Stays null without a position. The key is then null too, unless a search is typed.
  const where = position && `${position.lat},${position.lng}`;
  const key = isSearch ? `${term}@${where}` : where;
  // The pause of 450 ms applies to typed searches, so that not every keystroke has to become a
  // request. Nearby places depend on no typing and get no delay.
  const search = useFound(key, isSearch ? PAUSE_MS : 0, () => {
    if (isSearch) return searchPlaces(term, position, language);
    return position ? nearbyPlaces(position, language) : Promise.resolve([]);
  });
  const { found: places = [] } = search;

  useEffect(() => {
    // The member has asked for nothing yet, so neither a prompt nor a failure is shown.
    currentPosition(false).then(setPosition, () => undefined);
  }, []);

  // Passing true marks a request the member made by tapping, unlike the silent attempt at
  // mounting. When location is off, explainLocationOff takes over.
  const locating = useSubmit(
    async () => setPosition(await currentPosition(true)),
    (error) => error instanceof LocationOffError && explainLocationOff(error),
  );
  const sending = useSubmit(
    async () => {
      // A position that is already known avoids asking again. Storing it also fills the list of
      // nearby places, even if nothing is sent in the end.
      const known = position ?? (await currentPosition(true));
      setPosition(known);
      // The known position may date from when the sheet opened, so a newer one is tried for. If
      // that fails, null makes the next line fall back to the known one instead of failing the
      // whole action.
      const fresh = await currentPosition(false).catch(() => null);
      const sent = fresh ?? known;
      // Checked after the waiting, not before, because the sheet may have closed meanwhile. The
      // test of the mode is also what gives access to onSendCurrent.
      if (sent && isOpen() && choices.mode !== 'post') choices.onSendCurrent(sent);
    },
    (error) => error instanceof LocationOffError && explainLocationOff(error),
  );
  const pick = useSubmit(
    async (place: Place) => {
      // Marks the tapped row as busy. It is cleared in finally, so a failed attempt doesn't leave
      // the spinner running.
      setPicking(place);
      const stored = await selectPlace(place).finally(() => setPicking(undefined));
      // Without a stored place there is no id to pass on. Throwing turns this into an ordinary
      // error of pick, so onPick is not called and the member sees a message.
      if (!stored) throw new Error('The place was not stored');
      return stored;
    },
    { isStep: true, onDone: onPick },
  );

  // Errors of earlier actions no longer fit once the text changes. The error of the search itself
  // is not cleared here, since it belongs to useFound.
  function changeText(next: string) {
    setText(next);
    for (const { clearError } of [locating, sending, pick]) clearError();
  }

  // LocationOffError is skipped because explainLocationOff has already dealt with it, and a red
  // line would report it twice.
  const positionError = [locating.error, sending.error].find(
    (error) => error !== undefined && !(error instanceof LocationOffError),
  );
  const placesError = pick.error ?? search.error;
  // The first match wins: a position failure, then a rate limit, then any other failure to load or
  // store places. Without an error the value is false and no text is drawn.
  const problem = positionError
    ? strings.plcLocationError
    : isRateLimited(placesError)
      ? strings.plcSlowDown
      : placesError !== undefined && strings.plcLoadError;

  return (
    <Form sending={pick} title={choices.mode === 'post' ? strings.plcAddPlace : undefined}>
      <SearchInput
        value={text}
        onChangeText={changeText}
        placeholder={choices.mode === 'post' ? strings.plcSearchAny : strings.plcSearchPlaceholder}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.search}
      />
      <PickerChoices
        {...choices}
        isSearch={isSearch}
        position={position}
        sending={sending}
        locating={locating}
      />
      {(isSearch || position) && (
        <Typography variant="eyebrow" style={styles.section}>
          {isSearch ? strings.plcResults : strings.plcNearby}
        </Typography>
      )}
      {problem ? <Typography color="redText">{problem}</Typography> : null}
      {places.map((place) => (
        <PlaceRow
          key={place.providerId}
          place={place}
          busy={picking?.providerId === place.providerId}
          disabled={pick.busy}
          onPress={() => pick.submit(place)}
        />
      ))}
      {places.length > 0 && (
        <Typography variant="caption" color="mute" center style={styles.section}>
          {strings.plcOsmCredit}
        </Typography>
      )}
      {places.length === 0 && search.loading && <LoadingState />}
      {places.length === 0 && !search.loading && isSearch && !problem && (
        <EmptyState title={strings.plcNoResults} />
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ search: { marginBottom: 8 }, section: { marginVertical: 10 } });
