/*
 * Lists job posts page by page for the typed search, with ways to write a post and to see one's
 * own applications and posts. The typed text is trimmed into `q`, which picks the list. That list
 * loads its pages through the client and takes in changes noted elsewhere through `jobChanges`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { CorvIn } from '@/jobs/client/CorvIn';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { jobChanges } from './jobChanges';
import { JobRow } from './JobRow';
import { openJob, writeJob } from './openJob';

/** The job board. It searches at every keystroke. */
export function CorvInJobsScreen() {
  const strings = useJobStrings();
  // Kept as typed, so that a space between two words does not vanish from the field while the
  // member is still writing.
  const [query, setQuery] = useState('');
  // "nurse" and "nurse " give the same `q`, so a trailing space starts no new search. Blanks alone
  // give the empty search.
  const q = query.trim();
  // The key must hold everything that changes the answer except the page, or the results of one
  // search would appear under another. The signal is handed on so that a request can be aborted.
  // `jobChanges` is where `SponsorJob` notes a post that it finds closed.
  const jobs = usePagedList(
    ['corvin-jobs', q],
    (page, { signal }) => CorvIn.jobs.list({ q, page }, signal),
    jobChanges,
  );
  // Coming back from a post or another screen catches the list up.
  useOnReturn(useIsFocused(), jobs.catchUp);

  // The screen's own scrolling is off because `PagedList` scrolls, which keeps the search field
  // and the shortcuts in place above it. Submitting the field loads the current search again,
  // since typing has already started it.
  return (
    <BrandScreen
      title={strings.title}
      scroll={false}
      right={<IconButton icon="plus" label={strings.postCta} onPress={writeJob} />}
    >
      <View style={styles.top}>
        <SearchInput
          placeholder={strings.searchPlaceholder}
          value={query}
          onChangeText={setQuery}
          onSubmitEditing={() => void jobs.reload()}
        />
        <View style={styles.shortcuts}>
          <Chip
            icon="send"
            label={strings.myApplications}
            onPress={() => navigate(screens.corvinMyApplications)}
          />
          <Chip
            icon="briefcase"
            label={strings.myJobs}
            onPress={() => navigate(screens.corvinPostJob, { mine: true })}
          />
        </View>
      </View>
      <PagedList
        source={jobs}
        onEndReachedThreshold={0.4}
        contentContainerStyle={styles.list}
        search={q}
        empty={<EmptyState icon="briefcase" title={strings.noJobs} />}
        renderItem={({ item }) => <JobRow job={item} onPress={() => openJob(item.id)} />}
      />
    </BrandScreen>
  );
}

/**
 * The top and the list share the side padding of 16, so the rows line up with the search field.
 */
const styles = StyleSheet.create({
  top: { gap: 10, paddingHorizontal: 16, paddingVertical: 10 },
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  list: { paddingHorizontal: 16, paddingBottom: 24 },
});
