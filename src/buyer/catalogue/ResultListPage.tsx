import { useCallback, useEffect } from 'react';
import { Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { keepPlace, link, type RouteState } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePagedList } from '~/core/screen/usePagedList';
import { usePosition } from '~/core/screen/usePosition';
import { useStart } from '~/core/screen/useStart';
import type { ProductCard, ServiceCard } from '~/marketplace/items/records';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { openProduct, openService } from '../openItem';
import { buyerPosition, NoPosition } from '../whereabouts';
import { nearby } from './api';
import { DemonstrationServices } from './DemonstrationServices';
import { GoodsGrid, isProduct } from './GoodsGrid';
import {
  categoryList,
  hashtagList,
  type ListContext,
  type ResultList,
  searchList,
  shopCategoryList,
  usedProductList,
  usedServiceList,
  wishlist,
} from './lists';

export const ListProductsByCategoryPage = () => <ResultListPage list={categoryList} />;
export const ListProductByCategoryShopPage = () => <ResultListPage list={shopCategoryList} />;
export const ListProductsByHashPage = () => <ResultListPage list={hashtagList} />;
export const ListProductsBySearchPage = () => <ResultListPage list={searchList} />;
export const ListWishlistPage = () => <ResultListPage list={wishlist} />;
export const ListItemProductUsePage = () => <ResultListPage list={usedProductList} />;
export const ListServiceItemUsedPage = () => <ResultListPage list={usedServiceList} />;

function ResultListPage({ list }: { list: ResultList }) {
  const { route, keptOnReturn, personal = false } = list;
  const visit = useVisit(route);
  const start = useStart(visit, ({ state }) => keptOnReturn && Boolean(visit.query.reset) && agree(visit.state, state));
  const { entry, name, state } = start;
  const context: ListContext = start[list.context];
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const position = usePosition(entry, buyerPosition);
  const cart = useCartCount(personal ? entry : 0);
  const lacksBuyer = personal && !buyer;

  const tell = (error: unknown) => {
    if (!(error instanceof NoPosition)) void dialogs.message(...list.tell(error));
  };
  const ask = nearby(position, async (wanted) => {
    const what = list.what(context, buyer);
    return what ? list.goods(context)(what, wanted) : { items: [], total: 0 };
  });
  const goods = usePagedList<ProductCard | ServiceCard>({
    key: entry && !lacksBuyer ? JSON.stringify([context, keptOnReturn ? entry : buyer]) : null,
    revision: entry,
    size: list.size,
    covered: list.covered,
    async load(page) {
      try {
        return await ask(page);
      } catch (error) {
        if (!list.emptyIfRefused || !(error instanceof Refused)) throw error;
        tell(error);
        return undefined;
      }
    },
    failed: tell,
  });

  useEffect(() => {
    if (entry && lacksBuyer) void dialogs.signIn(name);
  }, [entry, lacksBuyer, name, dialogs]);

  // Detail pages lead back without saying to which list. When the phone's back button comes here later, another one may
  // have been opened in between.
  useEffect(() => {
    if (visit !== start) keepPlace(`/${visit.name}`, start.state);
  }, [visit, start]);

  const openItem = useCallback(
    (item: ProductCard | ServiceCard) => {
      const linknavigate = list.keptOnReturn ? link(list.route.slice(1), { reset: 'true' }) : name;
      if (list.keptOnReturn) keepPlace(`/${linknavigate}`, state);
      const handedOver = { linknavigate, ...list.handsOver?.(context) };
      if (isProduct(item)) openProduct(item.id, handedOver);
      else openService({ id: item.id, kind: item.is_cuuho }, list.services, handedOver);
    },
    [list, name, context, state],
  );

  return (
    <Screen
      title={list.title(context)}
      back={() => list.back(context)}
      end={personal && <CartButton count={cart.count} from={name} />}
    >
      {list.demonstrates?.(context) ? <DemonstrationServices /> : <GoodsGrid list={goods} onOpen={openItem} />}
    </Screen>
  );
}

/** Whether what two visits both tell is the same. */
const agree = (one: RouteState, other: RouteState) =>
  Object.keys(one).every((key) => !(key in other) || JSON.stringify(one[key]) === JSON.stringify(other[key]));
