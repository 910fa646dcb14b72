/*
 * Shows the seller's reviews in tabs, with a search, a sort sheet and a sheet for writing.
 * useReviews owns the list, the tab and the sorts, while the search text and the review being
 * written about live here. A card's action first records the review and then opens the writing
 * sheet. What that sheet reports back is written into the same list, so the card changes without a
 * new load.
 */
import { useState } from 'react';

import { TabSwitch } from '@/components/status/TabSwitch';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { SearchFilter2 } from '@/seller/customers/SearchFilter2';
import { NarrowedList } from '@/seller/kit/NarrowedList';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { useSheet } from '@/ui/overlays/useSheet';

import { ReportBottomModal } from './ReportBottomModal';
import { ReviewFilterModel } from './ReviewFilterModel';
import { REVIEW_TABS, searchReviews } from './reviewRules';
import { reviewsStrings } from './reviewsStrings';
import { ReviwsCard } from './ReviwsCard';
import type { SellerReviewRow } from './SellerReviewRow';
import { useReviews } from './useReviews';

export function Reviews() {
  const { noDataFound } = useStrings();
  const { sellerMode } = usePack(sellerStrings);
  const { reviewstxt } = usePack(reviewsStrings);
  const { source, tab, showTab, sortBy, saveSorts, startOver } = useReviews();
  // Narrows only the reviews already in the source. Spaces alone do not count as narrowing.
  const [search, setSearch] = useState('');
  // The id is empty until a card's action is pressed. The row's values are copied, not looked up
  // again, so replyCount stays at what the seller saw on opening even when the row gains replies.
  const [selected, setSelected] = useState({ id: '', isReport: false, replyCount: 0 });
  const sorting = useSheet();
  const writing = useSheet();

  // Returns the press handler for one row, so it can be called while rendering without opening
  // anything. The same sheet serves both actions, told apart by isReport.
  const write =
    ({ id, productReviewReply }: SellerReviewRow, isReport: boolean) =>
    () => {
      setSelected({ id, isReport, replyCount: productReviewReply.length });
      writing.open();
    };

  // The key of the writing sheet joins review and kind, so another choice mounts it afresh and
  // drops the replies found earlier. onAnswered carries the full list and replaces the row's
  // replies, while onReplied carries one text and appends it. Both clear isNew, as the review now
  // has an answer.
  return (
    <SellerScreen eyebrow={sellerMode} title={reviewstxt} onBack={goBack}>
      <TabSwitch
        brand
        tabs={REVIEW_TABS}
        selectedTab={tab}
        onPress={(_name, index) => showTab(index)}
        styleContainer={sb.tabs}
      />
      <SearchFilter2 searchText={search} onChangeText={setSearch} onPressFilter={sorting.open} />
      <NarrowedList
        source={source}
        items={searchReviews(source.items, search)}
        isNarrowed={search.trim() !== ''}
        emptyIcon="star"
        emptyTitle={noDataFound}
        renderItem={({ item }) => (
          <ReviwsCard
            key={item.id}
            item={item}
            onPressReport={write(item, true)}
            onPressReplay={write(item, false)}
          />
        )}
      />
      <ReviewFilterModel
        isVisible={sorting.visible}
        onPressCancle={sorting.close}
        onSortByReview={sortBy('review')}
        onSortByPublicaton={sortBy('publication')}
        onSortByProduct={sortBy('product')}
        onSaveFilter={() => {
          saveSorts();
          sorting.close();
        }}
        onReset={startOver}
      />
      <ReportBottomModal
        // What a colleague has answered belongs to one review.
        key={`${selected.id} ${selected.isReport}`}
        isVisible={writing.visible}
        isReportModal={selected.isReport}
        onPressCancle={writing.close}
        selectedReviewId={selected.id}
        replyCount={selected.replyCount}
        onAnswered={(productReviewReply) =>
          source.update(selected.id, (review) => ({ ...review, isNew: false, productReviewReply }))
        }
        onReplied={(reply) =>
          source.update(selected.id, (review) => ({
            ...review,
            isNew: false,
            productReviewReply: [...review.productReviewReply, reply],
          }))
        }
      />
    </SellerScreen>
  );
}
