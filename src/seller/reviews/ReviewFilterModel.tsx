import { usePack } from '@/i18n/usePack';
import { type OnSort, SortSheet, useCommonSorts } from '@/seller/kit/SortSheet';

import { reviewsStrings } from './reviewsStrings';

interface Props {
  isVisible: boolean;
  onPressCancle: () => void;
  onSortByReview: OnSort;
  onSortByPublicaton: OnSort;
  onSortByProduct: OnSort;
  onSaveFilter: () => void;
  onReset: () => void;
}

export function ReviewFilterModel({
  isVisible,
  onPressCancle,
  onSortByReview,
  onSortByPublicaton,
  onSortByProduct,
  onSaveFilter,
  onReset,
}: Props) {
  const strings = usePack(reviewsStrings);
  const byReview = {
    title: strings.review,
    onSort: onSortByReview,
    options: [
      { code: 'increasing', label: strings.hightolwt },
      { code: 'decreasing', label: strings.lwtohigh },
    ],
  };
  return (
    <SortSheet
      visible={isVisible}
      onClose={onPressCancle}
      groups={[byReview, ...useCommonSorts(onSortByPublicaton, onSortByProduct)]}
      onSave={onSaveFilter}
      onReset={onReset}
    />
  );
}
