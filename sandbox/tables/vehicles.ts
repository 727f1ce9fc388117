/** A node of the vehicle tree: type, manufacturer, model, year. `parent` of a type is 0. */
export interface VehicleNode {
  id: number;
  level: number;
  parent: number;
  name: string;
  /** Of a type: its picture. */
  imgicon: string;
}

interface VehicleType {
  id: number;
  name: string;
  picture: string;
  /** By maker: its models, each with the years in which it was built. An open end means that it still is. */
  makers: Record<string, string>;
}

// A node's id is its parent's id and two digits: its place below it, or the year. New names go to the end of their line.
const types: VehicleType[] = [
  {
    id: 1,
    name: 'Ô tô',
    picture: 'car',
    makers: {
      Toyota:
        'Vios 2003-, Corolla Altis 2001-, Corolla Cross 2020-, Camry 2002-, Yaris 2007-2023, Yaris Cross 2023-, Wigo 2018-, Raize 2021-, Rush 2018-2022, Innova 2006-, Innova Cross 2023-, Fortuner 2009-, Hilux 2005-, Land Cruiser 1998-, Land Cruiser Prado 2003-, Veloz Cross 2022-, Avanza Premio 2022-, Alphard 2015-, Hiace 2005-2022, Zace 1999-2005',
      Honda:
        'City 2013-, Civic 2006-, Accord 2008-2022, CR-V 2008-, HR-V 2018-, BR-V 2023-, Jazz 2018-2020, Brio 2019-2022',
      Hyundai:
        'Accent 2010-, Grand i10 2013-, Elantra 2008-, Creta 2015-, Tucson 2009-, Santa Fe 2006-, Stargazer 2022-',
      Kia: 'Morning 2004-, Soluto 2019-, K3 2013-, Seltos 2020-, Sonet 2021-, Sorento 2009-, Carnival 2015-, Carens 2007-',
      Mazda: 'Mazda2 2011-, Mazda3 2010-, Mazda6 2013-2024, CX-3 2021-, CX-5 2012-, CX-8 2019-, BT-50 2012-2024',
      Ford: 'Ranger 2006-, Everest 2005-, EcoSport 2014-2022, Territory 2022-, Transit 2003-, Focus 2005-2019, Fiesta 2011-2018',
      Mitsubishi: 'Xpander 2018-, Xforce 2024-, Attrage 2014-, Outlander 2016-, Triton 2008-, Pajero Sport 2011-',
      VinFast: 'Fadil 2019-2022, Lux A2.0 2019-2022, VF 3 2024-, VF 5 2023-, VF 6 2023-, VF 8 2022-, VF 9 2023-',
      Suzuki: 'Swift 2012-, Ertiga 2014-, XL7 2020-, Ciaz 2016-2022, Carry 2001-',
      Nissan: 'Almera 2021-, Sunny 2012-2020, Navara 2010-, Kicks 2022-, X-Trail 2016-2020',
      Isuzu: 'D-Max 2009-, mu-X 2016-',
      Chevrolet: 'Spark 2008-2018, Cruze 2010-2018, Colorado 2011-2020, Trailblazer 2018-2020',
      'Mercedes-Benz': 'C-Class 2001-, E-Class 2003-, GLC 2016-, S-Class 2006-',
      BMW: '3 Series 2005-, 5 Series 2004-, X3 2011-, X5 2007-',
      Audi: 'A4 2008-, A6 2009-, Q5 2010-, Q7 2007-',
      Lexus: 'ES 2010-, NX 2015-, RX 2009-, LX 2008-',
      Peugeot: '2008 2020-, 3008 2014-, 5008 2017-, 408 2023-',
      Subaru: 'Forester 2012-, Crosstrek 2024-, Outback 2015-',
      Volkswagen: 'Polo 2012-2021, Tiguan 2010-, Teramont 2021-',
      Volvo: 'XC40 2020-, XC60 2017-, XC90 2016-, S90 2017-',
    },
  },
  {
    id: 2,
    name: 'Xe máy',
    picture: 'motorbike',
    makers: {
      Honda:
        'Wave Alpha 2002-, Future 2000-, Vision 2011-, Air Blade 2007-, Lead 2009-, SH 2010-, SH Mode 2013-, Winner X 2019-, Super Cub',
      Yamaha: 'Sirius 2005-, Exciter 2005-, Janus 2016-, Grande 2014-, NVX 2016-, Jupiter 2001-',
      Suzuki: 'Raider 2012-, Burgman Street 2022-, Satria 2016-2023',
      SYM: 'Attila 2003-2022, Elegant 2010-, Galaxy 2013-',
      Piaggio: 'Liberty 2010-, Medley 2016-, Vespa Sprint 2014-, Vespa Primavera 2014-',
    },
  },
  {
    id: 3,
    name: 'Xe tải',
    picture: 'truck',
    makers: {
      Hyundai: 'Porter H150 2017-, Mighty N250 2018-, Mighty EX8 2019-, HD320 2012-',
      Isuzu: 'QKR 2013-, NMR 2010-, NQR 2010-, FRR 2012-',
      Hino: 'XZU 2011-, FC 2009-, FG 2009-, FL 2009-',
      Thaco: 'Kia K200 2018-, Kia K250 2018-, Ollin 500 2016-, Towner 800 2014-',
      Dongfeng: 'Hoàng Huy B180 2019-, KC 2020-',
    },
  },
  // Body builders, known by their name alone.
  {
    id: 4,
    name: 'Xe khách',
    picture: 'bus',
    makers: { Thaco: 'Mobihome 2014-, Town 2013-', Samco: '', Tracomeco: '' },
  },
  { id: 5, name: 'Rơ moóc', picture: 'trailer', makers: {} },
  {
    id: 80,
    name: 'Tàu thuyền',
    picture: 'ship',
    makers: {
      'Đóng tàu Thuận An': 'Tàu cá vỏ gỗ 15 m 1995-, Tàu cá vỏ thép 24 m 2014-',
      'Composite Phú Vang': 'Xuồng 6 m 2008-, Ca nô 8 m 2010-',
      'Yamaha Marine': '',
      'Suzuki Marine': '',
    },
  },
];

