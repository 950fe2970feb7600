/*
 * Draws empty places of the formation: a quality frame with a plus, or with a lock where the place
 * is closed.
 */
import { marks, qualityFrame } from '../frames';
import { moved } from '../ink';
import { colors, icon, type Kind, kind, type Pictures, tone } from '../kinds';

const { bronze, gold, jade, stone } = colors;

/** A place of the formation on which nobody stands. */
const place = (color: string, sign: string, size: number): Kind =>
  kind(112, 112, (_, w, h) => {
    // Signs are drawn on a field of 100, so 46 gives a scale of .46, and (112 - 46) / 2 = 33
    // centres it.
    const scale = size / 100;
    return qualityFrame(w, h, color, false) + moved((w - size) / 2, (h - size) / 2, scale, sign);
  });

export const pictures: Pictures = {
  wj_zw: icon('standard', gold),
  ui_wjlb_txkjiahao: place(bronze, marks.plus(jade), 46),
  ui_wjlb_txksuozhu: place(tone(stone, -0.4), `<g transform="translate(0 -12)">${marks.lock(gold)}</g>`, 46),
};
