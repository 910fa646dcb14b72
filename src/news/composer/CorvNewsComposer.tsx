/*
 * Draws the form for writing an article: how to sign it, title and text, media, testimony, country
 * and category. The values, the picking of media, publishing and cancelling live in useComposer;
 * the fields here show its form and report edits through change. What this component keeps itself
 * is whether the testimony is unfolded and whether the country picker is open. Publishing is
 * shared by the header's button and the screen, so both know when an article is on its way.
 */
import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { CountryPickerModal } from '@/news/countries/CountryPickerModal';
import { countryLabel } from '@/news/embed/countryLabel';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { RequiredMark } from '@/ui/inputs/RequiredMark';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { HeaderTitle } from '@/ui/screen/HeaderTitle';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { composerStrings } from './composerStrings';
import { isVideo } from './scrubMedia';
import { useComposer } from './useComposer';

/**
 * The modes double as keys of composerStrings, so a new one needs a text under the same name. They
 * also have to match the publish modes that the server is sent. The order here is the order of the
 * chips.
 */
const MODES = [
  { mode: 'real', icon: 'user' },
  { mode: 'pseudonym', icon: 'user-x' },
  { mode: 'anonymous', icon: 'eye-off' },
] as const;

export function CorvNewsComposer() {
  const strings = usePack(composerStrings);
  const news = usePack(corvNewsStrings);
  const language = useLanguage();
  // Edits go through change with just the fields concerned, such as { title }. A press on a
  // signing chip touches the mode alone, so this component doesn't clear a typed pseudonym when
  // another mode hides its field.
  const { form, fields, change, picking, removeMedia, publishing, cancel } = useComposer();
  // Says whether the testimony's fields are drawn, not whether there is a testimony. Folding them
  // away leaves what, when and where in the form, and they come back as they were.
  const [hasTestimony, setHasTestimony] = useState(false);
  const picker = useSheet();

  // Serves both ways out of the picker: a code sets the country, and null, from the choice of
  // none, takes it away. The chip then asks for a country again.
  function choose(country: string | null) {
    picker.close();
    change({ country });
  }

  // Title and text stand inside FieldProblems and carry field names, which is how a problem finds
  // the input it belongs to; renaming one means renaming it where the problems are made. Media
  // chips are keyed by path, so a path may occur once. Their numbers count photos and videos
  // together: a photo followed by a video reads 1 and 2, and removing the photo turns the video
  // into 1.
  return (
    <BrandScreen
      showBack={false}
      middle={
        <View style={styles.row}>
          <TextButton title={strings.cancel} color={P.mute} onPress={() => void cancel()} />
          <HeaderTitle title="CorvNews" />
        </View>
      }
      right={
        <BrandHeaderAction title={strings.publish} loading={publishing.busy} onPress={publishing.submit} />
      }
      sending={publishing}
      contentStyle={styles.page}
    >
      <Typography variant="eyebrow">{strings.howToSign}</Typography>
      <View style={styles.chips}>
        {MODES.map(({ mode, icon }) => (
          <Chip
            key={mode}
            icon={icon}
            label={strings[mode]}
            selected={form.mode === mode}
            onPress={() => change({ mode })}
          />
        ))}
      </View>
      {form.mode === 'anonymous' && <Notice icon="shield" message={strings.anonymousNotice} />}
      {form.mode === 'pseudonym' && (
        <BrandField
          placeholder={strings.publicPseudonym}
          value={form.pseudonym}
          onChangeText={(pseudonym) => change({ pseudonym })}
        />
      )}
      <TextButton
        title={strings.safetyGuide}
        onPress={() => navigate(screens.corvNewsSafety)}
        style={styles.guide}
      />

      <FieldProblems value={fields.shown}>
        <View style={styles.label}>
          <Typography variant="eyebrow">{strings.article}</Typography>
          <RequiredMark />
        </View>
        <BrandField
          field="title"
          placeholder={strings.title}
          maxLength={300}
          value={form.title}
          onChangeText={(title) => change({ title })}
        />
        <BrandField
          field="content"
          placeholder={strings.content}
          maxLength={50_000}
          multiline
          value={form.content}
          onChangeText={(content) => change({ content })}
          style={styles.content}
        />
      </FieldProblems>

      <Typography variant="eyebrow">{strings.media}</Typography>
      <View style={styles.chips}>
        {form.media.map((item, index) => (
          <Chip
            key={item.path}
            icon={isVideo(item) ? 'film' : 'image'}
            label={`${isVideo(item) ? strings.video : strings.photo} ${index + 1}`}
            trailingIcon="x"
            onPress={() => removeMedia(item)}
          />
        ))}
        <Chip icon="plus" label={strings.add} disabled={picking.busy} onPress={picking.submit} />
      </View>

      <Chip
        label={strings.testimony}
        trailingIcon={hasTestimony ? 'chevron-down' : 'chevron-right'}
        aria-expanded={hasTestimony}
        onPress={() => setHasTestimony(!hasTestimony)}
        style={styles.toggle}
      />
      {hasTestimony && (
        <>
          <BrandField
            placeholder={strings.what}
            multiline
            value={form.what}
            onChangeText={(what) => change({ what })}
          />
          <BrandField
            placeholder={strings.when}
            value={form.when}
            onChangeText={(when) => change({ when })}
          />
          <BrandField
            placeholder={strings.where}
            value={form.where}
            onChangeText={(where) => change({ where })}
          />
        </>
      )}

      <Typography variant="eyebrow">{strings.countryAndCategory}</Typography>
      <Chip
        icon="map-pin"
        label={countryLabel(form.country, language) || news.chooseCountry}
        onPress={picker.open}
        style={styles.toggle}
      />
      <BrandField
        placeholder={strings.category}
        maxLength={64}
        value={form.category}
        onChangeText={(category) => change({ category })}
      />

      <CountryPickerModal
        {...picker.props}
        selected={form.country}
        onSelect={choose}
        onNone={() => choose(null)}
      />
    </BrandScreen>
  );
}

/**
 * The page sets one gap between all its parts, so they need no margins of their own. Guide and
 * toggle align to the start, as a column would otherwise stretch them across the page.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  page: { gap: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  label: { flexDirection: 'row', gap: 4 },
  guide: { alignSelf: 'flex-start' },
  content: { minHeight: 180 },
  toggle: { alignSelf: 'flex-start' },
});
