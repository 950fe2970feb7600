/*
 * Makes the cards of the handbook, the buttons of its types, and a frame and a strip for each
 * quality. Names and signs come from the handbook's own lists, so a new entry there gets its
 * picture without a change here.
 */
import { handbookCards, handbookTypes } from '../../handbook';
import { qualityFrame } from '../frames';
import { bright, colorOfQuality, drawSign, icon, type Kind, kind, type Pictures, tone } from '../kinds';
import { landscape } from '../places';

/**
 * Cards and frames share this size, so that a frame fits around its card.
 */
const [width, height] = [200, 280];

/** What a card shows, in front of hills. */
const card = ({ thing, quality }: (typeof handbookCards)[number]): Kind =>
  kind(width, height, (_, w, h, random) => {
    const size = w * 0.74;
    const sign = drawSign(thing, tone(colorOfQuality(quality), 0.2), bright);
    // Centres the sign, drawn on a field of 100, across the card: at a width of 200 its size is
    // 148, so it starts at x 26 and y 44.8 with a scale of 1.48.
    const at = `translate(${(w - size) / 2} ${h * 0.16}) scale(${size / 100})`;
    return `${landscape(random, w, h)}<g transform="${at}">${sign}</g>`;
  });

/**
 * The order is that of the qualities, counted from 1: lvse is 1 and fense 6.
 */
const colors = ['lvse', 'lanse', 'zise', 'chengse', 'hongse', 'fense'];

/** The cards of the handbook. */
export const pictures: Pictures = {
  ui_fy1_fwz_fwz: icon('treasure-map', colorOfQuality(4)),
  ...Object.fromEntries(handbookTypes.map(({ id, thing }) => [`ui_tj_btn_${id}`, icon(thing, colorOfQuality(4), 84)])),
  ...Object.fromEntries(handbookCards.map((one) => [`image/tujian/fwz_${one.id}`, card(one)])),
  ...Object.fromEntries(
    colors.flatMap((name, at) => {
      const color = colorOfQuality(at + 1);
      return [
        [`ui_tj_k_${name}`, kind(width, height, (_, w, h) => qualityFrame(w, h, color, true))],
        [
          `ui_tj_k_${name}02`,
          kind(width, 44, (_, w, h) => `<rect width="${w}" height="${h}" fill="${tone(color, -0.55)}" opacity=".9"/>`),
        ],
      ];
    }),
  ),
};
