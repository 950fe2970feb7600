/*
 * Gives the event of ten draws its banner, title, stamp and card back; the back is composed here,
 * the others come straight from shared makers.
 */
import { panel } from '../frames';
import { moved } from '../ink';
import { banner, colors, dark, drawSign, type Kind, kind, type Pictures, stamp, title } from '../kinds';

const { gold, vermilion } = colors;

/** The back of a card. */
const back: Kind = kind(160, 232, (_, w, h) => {
  const edge = `<rect x="12" y="12" width="${w - 24}" height="${h - 24}" rx="8" fill="none" stroke="${gold}" stroke-width="3"/>`;
  // The sign is 100 wide, so half of that is taken off the middle: it starts at (30, 66).
  return panel(w, h, dark(vermilion), gold) + edge + moved(w / 2 - 50, h / 2 - 50, 1, drawSign('coin', gold));
});

/** The event of ten draws. */
export const pictures: Pictures = {
  ui_fksl_banner: banner('疯狂十连抽', 'order', vermilion, 576, 180),
  ui_fksl_kabei: back,
  ui_fksl_jieguo: title('抽取结果'),
  ui_fksl_ylq: stamp('已领取'),
};
