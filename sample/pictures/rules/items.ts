/*
 * Makes the small badges, ribbons and the many-coloured star that mark items and generals. Ribbons
 * and trigrams are numbered from 1 in the order of their imported lists, so reordering a list
 * changes which name gets which colour or character.
 */
import { trigrams } from '../../bagua';
import { badge, colors, kind, type Pictures, qualityColors, ribbon } from '../kinds';

const { amber, bronze, gold, ink, jade, plum, river, vermilion } = colors;

/**
 * Each key becomes the end of a name, as in ui_djk_bq_jian, and its value the character on the
 * badge.
 */
const kinds = Object.entries({ jian: '鉴', ti: '体', gong: '攻', fang: '防', sha: '杀', gang: '罡' });

/** The star of the rarest generals has all colours. */
const rainbow = kind(32, 32, (_, w, h) => {
  const hues = [vermilion, amber, gold, jade, river, plum];
  // Six hues need five steps, so the stops fall at 0, 0.2 and on to 1. Another hue would need
  // another divisor.
  const stops = hues.map((color, at) => `<stop offset="${at / 5}" stop-color="${color}"/>`).join('');
  const star = 'M50 6l13 28 31 4-23 21 6 31-27-15-27 15 6-31L6 38l31-4z';
  // The star is drawn on a field of 100 and scaled by 0.32, which also thins its outline from 6 to
  // 1.92.
  return `<linearGradient id="rainbow" x2="1" y2="1">${stops}</linearGradient><path transform="scale(${w / 100} ${h / 100})" d="${star}" fill="url(#rainbow)" stroke="${ink}" stroke-width="6" stroke-linejoin="round"/>`;
});

/** Marks on the icons of items and generals. */
export const pictures: Pictures = {
  ui_wj_xingxingcaise: rainbow,
  ...Object.fromEntries(qualityColors.map((color, at) => [`tyzy_jbdk${at + 1}`, ribbon(color, '', 88, 36)])),
  zz_gailv: badge('概率'),
  '*_gljb*': badge('概率'),
  zz_shoutong: badge('首通', jade),
  zz_shenwu: badge('神武', plum),
  zz_zhisheng: badge('直升', river),
  ui_bq_zi: badge('将', plum),
  ui_bq_sui: badge('碎', bronze),
  ui_tyzy_suipiandi: badge('碎', bronze),
  'ui_dj_bq_t*': badge('觉'),
  ...Object.fromEntries(kinds.map(([name, text]) => [`ui_djk_bq_${name}`, badge(text, river)])),
  ...Object.fromEntries(trigrams.map((text, at) => [`ui_bagua_jb_${at + 1}`, badge(text, jade)])),
};
