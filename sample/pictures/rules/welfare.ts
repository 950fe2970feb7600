/*
 * Supplies the pictures for daily signing in, cards and login gifts. Fixed entries call the shared
 * makers directly, while cards and gifts are composed here from a ground, a drawing and gold text.
 * Ribbons for levels 1 to 3 are plum, those for 4 and 5 vermilion. The frame function is renamed
 * on import because it returns markup to build on, not a finished Kind.
 */
import { panel as ground } from '../frames';
import { glyph, moved } from '../ink';
import {
  badge,
  banner,
  colors,
  drawSign,
  icon,
  type Kind,
  kind,
  type Pictures,
  ribbon,
  type SignName,
  scene,
  stamp,
  tone,
} from '../kinds';
import { landscape } from '../places';
import { figureDrawn } from '../portraits';
import { NameRandom } from '../random';

const { amber, gold, jade, plum, river, stone, vermilion } = colors;

/** A card as large as it is sold. */
const card = (text: string, name: SignName, color: string): Kind =>
  kind(
    200,
    250,
    (_, w, h) =>
      ground(w, h, tone(color, -0.35), gold) +
      moved(45, 30, 1.1, drawSign(name, color)) +
      glyph(text, w / 2, 210, 46, gold, 5),
  );

/** Of the nobility level that a day asks for. */
const nobleDays: Pictures = Object.fromEntries(
  [1, 2, 3, 4, 5].map((level) => [
    `ui_qd_bq_g${level}`,
    ribbon(level > 3 ? vermilion : plum, `贵${level}双倍`, 92, 28),
  ]),
);

/** What the gift of a day of signing in has to offer: a general, or a thing. */
const loginGifts: readonly (SignName | { general: string })[] = [
  'order',
  { general: 'huangzhong' },
  'gourd',
  'pills',
  'standard',
  'crystal-cluster',
  { general: 'machao' },
  'pills',
  'standard',
  { general: 'zhaoyun' },
];

/**
 * The landscape is seeded by the position, not by the picture's own random source, so the two
 * gifts of pills get different seeds. Seeds count from 0 and keys from 1: 'gift 3' belongs to
 * ui_dlhl_4. Inserting a gift in the middle shifts both for all that follow. A plain string is
 * drawn as a sign, an object as the figure of its general.
 */
const loginGift = (gift: (typeof loginGifts)[number], at: number): Kind =>
  kind(
    612,
    250,
    (_, w, h) =>
      landscape(new NameRandom(`gift ${at}`), w, h) +
      glyph('登录即送', 116, 72, 44, gold, 6) +
      (typeof gift === 'string'
        ? moved(380, 40, 1.6, drawSign(gift, colors.amber))
        : moved(340, 4, 1, figureDrawn(gift.general, 240, 242))),
  );

/** Signing in, cards and other welfare. */
export const pictures: Pictures = {
  tyzy_qd: icon('calendar', jade, 64),
  tyzy_yk: icon('moon', amber, 64),
  dz_jj: icon('treasureBowl', gold, 64),
  ui_tyzy_yj_zsl: icon('crown', vermilion, 64),
  tyzy_yjj: icon('gold-stack', river, 64),
  ui_qd_banner: banner('每日签到', 'calendar', jade, 720, 170),
  ui_qd_yiqiandao: stamp('已签到', stone, 108, 36),
  ui_qd_zailingyici: stamp('再领一次', amber, 108, 36),
  ui_qd_keqiandao: stamp('可签到', jade, 108, 36),
  ui_qd_kelingqu: stamp('可领取', jade),
  ui_qd_vip: badge('VIP', vermilion),
  ...nobleDays,
  ui_yk_banner: banner('月卡特权', 'moon', amber, 720, 170),
  ui_yk_card1: card('月', 'moon', river),
  ui_yk_card2: card('至尊', 'crown', vermilion),
  ui_yk_shengxiao: stamp('生效中', jade, 130, 50),
  ui_zsk_banner: banner('终身卡', 'crown', amber, 720, 300),
  ui_zsk_ground: scene(720, 490),
  ...Object.fromEntries(loginGifts.map((gift, at) => [`ui_dlhl_${at + 1}`, loginGift(gift, at)])),
  ui_zsk_yigoumai: stamp('已购买', vermilion, 150, 76),
};
