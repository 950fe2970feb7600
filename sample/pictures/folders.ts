/*
 * Maps an address to a way of drawing by the folder in it. The list is searched from its top and
 * the first pattern that fits the address holds, so the order of its rules matters. Each rule
 * carries a Kind, whose draw function gets the name and the size; the helpers above the list serve
 * the folders that need more than one call.
 */
import { calligraphy } from './calligraphy';
import { numberOf } from './common';
import { medallion, plaque } from './frames';
import { colorOfQuality, glyph, moved, oval } from './ink';
import { colors, kind, type Rule, square } from './kinds';
import * as places from './places';
import { figureBust, figureDrawn, figureHead, figureScene } from './portraits';
import { NameRandom } from './random';
import { drawPiece } from './slots';
import { drawSkill, drawSubject } from './subjects';
import { things } from './things';

const equipment = /^equip_(\d)_(\d)$/;

const item = square(90, (name) => {
  const [, slot, quality] = equipment.exec(name) ?? [];
  // Only one digit for slot and for quality fits the pattern; other names are drawn by subject.
  // The slot is still text here, so "0" counts as found.
  if (!slot) return drawSubject(name, /^Item/);
  return drawPiece(Number(slot), Number(quality), colorOfQuality(Number(quality)));
});

const building = kind(200, 200, (_, w, h, random) => moved(0, 0, Math.min(w, h) / 200, places.building(random)));

/** A city that is defended: whole, damaged, and fallen. */
function drawDefended(name: string): string {
  // Numbers 1, 2 and 3 give these heights; any other number falls back to the whole building.
  const height = [1, 0.94, 0.5][numberOf(name) - 1] ?? 1;
  // The seed is fixed, so the states do not vary with the name. The shift keeps the foot at 97
  // while the height shrinks: for 0.5 it is 48.5, and 48.5 + 0.25 * 194 = 97.
  return `<g transform="translate(0 ${97 * (1 - height)}) scale(0.5 ${0.5 * height})">${places.building(new NameRandom('yaosai'))}</g>`;
}
/** A title says what it is called. */
function drawTitle(name: string, w: number, h: number): string {
  // A name with anything but these characters leaves the plaque empty.
  const word = /^[\u4e00-\u9fff]+$/.test(name) ? glyph(name, w / 2, h * 0.68, h * 0.5, colors.gold, 4) : '';
  return plaque(w, h) + word;
}

/** Pictures whose folder tells what they show; the name is the file's without its extension. */
export const folderRules: readonly Rule[] = [
  [/image\/item_single\//, item],
  [/image\/(general|generalProp)\//, kind(100, 100, figureHead)],
  [/image\/generalHandbook\//, kind(160, 220, figureBust)],
  [/image\/generaldraw\//, kind(480, 760, figureDrawn)],
  [/image\/tujian\//, kind(220, 320, figureScene)],
  [/image\/showSkill\//, kind(560, 230, (name, w, h) => calligraphy(w, h, name))],
  [/image\/skill\//, square(90, drawSkill)],
  [/image\/(wayIcon|gnyl)\//, square(84, (name) => medallion(drawSubject(name, /Notice|Gain/)))],
  [/image\/rideIcon\//, square(90, (name) => drawSubject(name, /Basics|Skin/))],
  [/image\/chenghao_image\//, kind(264, 64, drawTitle)],
  [/image\/(city|newMainCity)\//, building],
  [/image\/equipmodel\//, square(300, (name) => drawSubject(name, /Equip/))],
  [/movie\/shadow\//, kind(100, 40, (_, w, h) => oval(w / 2, h / 2, w / 2 - 2, h / 2 - 2, colors.ink, 0.35))],
  [/statics\/map_tianjiangbaoxiang/, square(96, () => things.chest(colors.vermilion))],
  [/statics\/chengchi_/, square(340, drawDefended)],
  [/mapElements\/statics\//, square(120, (_, random) => places.scenery(random))],
  [/map\/[^/]+\/[^/]+$/, kind(1024, 512, (_, w, h, random) => places.landscape(random, w, h, true))],
];
