/** The zoom at which a tile is one block of houses, about 150 m wide. */
const FINEST = 18;

/** The same number from 0 to 1 for the same crossing, whichever tile asks. */
function chance(x: number, y: number, salt: number): number {
  let hash = Math.imul(x, 374761393) ^ Math.imul(y, 668265263) ^ Math.imul(salt, 2147483647);
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

type Point = [x: number, y: number];

const middle = ([x, y]: Point, [otherX, otherY]: Point): Point => [(x + otherX) / 2, (y + otherY) / 2];

/** A crossing of two streets: the corner of a block, a little out of line. */
const crossing = (x: number, y: number): Point => [
  x + 0.5 * (chance(x, y, 1) - 0.5),
  y + 0.5 * (chance(x, y, 2) - 0.5),
];

/** The river and the shore run around everything that the market knows, and around the ways between. */
/** The water keeps away from all places that the market knows, and from the ways between them. */
type Course = [Point, ...Point[]];
const river: Course = [
  [208900, 118840],
  [209300, 118880],
  [209350, 118916],
  [209392, 118926],
  [209412, 118946],
  [209440, 118970],
  [209490, 118976],
  [209560, 118960],
];
const shore: Course = [
  [209100, 118600],
  [209400, 118816],
  [209474, 118836],
  [209476, 118890],
  [209502, 118936],
  [209540, 118990],
  [209900, 119200],
  [209900, 118600],
];

/**
 * A quiet street map for any place on earth. Everything hangs on crossings counted over the whole world, so that it goes
 * on from tile to tile, and streets and the river stay where they are when one zooms.
 */
export function mapTile(z: number, x: number, y: number): string {
  const blocks = 2 ** (FINEST - z);
  const scale = 256 / blocks;
  const [left, top] = [x * blocks, y * blocks];
  const at = ([px, py]: Point) => `${((px - left) * scale).toFixed(1)} ${((py - top) * scale).toFixed(1)}`;
  const line = (points: Point[]) => `M${points.map(at).join('L')}`;
  /** Through the middles between the points, without corners. */
  const bank = ([first, ...bends]: [Point, ...Point[]]) =>
    `M${at(first)}Q${bends.map((bend, index) => `${at(bend)} ${at(middle(bend, bends[index + 1] ?? bend))}`).join(' ')}`;

  // Far away only every 4th, 16th … street can be seen.
  const step = 4 ** Math.max(0, Math.ceil(Math.log(blocks / 8) / Math.log(4)));
  const range = (from: number, every: number) =>
    Array.from({ length: Math.ceil(blocks / every) + 3 }, (_, at) => (Math.floor(from / every) - 1 + at) * every);
  const [columns, rows] = [range(left, step), range(top, step)];
  const streets = (every: number) =>
    [
      ...columns.filter((column) => column % every === 0).map((column) => rows.map((row) => crossing(column, row))),
      ...rows.filter((row) => row % every === 0).map((row) => columns.map((column) => crossing(column, row))),
    ]
      .map(line)
      .join('');

  const parks = columns.flatMap((column) =>
    rows
      .filter((row) => chance(column, row, 3 + step) < 0.06)
      .map((row) => {
        const corners: Point[] = [
          [column, row],
          [column + step, row],
          [column + step, row + step],
          [column, row + step],
        ];
        return `${line(corners.map(([x, y]) => crossing(x, y)))}Z`;
      }),
  );
  const width = (metres: number, least: number) => Math.max(least, (metres / 150) * scale).toFixed(1);
  return `<svg xmlns='http://www.w3.org/2000/svg' width='256' height='256' viewBox='0 0 256 256'>
    <rect width='256' height='256' fill='#eef1f5'/><path d='${parks.join('')}' fill='#d9e8d6'/>
    <g fill='none' stroke='#fff' stroke-linejoin='round'><path d='${streets(step)}' stroke-width='${width(10, 2)}'/>
    <path d='${bank(river)}' stroke='#b9d5ec' stroke-width='${width(260, 3)}'/>
    <path d='${streets(step * 4)}' stroke-width='${width(22, 5)}'/></g>
    <path d='${bank(shore)}Z' fill='#b9d5ec'/></svg>`;
}
