/*
 * Builds a table from picture names to drawn icons, labels, stamps and skill signs, which is
 * evaluated once, when the module loads. The first five names are made from the rows of pills: the
 * index plus one follows a literal 0, so the horse becomes ui_zsd_zsyj01 and the compass
 * ui_zsd_zsyj05. Moving a row therefore gives its sign to another button, and a tenth row would
 * end in 010. The made names are spread in first, so a later row with the same name would replace
 * one of them.
 */
import { colors, entry, icon, type Pictures, type SignName, skill, stamp, words } from '../kinds';

/**
 * A colour has to be taken out here before a row below can name it.
 */
const { amber, bronze, jade, plum, river, stone, vermilion } = colors;

/** The pills of each growth system, in the order of their buttons. */
const pills: readonly (readonly [SignName, string])[] = [
  ['horse', bronze],
  ['sun-radiations', jade],
  ['feather', vermilion],
  ['sword-hilt', river],
  ['compass', plum],
];

/** The growth systems of the player: what their pages lead to, and their skills. */
export const pictures: Pictures = {
  ...Object.fromEntries(pills.map(([thing, color], index) => [`ui_zsd_zsyj0${index + 1}`, icon(thing, color)])),
  ui_zuoqi_pifu: icon('robe', bronze),
  ui_zuoqi_shuxingdan: icon('pills', plum),
  ui_zuoqi_huodong: entry('开服限购', 'present', vermilion),
  ui_zqyh_zqxq: words('养成加成', amber),
  ui_tyzy_weijihuo: stamp('未激活', stone),
  'image/skill/ride_tazhen*': skill('horseshoe', bronze),
  'image/skill/ride_shenjun*': skill('horse', jade),
  'image/skill/ride_tieti*': skill('hoof', stone),
  'image/skill/ride_benlei*': skill('lightning-storm', amber),
  'image/skill/weapon_cuifeng*': skill('sword-smithing', vermilion),
  'image/skill/weapon_huzhu*': skill('shield', jade),
  'image/skill/weapon_gedang*': skill('sword-clash', stone),
  'image/skill/weapon_jianxiao*': skill('sword-array', river),
  'image/skill/guard_huzhu*': skill('feathered-wing', vermilion),
  'image/skill/guard_lingyu*': skill('healing', jade),
  'image/skill/guard_tieyu*': skill('feather', stone),
  'image/skill/guard_niepan*': skill('flame', amber),
  'image/skill/halo_jumang*': skill('sunbeams', amber),
  'image/skill/halo_muguang*': skill('sunrise', jade),
  'image/skill/halo_guangbi*': skill('shield', river),
  'image/skill/halo_chiyao*': skill('explosion-rays', vermilion),
  'image/skill/formation_qizheng*': skill('yin-yang', plum),
  'image/skill/formation_hewei*': skill('divert', jade),
  'image/skill/formation_gushou*': skill('guards', stone),
  'image/skill/formation_pojun*': skill('tattered-banner', vermilion),
};
