/*
 * Shows one article, from the route's copy at first and from the server's once that is there. The
 * id decides what is loaded and shared, and a store of the member's own publications decides
 * whether the server may be asked at all. The header and the body share one function for sharing.
 * Without an article, the state of the load picks what stands in its place.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { share } from '@/platform/share';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { ArticleBody } from './ArticleBody';
import { corvNewsPublicUrl, fetchCorvNewsArticle } from './corvNews';
import { isOwnAnonymous, newsChanges } from './newsChanges';

/** The article that came along shows until the server has answered, and stays when it can't be reached. */
export function CorvNewsArticleScreen() {
  const strings = usePack(corvNewsStrings);
  const shared = useStrings();
  const { id: givenId, article: given } = useRouteParams(screens.corvNewsArticle);
  // A route may bring an id, an article or both; the id by itself wins. With neither, the empty
  // text keeps the load below from starting.
  const id = String(givenId ?? given?.id ?? '');
  const isOwn = useStore(newsChanges.added, () => isOwnAnonymous(id));
  // A null key means no request. That is what keeps the member's own anonymous article from being
  // asked for, as long as a copy came along to show instead.
  const load = useLoad(id && !(given && isOwn) ? ['corvnews', id] : null, () => fetchCorvNewsArticle(id));
  // An answer of null counts as ready too, so it replaces the given copy: an article that the
  // server no longer has disappears from the screen.
  const article = load.status === 'ready' ? load.data : given;

  function shareArticle() {
    if (!article) return;
    const message = `${article.title}\n${corvNewsPublicUrl(id)}`;
    // Closing the sheet is no failure that the member would want to hear of.
    share.text({ message, title: article.title }).catch(() => undefined);
  }

  function withoutArticle() {
    if (load.status === 'loading') return <LoadingState />;
    // Reached with no id, or when the server answered that there is no such article. Trying again
    // is offered just for a failed load.
    if (load.status !== 'failed') return <EmptyState icon="file-minus" title={strings.notAvailable} />;
    return <ErrorState title={strings.loadError} onRetry={load.reload} />;
  }

  return (
    <BrandScreen
      title="CorvNews"
      right={<IconButton icon="share-2" label={shared.share} disabled={!article} onPress={shareArticle} />}
    >
      {article ? <ArticleBody article={article} onShare={shareArticle} /> : withoutArticle()}
    </BrandScreen>
  );
}
