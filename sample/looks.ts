import type { Gift } from './gifts';

const [Life, Attack, Defence, Fury, Composure, MoreLife, MoreAttack, MoreDefence] = [1, 2, 3, 6, 7, 8, 9, 10];
const [Zeal, Cover, Sharpness, Ice, Fire, Thunder, Aim, Agility, Ferocity] = [12, 13, 14, 18, 19, 20, 21, 22, 23];

interface Kind {
  /** Id of the first one's item; the others follow. */
  firstItem: number;
  /** Who is told when the item's count changes. */
  redDot: number;
  /** Behind the name of the look it names the item. */
  itemName: string;
  /** The item's `relationsys`: what kind of thing it unlocks. */
  unlocks: number;
}

/** The model is a figure or a clip. Everybody in the field gains what follows the icon, once more with each star. */
type Look = readonly [name: string, quality: number, model: string, icon: string, ...gifts: Gift[]];

const lookOf = ({ firstItem, redDot, itemName, unlocks }: Kind, first: number, looks: readonly Look[]) =>
  looks.map(([name, quality, model, icon, ...gifts], index) => ({
    id: first + index,
    name,
    quality,
    model,
    icon,
    gifts,
    item: firstItem + index,
    itemName: name + itemName,
    redDot,
    unlocks,
  }));

export const rides = lookOf({ firstItem: 211001, redDot: 31, itemName: '缰绳', unlocks: 5 }, 2, [
  ['赤兔', 4, 'horse_3', 'horse_3', [Zeal, 250]],
  ['的卢', 2, 'horse_4', 'horse_4', [Agility, 15]],
  ['绝影', 3, 'horse_9', 'horse_9', [Fury, 20]],
  ['老君青牛', 3, 'ride_niu_1', 'ride_niu_1', [MoreLife, 200]],
  ['啸月苍狼', 4, 'ride_lang_2', 'ride_lang_2', [MoreAttack, 250]],
  ['监兵白虎', 5, 'ride_hu_1', 'ride_hu_1', [MoreAttack, 400], [Ferocity, 300]],
  ['踏雪麒麟', 5, 'ride_qilin_4', 'ride_qilin_4', [MoreDefence, 400]],
  [
    '焚天火麒麟',
    6,
    'ride_qilin_6',
    'ride_qilin_6',
    [MoreAttack, 300],
    [MoreDefence, 300],
    [MoreLife, 300],
    [Cover, 300],
  ],
]);

/** What comes with the stages of a growth system: name, quality, and its figure or clip. */
const ofStages = (looks: readonly (readonly [name: string, quality: number, model: string])[]) =>
  looks.map(([name, quality, model], index) => ({ id: 1001 + index, name, quality, model }));

export const stageRides = ofStages([
  ['乌骓', 2, 'horse_1'],
  ['黄骠', 2, 'horse_5'],
  ['青骢', 3, 'horse_6'],
  ['白义', 3, 'horse_7'],
  ['飒露紫', 3, 'horse_8'],
  ['照夜玉狮', 4, 'horse_10'],
  ['苍岭巨狼', 4, 'ride_lang_1'],
  ['裂地夔牛', 4, 'ride_niu_3'],
  ['烈风猛虎', 5, 'ride_hu_3'],
  ['碧眼金麟兽', 5, 'ride_qilin_1'],
]);

export const stageHalos = ofStages([
  ['微芒', 2, 'guang_cheng'],
  ['翠岚', 2, 'xing_lv'],
  ['星河', 3, 'xing_lan'],
  ['流萤', 3, 'xing_cheng'],
  ['紫霞', 3, 'xing_zi'],
  ['荧惑', 4, 'xing_hong'],
  ['碧落', 4, 'ri_lan'],
  ['旭日', 4, 'ri_cheng'],
  ['紫极', 5, 'ri_zi'],
  ['烈阳', 5, 'ri_hong'],
]);

export const stageGuards = ofStages([
  ['萤火灯', 2, 'deng_lv'],
  ['翠翼蝶', 2, 'die_lv'],
  ['丹锦鲤', 3, 'li_hong'],
  ['素羽鹤', 3, 'he_lan'],
  ['幻紫蝶', 3, 'die_zi'],
  ['金鳞鲤', 4, 'li_cheng'],
  ['流霞灯', 4, 'deng_zi'],
  ['赤焰蝶', 4, 'die_hong'],
  ['青鸾', 5, 'feng_lan'],
  ['朱雀', 5, 'feng_hong'],
]);

