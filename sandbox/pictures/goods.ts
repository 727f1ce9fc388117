/*
 * Turns a picture's name into a whole SVG. goodPicture splits the name at its hyphens: the first
 * part picks the drawing and the hue, the second is a maker or a vehicle, the third picks the
 * composition and the fourth a number for it. The drawings refer to gradients by id, so each
 * result carries its own definitions. The maker's name goes in last, by replacing the brand text
 * in the joined markup.
 */
import { body } from './body';
import { cabin } from './cabin';
import { chassis } from './chassis';
import { engine } from './engine';
import { equipment } from './equipment';
import { block, brand, deep, disc, placed, shape, text, tint, turned } from './strokes';
import { rescues, tools, vehicles } from './work';

/** What stands before a vehicle, and what holds one already. */
const things: Record<string, string> = { ...chassis, ...engine, ...body, ...cabin, ...equipment, ...tools };
const scenes: Record<string, string> = { ...vehicles, ...rescues };

/** The colour of each kind, as a hue. What isn't named is blue. */
const hues: [hue: number, kinds: string][] = [
  [16, 'pads disc shoes jack cables'],
  [42, 'oil headlight bulbs worklights torch fuel'],
  [350, 'spark markers extinguisher firstAid horns'],
  [174, 'airFilter cabinFilter canister airConditioning washer foam'],
  [146, 'battery charging inflator tyreSensors'],
  [266, 'belt chain dashcam camera diagnosis phoneHolder'],
  [222, 'shock mount link paint'],
  [28, 'mat seat steering lifeVest rope towels'],
  [330, 'coolant'],
  [200, 'radiator wipers mirror anode bilgePump propeller navigationLights flooded ship'],
];
/**
 * Compares whole words, so "light" would not match "headlight". The first row that holds the kind
 * wins.
 */
const hueOf = (kind: string) => hues.find(([, kinds]) => kinds.split(' ').includes(kind))?.[0] ?? 214;

const across = (id: string, from: string, to: string) =>
  `<linearGradient id='${id}' x2='1' y2='1'><stop stop-color='${from}'/><stop offset='1' stop-color='${to}'/></linearGradient>`;

/**
 * The ids must stay as they are, since url(#ground) and url(#shadow) refer to them. Steel, iron,
 * rubber and glass keep fixed colours; the others follow the hue.
 */
const colours = (hue: number) =>
  across('tint', `hsl(${hue} 64% 58%)`, `hsl(${hue} 60% 43%)`) +
  across('deep', `hsl(${hue} 52% 40%)`, `hsl(${hue} 56% 28%)`) +
  across('steel', '#f6f8fa', '#9eabb9') +
  across('iron', '#8a97a6', '#4c5866') +
  across('rubber', '#4a5461', '#1a2028') +
  across('glass', '#eef8ff', '#a9cfe8') +
  `<radialGradient id='ground' cx='.5' cy='.42' r='.75'><stop stop-color='hsl(${hue} 70% 97%)'/><stop offset='1' stop-color='hsl(${hue} 52% 82%)'/></radialGradient>
  <radialGradient id='shadow'><stop stop-color='hsl(${hue} 45% 22%)' stop-opacity='.5'/><stop offset='1' stop-color='hsl(${hue} 45% 22%)' stop-opacity='0'/></radialGradient>`;

const ground = block(-100, -100, 600, 600, 'url(#ground)');
/**
 * The shadow comes first, so that the drawing stands on it.
 */
const standing = (drawing: string) => disc(200, 340, 170, 'url(#shadow)', 24) + drawing;

/** What a picture shows of a good, by the last word of its name. */
const views: Record<string, (drawing: string, at: number) => string> = {
  // 200 * 0.84 + 32 = 200, so the smaller drawing stays centred from left to right.
  front: (drawing) => ground + placed(32, 24, 0.84, standing(drawing)),
  near: (drawing) => ground + turned(-14, placed(-90, -150, 1.75, standing(drawing))),
  // The small drawing is centred on the white disc: 200 * 0.27 + 140 = 194 and 200 * 0.27 + 148 =
  // 202. A new scale needs new offsets.
  box: (drawing) =>
    ground +
    disc(206, 338, 190, 'url(#shadow)', 26) +
    shape('M70 120L128 78H356L318 120Z', '#fff') +
    shape('M318 120L356 78V290L318 334Z', deep) +
    block(70, 120, 248, 214, tint) +
    block(70, 284, 248, 50, '#ffffffe8') +
    text(brand, 194, 319, 28, '#1b2430') +
    disc(194, 202, 70, '#ffffffe8') +
    placed(140, 148, 0.27, drawing),
  // Twice as wide as the others.
  banner: (drawing) =>
    block(0, 0, 800, 400, deep) +
    disc(600, 210, 260, '#ffffff24') +
    placed(400, 20, 0.95, standing(drawing)) +
    text(brand, 215, 222, 58) +
    text('Hàng chính hãng, giao tận nơi', 215, 272, 24),
  // As buyers photograph it: on the floor at home.
  home: (drawing, at) =>
    block(0, 0, 400, 400, '#c9a27c') +
    [0, 1, 2, 3, 4]
      .map((at) => block(0, at * 80, 400, 3, '#a57f5a') + block((at * 170) % 400, at * 80, 3, 80, '#a57f5a'))
      .join('') +
    turned(17 + at * 75, placed(66 - at * 14, 66 - at * 14, 0.68 + at * 0.08, drawing)),
};

/** A service: what is done, before the vehicle to which it is done. */
const service = (vehicle: string) => (drawing: string) =>
  ground +
  block(0, 250, 400, 150, '#00000012') +
  placed(8, -22, 0.92, disc(200, 322, 190, 'url(#shadow)', 16) + vehicle) +
  disc(294, 250, 94, '#fff') +
  placed(216, 172, 0.39, drawing);

/** "pads-Hayaki-near" is a good of that maker, "pads-car" a service for cars. */
export function goodPicture(name: string): string {
  const [kind = '', other = '', view = 'front', at] = name.split('-');
  // A kind that is a scene is a full picture already, so it never becomes a service, even if the
  // second part names a vehicle.
  const vehicle = kind in scenes ? undefined : vehicles[other];
  // A vehicle with a view other than "front" gets the plain front view of the part, and an unknown
  // view falls back to it too.
  const draw = vehicle && view === 'front' ? service(vehicle) : (views[vehicle ? 'front' : view] ?? views.front);
  // Only "home" uses the number: 2 turns the drawing by 17 + 150 = 167 and scales it by 0.84.
  const scene = draw?.(scenes[kind] ?? things[kind] ?? things.tools ?? '', Number(at));
  const maker = other in vehicles ? '' : other.toUpperCase();
  const width = view === 'banner' ? 2 : 1;
  // The drawings were built before a maker was known, so the name is filled in here; for a vehicle
  // it is empty and the brand disappears.
  return `<svg xmlns='http://www.w3.org/2000/svg' width='${600 * width}' height='600' viewBox='0 0 ${400 * width} 400'>
    <defs>${colours(hueOf(kind))}</defs>${scene?.replaceAll(brand, maker)}</svg>`;
}
