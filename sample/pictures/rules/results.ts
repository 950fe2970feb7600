/*
 * Draws what is shown when a battle ends: banners for the outcome, slanted labels for the places,
 * and icons, titles and words around them. Two small helpers fix the size and shape of banners and
 * labels, so that entries differ only in text and colours.
 */
import { drawBanner } from '../banner';
import { strip as fade, marks } from '../frames';
import { glyph, shape } from '../ink';
import { colors, icon, kind, type Pictures, square, title, tone, words } from '../kinds';

const { amber, gold, ink, lacquer, river, snow, stone, vermilion } = colors;
const light = '#ffe28a';

/**
 * Rays are optional; the banner of defeat is drawn without them.
 */
const result = (text: string, cloth: string, letters: string, rays?: string) =>
  kind(520, 190, (_, w, h) => drawBanner(w, h, text, { cloth, letters, rays }));

/**
 * Letter size and baseline follow the height of 34; only the width is chosen by the caller.
 */
const label = (text: string, cloth: string, letters: string, width: number) =>
  kind(
    width,
    34,
    (_, w, h) =>
      shape(`M8 2H${w - 2}L${w - 8} ${h - 2}H2z`, cloth, 2) + glyph(text, w / 2, h * 0.76, h * 0.66, letters, 3),
  );

/**
 * The first place is vermilion, the second and third amber, the rest lacquer. The 0 in the name is
 * fixed, so this numbering suits single digits only.
 */
const places = ['一', '二', '三', '四', '五'].map((text, at) => [
  `ui_js_shuchu0${at + 1}`,
  label(`第${text}`, at ? (at < 3 ? amber : lacquer) : vermilion, snow, 92),
]);

/** The windows that end a battle. */
export const pictures: Pictures = {
  ui_js_shengli: result('胜利', vermilion, light, gold),
  ui_js_shibai: result('失败', tone(stone, -0.45), snow),
  ui_js_zhandoujieshu: result('战斗结束', tone(river, -0.2), snow, river),
  ui_js_shenglixiaozi: words('守城成功', light),
  ui_js_shibaixiaozi: words('守城失败', snow),
  ui_js_diban: kind(720, 240, (_, w, h) => fade(w, h, ink)),
  ui_js_xing: square(98, () => marks.star(gold)),
  ui_js_mvp: label('MVP', vermilion, light, 76),
  ...Object.fromEntries(places),
  ui_js_icon_zuoqi: icon('horse', colors.bronze, 96),
  ui_js_icon_wujiang: icon('helmet', river, 96),
  ui_js_icon_zhenwei: icon('banner', vermilion, 96),
  ui_js_icon_chongzhi: icon('ingot', gold, 96),
  ui_zdjs__zj_wfzj: title('我方战绩'),
  ui_zdjs__zj_dfzj: title('敌方战绩'),
  ui_zdjs_zi_wj: words('武将'),
  ui_zdjs_zi_ds: words('遁术'),
  ui_zdjs_zi_zhj: words('组合技'),
};
