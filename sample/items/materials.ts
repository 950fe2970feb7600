/*
 * Makes the item rows of common materials, soul tokens, pills and a few single kinds. The lists
 * hold just id, name, quality, picture and text; where a material is used and which page is told
 * of it are kept apart in `uses` and `redDots`, and looked up by id when `materialItems` is put
 * together. Tokens, pills and the single kinds do not pass through these two lookups. Ids that
 * belong to other modules, such as those of guilds, hunts and turntables, are imported, so that
 * both sides keep the same number.
 */
import { ItemType } from '../../src/items/constants/itemKinds';
import { invasionProps } from '../dungeons/invasion';
import { guildItems } from '../guild';
import { circleToken, goldTicket, hunts, turntableTokens } from '../lottery';
import type { SignName } from '../pictures/kinds';
import { trainingPill } from '../professions';
import { souls, tokenOf } from '../souls';
import { isIngredient } from './recipes';
import { pictureOf, row } from './row';

/**
 * `quality` serves twice, for the row and for the picture. `others` puts an item type in front of
 * the same five fields, so a change of their order reaches both lists.
 */
type Material = readonly [id: number, name: string, quality: number, thing: SignName, desc: string];

/**
 * Many ids are repeated as plain numbers elsewhere and must change together: `uses` and `redDots`
 * below, the contents of boxes, and the steps in `growths`, where 200003 to 200006 and 2144 are
 * spent. 2145 is the elixir of the guards and has its only row here. Turntable tokens rise in
 * quality by their place, the first with 4 and the second with 5, so their order in
 * `turntableTokens` decides frame and picture.
 */
