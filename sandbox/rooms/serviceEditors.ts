import type { WorkerServiceDetail } from '../../src/worker/editor/api';
import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { workingDaysOf } from '../rules/calendars';
import { fittedNodes } from '../rules/fits';
import { mayPublish } from '../rules/goods';
import { filesIn, fitsIn, hashtagsIn } from '../rules/submitted';
import { keepFile } from '../rules/uploads';
import { categoryOf } from '../tables/goods';
import { dayIds } from '../tables/hours';
import { rebookOptions, type Service } from '../tables/services';

const ownService = ({ services }: Market, { service_id, repairworkerID }: Fields): Service | undefined =>
  services.find(
    ({ id, nhacungcap_id, state }) =>
      String(id) === service_id && String(nhacungcap_id) === repairworkerID && state !== 'deleted',
  );

const detailOf = (market: Market, service: Service): WorkerServiceDetail => {
  const { name, image, mota, price, hashtags, reset_time, phivanchuyen, files, variants, workdays } = service;
  const [vehicle = [], manufacturer = [], model = [], year = []] = fittedNodes(market, service.fits).map((nodes) =>
    nodes.map(({ id, name }) => ({ id, name })),
  );
  return {
    name,
    image,
    mota,
    price: String(price),
    hashtag: hashtags.join(', '),
    reset_time,
    phivanchuyen,
    imageProduct: files.map(({ id, files, is_video }) => ({ id, file_name: files, is_video })),
    variant: variants,
    // Sunday is the last of a worker's days.
    calendar: workdays.map((day) => ({ id_calendar: String(day || 7) })),
    service: market.serviceCategories
      .filter(({ id }) => service.categories.includes(id))
      .map(({ id, services_name }) => ({ id, name: services_name })),
    vehicle,
    manufacturer,
    model,
    year,
  };
};

interface SentVariant {
  productVariantChildName: string;
  productVariantChildValue: number | string | null;
}

/** What a form says of a service, new or not; nothing when something is missing or was never offered. */
function factsIn(market: Market, sent: Fields) {
  const { nameService: name, textDescription: mota } = sent;
  const fits = fitsIn(market, sent);
  const category = Number(sent.selectVehicleId);
  const reset_time = Number(sent.rebookOption);
  const days = listOf(sent.idCalendar).map(Number);
  const files = filesIn(market, sent.imageService);
  const hashtags = hashtagsIn(sent);
  const price = Number(sent.priceService);
  const known =
    market.serviceCategories.some(({ id }) => id === category) &&
    rebookOptions.some(({ id }) => id === reset_time) &&
    days.every((day) => dayIds.includes(day));
  if (!known || !fits || !files || !name || !mota || !hashtags.length || !(price > 0)) return undefined;
  return {
    name,
    mota,
    fits,
    categories: [category],
    hashtags,
    price,
    reset_time,
    is_cuuho: category === categoryOf('service', 'Cứu hộ') ? (1 as const) : (0 as const),
    workdays: days.map((day) => day % 7),
    files: files.map(({ id, file_name, is_video }) => ({ id, files: file_name, is_video })),
    variants: listOf<SentVariant>(sent.appendProductVariantChild)
      .filter((row) => row.productVariantChildName || row.productVariantChildValue)
      .map((row) => ({
        id: market.nextId(),
        variant_name: row.productVariantChildName,
        variant_price: Number(row.productVariantChildValue) || undefined,
      })),
  };
}

const add: Handler = (sent, market) => {
  const worker = market.providers.find(({ id, is_product }) => !is_product && String(id) === sent.repairworkerID);
  const facts = factsIn(market, sent);
  const image = keepFile(market, sent.imageAvatarService, 'image');
  if (!worker || !facts || !image) return refused();
  market.services.unshift({
    id: market.nextId(),
    nhacungcap_id: worker.id,
    image,
    ...facts,
    state: mayPublish(worker) ? 'shown' : 'hidden',
    soldBefore: 0,
    phivanchuyen: 0,
    is_new: 1,
  });
  return done();
};

const update: Handler = (sent, market) => {
  const service = ownService(market, sent);
  const facts = factsIn(market, sent);
  if (!service || !facts || !sent.feeService) return refused();
  Object.assign(service, facts, {
    phivanchuyen: Number(sent.feeService),
    files: [...service.files, ...facts.files],
    variants: [...service.variants, ...facts.variants],
  });
  return done();
};

/** How repair workers write down what they do. */
export const serviceEditors: Room = {
  get: {
    gServiceRepairworker: (_, { serviceCategories }) =>
      done(serviceCategories.map(({ id, services_name }) => ({ id, services_name }))),

    gResettimeRepairworker: () => done(rebookOptions),

    dVariantService: ({ id }, { services }) => {
      const service = services.find(({ variants }) => variants.some((variant) => String(variant.id) === id));
      if (!service) return refused();
      service.variants = service.variants.filter((variant) => String(variant.id) !== id);
      return done();
    },
  },
  scripts: {
    'WorkingHourRepairworker.php': ({ repairworkerID }, market) => {
      const days = workingDaysOf(market, repairworkerID);
      return days ? done(days) : refused();
    },

    'AddServiceRepairworker.php': add,
    'UpdateServiceRepairworker.php': update,

    'DetailProductRepairworker.php': (fields, market) => {
      const service = ownService(market, fields);
      return service ? done(detailOf(market, service)) : refused();
    },

    'ChangeImageService.php': (fields, market) => {
      const service = ownService(market, fields);
      const picture = keepFile(market, fields.imageAvatarServiceNew, 'image');
      if (!service || !picture) return refused();
      service.image = picture;
      return done();
    },

    'DeleteImageService.php': ({ image_id, type }, { services }) => {
      const isMeant = ({ id, is_video }: Service['files'][number]) =>
        String(id) === image_id && String(is_video) === type;
      const service = services.find(({ files }) => files.some(isMeant));
      if (!service) return refused();
      service.files = service.files.filter((file) => !isMeant(file));
      return done();
    },
  },
};
