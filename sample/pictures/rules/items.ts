import { badge, colors, type Pictures } from '../kinds';

const { bronze, jade, plum, river } = colors;

const kinds = Object.entries({ jian: '鉴', ti: '体', gong: '攻', fang: '防', sha: '杀', gang: '罡' });
const trigrams = [...'乾坤震巽坎离艮兑'];

/** Marks on the icons of items. */
export const pictures: Pictures = {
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