const materials: readonly Material[] = [
  [200001, '强化石', 1, 'ore', '强化武将装备所需。'],
  [200002, '精炼石', 2, 'crystal-cluster', '精炼装备所需。'],
  [200003, '进阶丹', 3, 'gourd', '坐骑进阶所需。'],
  [200004, '神兵玄铁', 3, 'metal-bar', '神兵进阶所需。'],
  [200005, '阵旗', 3, 'banner', '阵法进阶所需。'],
  [200006, '光环灵露', 3, 'round-potion', '光环进阶所需。'],
  [200007, '扫荡令', 4, 'tied-scroll', '凭此令可快速扫荡一次，获得4小时挂机收益。'],
  [200008, '演武令', 4, 'standard', '凭此令可多进入一次经验副本。'],
  [200009, '巡察令', 4, 'order', '凭此令可刷新一次巡察任务。'],
  [200010, '督粮令', 4, 'order', '护送军粮时，凭此令可直接选得御粮。'],
  [invasionProps.speed, '出征鼓', 3, 'drum', '南蛮入侵时，可令一城守军迅速出击。'],
  [invasionProps.reinforcement, '援军令', 4, 'standard', '南蛮入侵时，可恢复一城城防。'],
  [invasionProps.shield, '玄铁盾', 4, 'shield', '南蛮入侵时，可护一城城防无损。'],
  [2107, '神装碎片', 5, 'shattered-sword', '分解神装所得，可铸造神装。'],
  [2108, '淬炼石', 4, 'fire-gem', '淬炼神装所需。'],
  [2109, '高级淬炼石', 5, 'flame-spin', '淬炼神装所需，效果更佳。'],
  [2110, '注灵玉', 4, 'jade', '为神装注灵所需。'],
  [2111, '套装石', 5, 'rune-stone', '提升神装套装所需。'],
  [2112, '兵魂石', 5, 'soul', '为神装铸魂所需。'],
  [2144, '守护灵羽', 3, 'two-feathers', '守护进阶所需。'],
  [2145, '守护仙丹', 4, 'pills', '永久提升守护的属性。'],
  [circleToken, '珍宝令', 4, 'order', '抢夺珍宝所需。'],
  ...hunts.map(({ name, token }): Material => [token.id, token.name, 4, token.thing, `${name}所需。`]),
  ...turntableTokens.map(({ id, name, thing }, at): Material => [id, name, 4 + at, thing, '转动幸运转盘所需。']),
  [goldTicket, '银票', 4, 'tied-scroll', '可兑换数小时的离线铜钱收益。'],
  [8051, '改名卡', 4, 'scroll', '使用后可更改角色的名字。'],
  [8052, '转职卡', 4, 'order', '使用后可更改角色的性别。'],
  [1001001, '招贤令', 3, 'order', '招募武将所需。'],
  [1001002, '突破丹', 3, 'pills', '武将突破所需。'],
  [1001003, '聚将石', 4, 'star-formation', '武将升星所需。'],
  [1001005, '潜能丹', 4, 'potion-ball', '激发武将潜能所需。'],
  [1001004, '置换符', 4, 'talisman', '置换武将所需。'],
  [1001010, '群英帖', 4, 'envelope', '招募各路英豪所需。'],
  [1001011, '天命诏', 5, 'tied-scroll', '招募当世无双的名将所需。'],
  [1001012, '阵营招贤令', 4, 'standard', '招募一个阵营的武将所需。'],
  [1001015, '精装', 3, 'armour', '分解橙色装备所得，可兑换装备。'],
  [1001057, '星辰沙', 4, 'hourglass', '将星升级所需。'],
  [1001058, '观星令', 4, 'star-altar', '凭此令可直接观星至红色星宿。'],
  [1001059, '星魂石', 5, 'star-prominences', '星魂成长所需。'],
  [1001086, '遣散令', 3, 'order', '遣散武将所得，可在遣散商店兑换。'],
  [1001127, '重生丹', 5, 'lotus', '武将重生所需。'],
  [1002001, '宝石粉尘', 2, 'pollen-dust', '武将宝石升级所需。'],
  [1002002, '灵玉髓', 3, 'droplets', '武将宝石进阶所需。'],
  [1002003, '雕琢刀', 3, 'chisel', '雕琢武将宝石所需。'],
  [1002004, '神纹石', 4, 'stone-tablet', '为武将宝石刻画神纹所需。'],
  [1002011, '魂玉', 3, 'soul', '将魂升级所需。'],
  [1002012, '铸魂石', 3, 'stone-sphere', '为将魂铸魂所需。'],
  [1002013, '符石粉', 3, 'powder', '提升将魂的符石所需。'],
  [1002014, '天赋残卷', 4, 'scroll-unfurled', '将魂领悟天赋所需。'],
  [1002021, '百炼砂', 3, 'powder', '精炼武将装备所需。'],
  [1002022, '天星铁', 5, 'meteor-impact', '武将装备升星所需。'],
  [1002023, '觉醒石', 5, 'rune-stone', '觉醒武将装备所需。'],
  [1002024, '换营令', 4, 'standard', '重铸武将装备的阵营所需。'],
  [1002031, '鉴宝镜', 4, 'magnifying-glass', '鉴定橙色与红色宝物所需。'],
  [1002032, '补天石', 3, 'rune-stone', '重铸宝物所需。'],
  [1002033, '五彩石', 5, 'mineral-pearls', '精铸宝物所需，属性更佳。'],
  [1002034, '聚宝砂', 4, 'powder-bag', '提升宝物品质所需。'],
  [guildItems.timber, '联盟木料', 2, 'log', '建设联盟所需，可捐献给联盟。'],
  [guildItems.iron, '联盟精铁', 3, 'metal-bar', '建设联盟所需，可捐献给联盟。'],
  [guildItems.banner, '联盟战旗', 4, 'standard', '联盟的荣耀，可捐献给联盟。'],
  [trainingPill, '研修直升丹', 5, 'pills', '服下后可直接领取一次研修历练的全部奖励。'],
  [2000025, '橙装图纸', 4, 'armor-blueprint', '打造橙色装备所需。'],
  [2000062, '灵玉', 5, 'jade', '可换取稀有之物。'],
];

/** They add attributes for good when they are used in a growth system. */
const pills = [
  ['力量丹', 2, 'pills'],
  ['铁骨丹', 3, 'pills'],
  ['龙象丹', 4, 'potion-ball'],
  ['九转金丹', 5, 'gourd'],
] as const;