const LATEST_YEAR = 2026;

const yearsOf = (first = '', last = ''): number[] =>
  first ? Array.from({ length: Number(last || LATEST_YEAR) - Number(first) + 1 }, (_, at) => Number(first) + at) : [];

const nodes: VehicleNode[] = [];

/** Each node by the name that people use for it: "Xe máy", "Ô tô Honda", "Honda City", "Honda City 2020". */
const byName = new Map<string, VehicleNode>();

function grow(
  parent: VehicleNode | undefined,
  place: number,
  name: string,
  fullName: string,
  imgicon = '',
): VehicleNode {
  const id = (parent?.id ?? 0) * 100 + place;
  const node = { id, level: (parent?.level ?? 0) + 1, parent: parent?.id ?? 0, name, imgicon };
  nodes.push(node);
  byName.set(fullName, node);
  return node;
}

for (const { id, name, picture, makers } of types) {
  const type = grow(undefined, id, name, name, `/icon/${picture}.svg`);
  for (const [at, [makerName, models]] of Object.entries(makers).entries()) {
    const maker = grow(type, at + 1, makerName, `${name} ${makerName}`);
    for (const [at, text] of models.split(', ').filter(Boolean).entries()) {
      const [, modelName = '', first, last] = /^(.+?)(?: (\d{4})-(\d{4})?)?$/.exec(text) ?? [];
      const model = grow(maker, at + 1, modelName, `${makerName} ${modelName}`);
      for (const year of yearsOf(first, last).reverse()) {
        grow(model, year % 100, String(year), `${makerName} ${modelName} ${year}`);
      }
    }
  }
}

export const vehicleNodes = (): VehicleNode[] => nodes.map((node) => ({ ...node }));

function nodeNamed(name: string): VehicleNode {
  const node = byName.get(name);
  if (!node) throw new Error(`No vehicle is called ${name}`);
  return node;
}

/** A vehicle as a buyer has it, by its full name: "Toyota Vios 2021". The active one has role 1. */
export function vehicleNamed(name: string, role: 0 | 1 = 0, biensoxe = '') {
  const path: VehicleNode[] = [];
  for (let node: VehicleNode | undefined = nodeNamed(name); node; node = nodes.find(({ id }) => id === node?.parent)) {
    path.unshift(node);
  }
  return path.map(({ level, id: service_id, name, imgicon: avatar }) =>
    level === 1 ? { level, service_id, name, avatar, role, biensoxe } : { level, service_id, name },
  );
}

/**
 * The ids that a good for the named vehicles carries: "Ô tô", "Toyota Vios", or only some years of a model as
 * "Toyota Vios 2014-2018".
 */
export const fitting = (names: string): number[] =>
  names
    .split(', ')
    .filter(Boolean)
    .flatMap((name) => {
      const [, model, first, last] = /^(.+) (\d{4})-(\d{4})?$/.exec(name) ?? [];
      return model ? yearsOf(first, last).map((year) => `${model} ${year}`) : [name];
    })
    .map((name) => nodeNamed(name).id);