export const stageWeapons = ofStages([
  ['秋水', 2, 'shenbing_lan'],
  ['沧浪', 2, 'shenbing_lan_ren'],
  ['紫霜', 3, 'shenbing_zi'],
  ['流霞', 3, 'shenbing_zi_ren'],
  ['惊鸿', 4, 'shenbing_cheng'],
  ['曜日', 4, 'shenbing_cheng_ren'],
  ['燎原', 5, 'shenbing_hong'],
  ['破军', 5, 'shenbing_hong_ren'],
  ['混元', 6, 'shenbing_fen'],
  ['天问', 6, 'shenbing_fen_ren'],
]);

export const stageFormations = ofStages([
  ['长蛇阵', 2, 'zhen_lv'],
  ['鱼鳞阵', 2, 'zhen_hong'],
  ['雁行阵', 3, 'dou_lv'],
  ['鹤翼阵', 3, 'dou_lan'],
  ['锋矢阵', 3, 'dou_hong'],
  ['偃月阵', 4, 'gua_lv'],
  ['方圆阵', 4, 'gua_lan'],
  ['风后八阵', 4, 'gua_cheng'],
  ['两仪微尘阵', 5, 'gua_zi'],
  ['太极八卦阵', 5, 'gua_hong'],
]);

export const halos = lookOf({ firstItem: 212001, redDot: 45, itemName: '灵韵', unlocks: 3 }, 1, [
  ['莲华', 3, 'guang_lv', 'soul_1', [MoreLife, 300]],
  ['沧澜', 2, 'guang_lan', 'soul_2', [MoreDefence, 200]],
  ['紫霄', 4, 'guang_zi', 'soul_3', [Composure, 25]],
  ['赤霞', 5, 'guang_hong', 'soul_0', [MoreAttack, 400]],
]);

export const guards = lookOf({ firstItem: 213001, redDot: 40, itemName: '信物', unlocks: 4 }, 1, [
  ['朱顶鹤', 3, 'he_hong', 'feather_0', [MoreAttack, 200]],
  ['长明灯', 4, 'deng_cheng', 'lantern_4', [MoreDefence, 250]],
  ['碧羽鹤', 2, 'he_lv', 'feather_1', [MoreLife, 150]],
  ['青莲灯', 5, 'deng_lan', 'lantern_2', [Cover, 200]],
]);

export const godWeapons = lookOf({ firstItem: 214001, redDot: 39, itemName: '剑魄', unlocks: 7 }, 1, [
  ['青冥', 2, 'shenbing_lv', 'sword_1', [MoreAttack, 200]],
  ['寒霜', 3, 'shenbing_bing', 'sword_2', [Ice, 30]],
  ['紫电', 4, 'shenbing_zi', 'sword_3', [Thunder, 45]],
  ['赤霄', 5, 'shenbing_hong', 'sword_0', [Fire, 60]],
]);

export const formations = lookOf({ firstItem: 216001, redDot: 69, itemName: '图', unlocks: 12 }, 1, [
  ['八门金锁阵', 4, 'zhen_cheng', 'talisman_0', [Cover, 100]],
  ['天罡北斗阵', 3, 'zhen_lan', 'talisman_2', [Aim, 20]],
  ['九宫连环阵', 5, 'zhen_zi', 'talisman_3', [Sharpness, 12]],
]);

/** Their figures are those of the player in other clothes. */
export const fashions = lookOf({ firstItem: 215001, redDot: 47, itemName: '衣料', unlocks: 9 }, 1, [
  ['青衫儒士', 2, 'ru', 'robe_1'],
  ['江湖游侠', 3, 'xia', 'robe_7'],
  ['银甲白袍', 4, 'yin', 'robe_2'],
  ['赤焰战甲', 5, 'yan', 'robe_0'],
  ['暗夜修罗', 5, 'ye', 'robe_3'],
  ['龙渊帝袍', 6, 'long', 'robe_5'],
]);

/** The figures of the player, by sex. */
export const bodies = ['nanzhujue', 'nvzhujue'] as const;

/** Avatars of what can be ridden, and of each fashion by sex. */
export const rideAvatar = (id: number): number => 50000 + id;
export const fashionAvatar = (id: number, sex: number): number => 11000 + 100 * sex + id;

export const looks = [...rides, ...halos, ...guards, ...godWeapons, ...formations, ...fashions];

export const strengthOf = (quality: number, share = 1) => [
  { type: Life, value: Math.round(260 * quality * share) },
  { type: Attack, value: Math.round(14 * quality * share) },
  { type: Defence, value: Math.round(8 * quality * share) },
];

/** The rarer, the more stars. */
const lastStar = (quality: number): number => (quality > 4 ? 10 : 5);

/** What each star adds to the look's own strength, and what the next one costs. */
export const starsOf = ({ item, quality }: { item: number; quality: number }) =>
  Array.from({ length: lastStar(quality) + 1 }, (_, star) => ({
    attributes: strengthOf(quality, 0.3 * star),
    cost: star < lastStar(quality) ? [{ type: 1, id: item, count: 1 + star }] : undefined,
  }));
