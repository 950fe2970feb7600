/*
 * Draws red packets, closed with a sealed flap or open with the letter showing. Sizes are shares
 * of the width and height, so one drawing serves the small and the large packet.
 */
import { box, disc, glyph, shape } from '../ink';
import { colors, type Kind, kind, type Pictures, tone } from '../kinds';

const { gold, parchment, vermilion } = colors;

const dark = tone(vermilion, -0.25);
/**
 * Grows slowly with the width: about 3.2 at 136, and 6 at 440.
 */
const lineOf = (width: number) => 2 + width / 110;

/** A red packet with a golden seal under its flap. */
const packet = (width: number, height: number, seal: string): Kind =>
  kind(width, height, (_, w, h) => {
    const line = lineOf(w);
    const [edge, fold, size] = [line / 2, h * 0.12, w * 0.2];
    // Also the lowest point of the flap: halfway, its curve from .12 through .64 back to .12
    // reaches .38 of the height, so the seal sits on the tip.
    const middle = h * 0.38;
    return [
      box(edge, edge, w - line, h - line, w * 0.08, vermilion, line),
      shape(`M${edge} ${fold} L${w - edge} ${fold} Q${w / 2} ${h * 0.64} ${edge} ${fold} Z`, dark, line),
      disc(w / 2, middle, size, gold, line),
      glyph(seal, w / 2, middle + size * 0.4, size * 1.1, dark),
    ].join('');
  });

/** The same with its flap up, and the letter that was in it. */
const openPacket = (width: number, height: number): Kind =>
  kind(width, height, (_, w, h) => {
    const line = lineOf(w);
    const [edge, fold] = [line / 2, h * 0.3];
    // Back, letter and front in this order, so that the front hides the letter's lower end from
    // .66 to .76 of the height. The flap's curve peaks at half a line's width, so its stroke just
    // stays inside.
    return [
      shape(
        `M${edge} ${fold} Q${w / 2} ${-fold + line} ${w - edge} ${fold} L${w - edge} ${h * 0.8} L${edge} ${h * 0.8} Z`,
        dark,
        line,
      ),
      box(w * 0.08, h * 0.16, w * 0.84, h * 0.6, w * 0.04, parchment, line),
      box(edge, h * 0.66, w - line, h * 0.34 - edge, w * 0.06, vermilion, line),
    ].join('');
  });

export const pictures: Pictures = {
  ui_hongbao: packet(136, 149, '福'),
  ui_hongbao_da: packet(440, 560, '抢'),
  ui_hongbao_kai: openPacket(440, 560),
};