/** What books, runes and offerings are for; one of each kind. */
const others: readonly (readonly [ItemType, ...Material])[] = [
  [ItemType.FIGHT, 201_001, '战意残卷', 3, 'scroll-unfurled', '记载着失传的战法。'],
  [ItemType.SACRIFICE, 201_002, '三牲祭礼', 2, 'meat', '祭天祈福所需。'],
  [ItemType.HUA, 201_003, '百花蜜', 2, 'covered-jar', '赠予佳人，以表心意。'],
  [ItemType.LINGQI, 201_004, '天地灵气', 3, 'soul', '吐纳修炼所得。'],
  [ItemType.SEAL, 201_005, '白虎印', 4, 'stamper', '可烙印于宝物之上。'],
  [ItemType.TREASURE_EXP, 201_006, '宝物精华', 3, 'lantern', '提升宝物等级所需。'],
  [ItemType.MW, 201_008, '铭文·破军', 4, 'rune-sword', '镌刻后提升战力。'],
];

/** Go-to ids of the windows in which some of them are used, and what is used there. */
const uses: readonly (readonly [goTo: number, ...items: number[]])[] = [
  [1054, 200002],
  [3015, 200007],
  [60050, 200008],
  [80014, 200009],
  [2003, 200010],
  [210006, 200003],
  [210005, 200004],
  [210002, 200006],
  [210003, 2144, 2145],
  [210004, 2107, 2108, 2109, 2110, 2111, 2112],
  [3217, 8051],
  [3216, 8052],
  [1052, 1001001, 1001010, 1001011, 1001012],
  [40021, 1001002, 1001005],
  [10060, 1001003, 1001004, 1001127],
  [230001, 1001057, 1001059],
  [230002, 1001058],
  [4040, 1002001, 1002002, 1002003, 1002004],
  [220002, 1002021, 1002022],
  [100001, 200001, 1002023, 1002024],
  [3239, 1002031, 1002032, 1002033, 1002034],
  [3238, 1002011, 1002012, 1002013, 1002014],
  [4006, 8018],
  [3233, 8020],
  [3235, 8022],
  [3237, 8023],
  [2014, ...turntableTokens.map(({ id }) => id)],
  [80018, goldTicket],
  [80019, circleToken],
];
/**
 * Turns `uses` round, from windows with their items to items with their window: [210003, 2144,
 * 2145] becomes 2144 to 210003 and 2145 to 210003. An item can have one window only; if an id
 * stood in two rows, the later row would win without a word.
 */
const windows = new Map(uses.flatMap(([goTo, ...items]) => items.map((id) => [id, goTo])));

/**
 * Who is told when their number changes (`src/items/itemEvents.ts`): the pages of generals' equipment, of growth
 * systems, and of draws.
 */
const redDots: Readonly<Record<number, number>> = {
  200001: 18,
  1002021: 18,
  1002022: 26,
  200003: 2,
  200004: 39,
  200005: 13,
  200006: 42,
  ...Object.fromEntries(
    [circleToken, ...hunts.map(({ token }) => token.id), ...turntableTokens.map(({ id }) => id)].map((id) => [id, 28]),
  ),
};

/** They activate a soul and give it stars. */
const tokens = souls.map((soul) =>
  row(tokenOf(soul), `${soul.name}魂印`, soul.quality, `激活将魂${soul.name}，或为其升星。`, {
    icon: soul.figure,
  }),
);

/**
 * A material without an entry in `windows` or `redDots` gets 0 there: 200005 has the red dot 13
 * but no window. `Number` turns the answer of `isIngredient` into the 1 or 0 of `synthesis`. Pills
 * have no id in their list but are numbered by place, from 200051 to 200054; the sum is written
 * twice, for the row and for `isIngredient`, and both must stay the same. A new pill belongs at
 * the end, or the later ones change their ids.
 */
export const materialItems = [
  ...tokens,
  ...materials.map(([id, name, quality, thing, desc]) =>
    row(id, name, quality, desc, {
      icon: pictureOf(thing, quality),
      openwindow: windows.get(id) ?? 0,
      RedDot: redDots[id] ?? 0,
      synthesis: Number(isIngredient(id)),
    }),
  ),
  ...pills.map(([name, quality, thing], index) =>
    row(200_051 + index, name, quality, '服用后永久提升属性。', {
      icon: pictureOf(thing, quality),
      synthesis: Number(isIngredient(200_051 + index)),
    }),
  ),
  ...others.map(([type, id, name, quality, thing, desc]) =>
    row(id, name, quality, desc, { type, icon: pictureOf(thing, quality) }),
  ),
];
