/*
 * Lists the pictures of the activities about fights and trials. Most pair an icon with a wide
 * banner, but zxns and dssl get a tall poster of 720 x 938 instead, painted over a landscape that
 * takes its random numbers from kind.
 */
import { glyph, moved } from '../ink';
import { banner, colors, drawSign, entry, icon, kind, type Pictures, type SignName, title } from '../kinds';
import { landscape } from '../places';

const { amber, gold, ink, jade, plum, river, snow, vermilion } = colors;

const head = [720, 300] as const;

/** Fills a page that has nothing else to show. */
const poster = (text: string, promise: string, name: SignName, color: string) =>
  kind(720, 938, (_, width, height, random) => {
    const middle = width / 2;
    // The half-clear ink must lie between the landscape and the rest, or the letters would compete
    // with the scenery. The sign is scaled by 3.8 and moved back by 190, half of 380, which
    // centres a field of 100 on the circle.
    return (
      landscape(random, width, height) +
      `<rect width="${width}" height="${height}" fill="${ink}" opacity=".45"/>` +
      `<circle cx="${middle}" cy="${height * 0.57}" r="${width * 0.34}" fill="${color}" opacity=".35"/>` +
      moved(middle - 190, height * 0.57 - 190, 3.8, drawSign(name, color)) +
      glyph(text, middle, height * 0.17, 104, gold, 14) +
      glyph(promise, middle, height * 0.25, 40, snow, 8)
    );
  });

/**
 * The stage titles take their number from the place in the string: ui_kfhd_ddfh_gs1 reads 第一关 and
 * ui_kfhd_ddfh_gs10 reads 第十关.
 */
export const pictures: Pictures = {
  ui_A_xstz: entry('限时挑战', 'sword-clash', vermilion),

  ui_hd_gqsl: icon('gate', jade),
  ui_hd_bg_gqsl: banner('关卡试炼', 'gate', jade, ...head),
  ui_hd_ywzf: icon('sword-clash', river),
  ui_hd_bg_ywzf: banner('演武争锋', 'sword-clash', river, ...head),
  ui_hd_tflb: icon('plumes', vermilion),
  ui_hd_bg_tflb: banner('讨伐吕布', 'plumes', vermilion, ...head),
  ui_hd_ggzj: icon('gate', amber),
  ui_hd_bg_ggzj: banner('过关斩将', 'gate', amber, ...head),
  ui_hd_zxns: icon('scroll-unfurled', gold),
  ui_hd_bg_zxns: poster('招贤纳士', '五星武将，概率翻倍', 'scroll-unfurled', gold),
  ui_hd_dssl: icon('slips', plum),
  ui_hd_bg_dssl: poster('遁书试炼', '登塔闯关，遁书任选试用', 'slips', plum),
  ...Object.fromEntries(
    Array.from('一二三四五六七八九十').map((number, at) => [
      `ui_kfhd_ddfh_gs${at + 1}`,
      title(`第${number}关`, 150, 48),
    ]),
  ),

  ui_hd_dbjl: icon('medal', gold),
  ui_hd_wjxq: icon('magnifying-glass', gold),
};
