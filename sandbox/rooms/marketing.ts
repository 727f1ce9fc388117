import type { Programme as SentProgramme } from '../../src/marketplace/marketing/programmes';
import type { Advertisement } from '../../src/marketplace/marketing/SponsorForm';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { isOffered } from '../rules/goods';
import { both, dayIn, detail, drop, isWhole, itemsIn, type Kind, list, providerOf, update } from '../rules/offers';
import type { Programme } from '../tables/campaigns';
import type { Provider } from '../tables/people';

// Promotions

const ownProgramme = (
  { id, title, percent, limit, first, last, items }: Programme,
  provider: Provider,
): SentProgramme => ({
  id,
  title,
  mucthuong: String(percent),
  gioihan: limit,
  ngaybatdau: first,
  ngayhethan: last,
  ...(provider.is_product
    ? { product: items.map((id) => ({ sanpham_id: String(id) })) }
    : { service: items.map((id) => ({ dichvu_id: String(id) })) }),
});

function programmeIn(market: Market, provider: Provider, sent: Fields) {
  const items = itemsIn(market, provider, sent.productProgramme);
  const [first, last] = [dayIn(sent.selectedDateStart), dayIn(sent.selectedDateEnd)];
  if (!items?.length || !sent.nameProgramme || !first || !last) return undefined;
  if (!isWhole(sent.discountProgramme) || !isWhole(sent.limitProgramme)) return undefined;
  const numbers = { percent: Number(sent.discountProgramme), limit: Number(sent.limitProgramme) };
  return { title: sent.nameProgramme, first, last, items, ...numbers };
}

const programmes: Kind<Programme> = {
  rows: (market) => market.programmes,
  ownerOf: ({ provider }) => provider,
  daysOf: ({ first, last }) => [first, last],
  draw: ownProgramme,
  idField: 'programme_id',
  read: programmeIn,
};

const addProgramme: Handler = (sent, market) => {
  const provider = providerOf(market, sent);
  const terms = provider && programmeIn(market, provider, sent);
  if (!terms) return refused();
  market.programmes.push({ id: market.nextId(), provider: provider.id, ...terms });
  return done();
};

// Advertisements

const ads: Handler = (fields, market) => {
  const provider = providerOf(market, fields);
  if (!provider) return refused();
  const known = market.advertising.find((one) => one.provider === provider.id);
  if (!known) return done({});
  const data: Advertisement = {
    is_ngansach: known.limited,
    sotien: known.money,
    ngaybatdau: known.first,
    ngayketthuc: known.last ?? undefined,
    is_khonggioihan: known.automatic,
    ...(provider.is_product
      ? { product: known.items.map((id) => ({ service_item_id: id })) }
      : { service: known.items.map((id) => ({ service_sub_id: id })) }),
  };
  return done(data);
};

const saveAds: Handler = (sent, market) => {
  const provider = providerOf(market, sent);
  const items = provider && itemsIn(market, provider, sent.productAdvertisement);
  const first = dayIn(sent.selectedDateStart);
  const last = sent.time === '1' ? dayIn(sent.selectedDateEnd) : null;
  if (!provider || !items?.length || !first || last === undefined || !sent.budget) return refused();
  const known = market.advertising.findIndex((one) => one.provider === provider.id);
  market.advertising.splice(known < 0 ? market.advertising.length : known, 1, {
    provider: provider.id,
    limited: sent.budget,
    money: sent.money ?? '0',
    first,
    last,
    items,
    automatic: sent.is_khonggioihan ?? '0',
  });
  return done();
};

/** What shops and repair companies do to be found and chosen. */
export const marketing: Room = {
  scripts: {
    ...both('ListProgramme', list(programmes)),
    ...both('DetailProgramme', detail(programmes)),
    ...both('AddProgramme', addProgramme),
    ...both('UpdateProgramme', update(programmes)),
    ...both('DetailAdvertisement', ads),
    ...both('UpdateAdvertisement', saveAds),
  },
  get: {
    gListProductSeller: ({ sellerID }, { products }) =>
      done(
        products
          .filter((product) => isOffered(product) && String(product.nhacungcap_id) === sellerID)
          .map(({ id, title, imageCourse, price, amount }) => ({ id, title, imageCourse, price, count: amount })),
      ),
    gListServiceRepairworker: ({ repairworkerID }, { services }) =>
      done(
        services
          .filter((service) => isOffered(service) && String(service.nhacungcap_id) === repairworkerID)
          .map(({ id, name, image, price }) => ({ id: String(id), name, image, price })),
      ),
    dProgrammeSeller: drop(programmes),
    dProgrammeRepairworker: drop(programmes),
  },
};
