/*
 * Supplies the choices for the forms in which shops and workers describe their goods: vehicle
 * nodes below chosen parents, years that match a typed search, and a tree of part categories. The
 * year search reuses `levelBelow` and then reads the year back from the end of each name, so the
 * two must agree on how names are written. The part tree is built anew for each request from the
 * market's categories and the fixed `groups`.
 */
import type { VehicleLevelOption } from '../../src/marketplace/vehicles/catalogue';
import type { ProductTypeNode } from '../../src/seller/products/api';
import type { Market } from '../market';
import { done, listOf, pageOf, type Room } from '../protocol';

/** What lies below some nodes of the vehicle tree. A year tells its model where there are several. */
function levelBelow({ vehicles }: Market, level: number, parent_id: string | undefined): VehicleLevelOption[] {
  const parents = listOf<unknown>(parent_id).map(Number);
  const nodes = vehicles.filter((node) => node.level === level && parents.includes(node.parent));
  const nameOf = (id: number) => vehicles.find((node) => node.id === id)?.name;
  // With two models chosen, a year "2019" is shown as "<model> 2019", since the bare year would
  // appear twice. With one model it stays "2019".
  return nodes.map(({ id, name, parent }) => ({
    id,
    name: level === 4 && parents.length > 1 ? `${nameOf(parent)} ${name}` : name,
  }));
}

/** "2017-2022, 2011": years and ranges of them. */
const yearsIn = (text: string) => {
  // "2017-2022, 2011" becomes [[2017, 2022], [2011]]. A single year has no second number, so
  // `last` takes the value of `first` and the range is that year alone. Text that is no number
  // gives NaN and matches nothing.
  const ranges = text.split(',').map((part) => part.trim().split('-').map(Number));
  return (year: number) => ranges.some(([first = 0, last = first]) => first <= year && year <= last);
};

/** How the part categories are grouped. What is in no group stands beside them. */
const groups: Record<string, Record<string, string[]>> = {
  'Phụ tùng': {
    'Động cơ': ['Bugi', 'Bộ lọc', 'Dầu nhớt', 'Dây curoa, xích', 'Làm mát'],
    'Gầm, bánh xe': ['Phanh', 'Lốp xe', 'Giảm xóc, gầm'],
    'Điện, đèn': ['Ắc quy', 'Đèn, gương', 'Gạt mưa', 'Điện tử'],
  },
};

function partTree({ partCategories }: Market): ProductTypeNode[] {
  const grouped = Object.values(groups).flatMap((inside) => Object.values(inside).flat());
  const leaves = (names: string[]) =>
    partCategories.filter(({ name }) => names.includes(name)).map(({ id, name }) => ({ id, name }));
  // Group ids are computed from positions: the first group is 5100, and its third subgroup is 5200
  // + 0 + 2 = 5202. Ten subgroups fit into a group before ids would run into those of the next.
  // Moving an entry in `groups` changes its id.
  const trees = Object.entries(groups).map(([name, inside], at) => ({
    id: 5100 + at,
    name,
    danhmuc1: Object.entries(inside).map(([name, names], below) => ({
      id: 5200 + 10 * at + below,
      name,
      danhmuc2: leaves(names),
    })),
  }));
  // Categories are matched to groups by exact name, so a renamed one drops out of its group and
  // appears here at the top level.
  const single = partCategories.filter(({ name }) => !grouped.includes(name));
  return [...trees, ...single.map(({ id, name }) => ({ id, name, danhmuc1: [] }))];
}

/** What shops and workers choose from when they write down what they offer. */
export const editors: Room = {
  scripts: {
    'getComboCategory.php': (fields, market) =>
      done(pageOf(levelBelow(market, Number(fields.level), fields.parent_id), fields)),

    'SearchYearSeller.php': ({ search = '', parent_id }, market) => {
      const isMeant = yearsIn(search);
      // The last four characters are the year, whether or not a model's name stands before it.
      return done(levelBelow(market, 4, parent_id).filter(({ name }) => isMeant(Number(name.slice(-4)))));
    },

    'ListProductType.php': (_, market) => done(partTree(market)),
  },
};
