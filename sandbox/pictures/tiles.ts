/** The zoom at which a tile is one block of houses, about 150 m wide. */
const FINEST = 18;

/** The same number from 0 to 1 for the same crossing, whichever tile asks. */
function chance(x: number, y: number, salt: number): number {
  let hash = Math.imul(x, 374761393) ^ Math.imul(y, 668265263) ^ Math.imul(salt, 2147483647);
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

type Point = [x: number, y: number];

/** A crossing of two streets: the corner of a block, a little out of line. */
const crossing = (x: number, y: number): Point => [
  x + 0.5 * (chance(x, y, 1) - 0.5),
  y + 0.5 * (chance(x, y, 2) - 0.5),
];

/** A river that winds from west to east through the middle of Huế. */
const river = (x: number): number => 118_912 + 5 * Math.sin((x - 209_416) / 9) + 2 * Math.sin((x - 209_416) / 3.7);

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
  // Well past both edges, or the neighbours' ends would show.
  const bends = Array.from({ length: 49 }, (_, at): Point => {
    const x = left - 4 + (at * (blocks + 8)) / 48;
    return [x, river(x)];
  });
  const width = (metres: number, least: number) => Math.max(least, (metres / 150) * scale).toFixed(1);
  return `<svg xmlns='http://www.w3.org/2000/svg' width='256' height='256' viewBox='0 0 256 256'>
    <rect width='256' height='256' fill='#eef1f5'/><path d='${parks.join('')}' fill='#d9e8d6'/>
    <g fill='none' stroke='#fff' stroke-linejoin='round'><path d='${streets(step)}' stroke-width='${width(10, 2)}'/>
    <path d='${line(bends)}' stroke='#c3d9ec' stroke-width='${width(260, 3)}'/>
    <path d='${streets(step * 4)}' stroke-width='${width(22, 5)}'/></g></svg>`;
}
