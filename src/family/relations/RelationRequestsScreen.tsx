/*
 * Lists the requests that wait for the member's answer, one card each. `fetchIncoming` feeds the
 * list, which is also given `relationRequestChanges`, where the cards note a chosen visibility or
 * that a request is gone. A card whose answer failed has the list loaded again through `onFailed`.
 */
import { errorText } from '@/family/extras/extrasLabels';
import { useExtras } from '@/family/extras/useExtras';
import { useFailureToast } from '@/family/extras/useFailureToast';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { useIsWatched } from '@/navigation/useIsWatched';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { relationRequestChanges } from './relationRequestChanges';
import { getMyRelations } from './relationsApi';
import { RequestCard } from './RequestCard';

/**
 * The incoming requests arrive in one answer, partner and family mixed, so there is a single page
 * and `hasMore` is false.
 */
const fetchIncoming = async () => ({ items: (await getMyRelations()).incoming, hasMore: false });

export function RelationRequestsScreen() {
  const pack = useExtras();
  const { ui } = pack;
  const requests = usePagedList(['incoming'], fetchIncoming, relationRequestChanges);
  useOnReturn(useIsWatched(), requests.reload);
  const reload = useFailureToast(requests, (error) => errorText(pack, error));

  // One element for two places, below the cards and inside `empty`, so that the notes on expiry
  // and removal can be read without a request, too.
  const footer = (
    <Typography variant="caption" style={styles.footer}>
      {`${ui.expiresInfo} ${ui.removedInfo}`}
    </Typography>
  );

  return (
    <BrandScreen title={ui.requestsTitle} scroll={false}>
      <PagedList
        source={requests}
        contentContainerStyle={styles.list}
        empty={
          <View>
            <Typography color="mute" center style={styles.empty}>
              {ui.noRequests}
            </Typography>
            {footer}
          </View>
        }
        footer={footer}
        // The list reuses its rows, and a running answer must not lock the next request.
        renderItem={({ item }) => <RequestCard key={item.id} request={item} onFailed={reload} />}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  empty: { paddingVertical: 32 },
  footer: { paddingVertical: 12 },
});
