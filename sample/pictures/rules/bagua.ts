/*
 * Draws the stones and cards of the bagua pages. Trigrams, runes and gates are each a sign on an
 * orb of 84 x 84, made by lamp, and the runes and gates come in a lit and an unlit form. The card
 * pictures are derived from baguaCards, so a new card there needs no entry here.
 */
import { baguaCards, baguaPicture } from '../../bagua';
import { orb, roundFrame } from '../frames';
import { box, glyph, colors as ink } from '../ink';
import { colorOfQuality, colors, type Kind, kind, type Pictures, skill, square, tone } from '../kinds';

const { amber, gold, jade, river, stone } = colors;

/** Lines from the top, 1 for a whole one, in the order of the parts: 乾坤震巽坎离艮兑. */
const trigrams = ['111', '000', '001', '110', '010', '101', '100', '011'];

const trigram = (lines: string, color: string): string =>
  [...lines]
    .map((line, row) => {
      // Three lines of 16 with gaps of 10 start at 16, 42 and 68, which leaves 16 free above and
      // below in a field of 100. A broken line leaves a gap of 12 in the middle: 010 is broken,
      // whole, broken.
      const y = 16 + 26 * row;
      return line === '1' ? box(6, y, 88, 16, 3, color) : box(6, y, 38, 16, 3, color) + box(56, y, 38, 16, 3, color);
    })
    .join('');

const lamp = (color: string, inner: string): Kind => square(84, () => orb(color, inner));

/** A letter on a stone, lit or not. */
const letter = (text: string, color: string): Kind => lamp(color, glyph(text, 50, 82, 90, tone(color, 0.6)));

/**
 * The place gives the number: 金 is ui_fuyin_1 when lit and ui_fuyin_01 when not.
 */
const runes = [...'金木水火土日月星'];
/**
 * A 1 for lit or a 0 for unlit is added to these keys. The key jing0 thus gives jing01 and jing00
 * for 景, while jing gives jing1 and jing0 for 惊, and the four names stay apart.
 */
const gates = { kai: '开', xiu: '休', sheng: '生', shang: '伤', du: '杜', jing0: '景', jing: '惊', si: '死' };
const dark = tone(stone, -0.45);

/** Rings of light around the beasts' cards. */
const ring = kind(
  320,
  320,
  (_, w) =>
    roundFrame(w, tone(gold, -0.5)) +
    `<g transform="translate(80 80)">${roundFrame(160, tone(gold, -0.35))}</g>` +
    `<g transform="translate(112 112) scale(.96)">` +
    `<circle cx="50" cy="50" r="46" fill="${ink.parchment}"/>` +
    `<path d="M50 4a46 46 0 0 1 0 92a23 23 0 0 1 0-46a23 23 0 0 0 0-46" fill="${ink.ink}"/>` +
    `<circle cx="50" cy="27" r="7" fill="${ink.ink}"/><circle cx="50" cy="73" r="7" fill="${ink.parchment}"/></g>`,
);

export const pictures: Pictures = {
  ui_bagua_ring: ring,
  ...Object.fromEntries(trigrams.map((lines, at) => [`ui_bagua_gua${at + 1}`, lamp(jade, trigram(lines, gold))])),
  ...Object.fromEntries(
    runes.flatMap((text, at) => [
      [`ui_fuyin_${at + 1}`, letter(text, amber)],
      [`ui_fuyin_0${at + 1}`, letter(text, dark)],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(gates).flatMap(([name, text]) => [
      [`ui_qimen_${name}1`, letter(text, river)],
      [`ui_qimen_${name}0`, letter(text, dark)],
    ]),
  ),
  ...Object.fromEntries(
    baguaCards.map((card) => [`image/skill/${baguaPicture(card)}*`, skill(card.thing, colorOfQuality(card.quality))]),
  ),
};
