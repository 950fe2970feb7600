/*
 * Gathers all item rows into the single table ItemConfig, keyed by item id. Three groups are made
 * here: currencies from a list of tuples, pieces from the equipment list, and appearances from the
 * looks and titles. The other groups arrive finished from their own modules. Whatever the source,
 * a group consists of id and row pairs as row returns them, which is what lets them be spread into
 * one list and turned into an object at the end. An item for a new look, title or piece of
 * equipment therefore needs no entry here, only one in its source list.
 */
import { equipment } from '../equipment';
import { baguaItems } from '../items/bagua';
import { bookItems } from '../items/books';
import { boxes } from '../items/boxes';
import { weaponItems } from '../items/divineWeapons';
import { gearItems } from '../items/gear';
import { gemItems } from '../items/gems';
import { generalItems } from '../items/generals';
import { growthItems } from '../items/growths';
import { handbookItems } from '../items/handbook';
import { materialItems } from '../items/materials';
import { payGifts } from '../items/payGifts';
import { rarityItems } from '../items/rarities';
import { type Items, pictureOf, row } from '../items/row';
import { swordItems } from '../items/swords';
import { looks } from '../looks';
import { titles } from '../titles';

/** What stands for a currency in lists and tips: the id is mostly that of the currency and 100. */
const currencies = (
  [
    [100, '经验', 2, '积累经验，提升等级。'],
    [101, '铜钱', 1, '天下通行的货币。'],
    [102, '元宝', 5, '珍贵的货币，可购买稀有之物。'],
    [103, '绑元', 4, '与元宝同用，不可转让。'],
    [105, '联盟贡献', 2, '为联盟出力所得。'],
    [106, '联盟资金', 2, '联盟建设所需。'],
    [107, '幸运值', 2, '寻宝时积累的运气。'],
    [108, '友情币', 2, '好友往来所赠。'],
    [109, '武将经验', 2, '所有武将共用的经验。'],
    [110, '威望', 3, '竞技场中的名声。'],
    [111, '士兵币', 2, '训练士兵所需。'],
    [112, '星币', 3, '观星所得。'],
    [113, '段位勋章', 3, '竞技场的荣誉。'],
    [114, '王者积分', 4, '无双争霸的战功。'],
    [115, '师徒币', 2, '师徒同行所得。'],
    [116, '将魂', 4, '武将之魂，可唤醒潜能。'],
    [117, '武林币', 3, '武林外史中的货币。'],
    [118, '八卦币', 3, '推演八卦所需。'],
    [129, '玉玺', 5, '传国之宝的碎玉。'],
    [131, '行军令', 2, '调动军队。'],
    [132, '征战令', 3, '发起征战。'],
    [133, '攻城令', 3, '攻打城池。'],
    [134, '名将令', 4, '召集名将。'],
    [135, '战令经验', 2, '提升战令等级。'],
    [136, '战令币', 3, '兑换战令奖励。'],
    [137, '书币', 2, '换取兵书。'],
    [139, '七夕币', 3, '七夕佳节的信物。'],
    [140, '传奇名将令', 5, '召集传奇名将。'],
    [141, '希望之印', 3, '心怀希望者所持。'],
    [142, '军团经验', 2, '军团共同的经验。'],
    [143, '军团物资', 2, '军团建设所需。'],
    [144, '军团贡献', 2, '为军团出力所得。'],
    [145, '屯田经验', 2, '屯田所得。'],
    [146, '登录币', 2, '每日登录所得。'],
    [147, '沙场帖', 3, '沙场天下的请帖。'],
    [148, '七夕礼卡', 3, '赠予有情人。'],
    [149, '武将招贤币', 3, '招揽贤才。'],
    [150, '英雄天赋', 4, '激活英雄天赋。'],
    [151, '情报', 2, '敌营传来的消息。'],
    [153, '狮纹玉', 4, '刻有狮纹的古玉。'],
    [154, '鸟纹玉', 4, '刻有鸟纹的古玉。'],
    [155, '鱼纹玉', 4, '刻有鱼纹的古玉。'],
    [156, '花纹玉', 4, '刻有花纹的古玉。'],
    [157, '精英招募币', 4, '招募精英。'],
    [158, '荒野之魂', 3, '荒野中的游魂。'],
    [159, '问鼎威望', 3, '问鼎中原的名声。'],
    [160, '活跃度', 3, '完成日常任务所得，活跃越高，奖励越丰厚。'],
    [161, '月老丹', 3, '牵起红线。'],
    [163, '攻城宝匣', 4, '攻城掠地所得。'],
    [165, '秘卷积分', 3, '解读秘卷所得。'],
    [166, '转盘积分', 2, '转动转盘所得。'],
    [167, '龙抬头年礼', 3, '春来龙抬头。'],
    [168, '春节爆竹', 3, '一声除旧岁。'],
    [802, '兵力', 2, '攻城的士兵。'],
    [803, '粮草', 2, '兵马未动，粮草先行。'],
    [804, '军令', 3, '出征的凭证。'],
  ] as const
).map(([id, name, quality, desc]) => row(id, name, quality, desc));

/** The icon names the slot and the quality. */
const pieces = equipment.map(({ id, name, quality, desc, type, level, slot }) => {
  // The name decides first: a piece whose name ends in 护肩 takes the pauldrons picture of its
  // quality. Any other piece is named by slot and quality, so slot 3 with quality 4 gives
  // equip_3_4. Renaming a piece can therefore change its icon.
  const icon = name.endsWith('护肩') ? pictureOf('pauldrons', quality) : `equip_${slot}_${quality}`;
  return row(id, name, quality, desc, { type, level, subType: slot, icon });
});

/** They activate a look or a title, and add stars to it. */
const appearances = [
  ...looks.map(({ id, item, itemName, name, quality, icon, redDot, unlocks }) =>
    row(item, itemName, quality, `激活${name}，或为其升星。`, {
      icon,
      RedDot: redDot,
      relationsys: unlocks,
      relationid: id,
    }),
  ),
  ...titles.map(({ id, item, name, quality }) =>
    row(item, `称号·${name}`, quality, `激活称号${name}。`, {
      icon: `scroll_${quality}`,
      RedDot: 12,
      relationsys: 8,
      relationid: id,
    }),
  ),
];

/**
 * Ids must be unique across all the groups. Object.fromEntries reports no duplicate: the later
 * pair silently replaces the earlier, so an id used in both currencies and appearances would keep
 * only the appearance. Apart from such clashes the order of the groups has no effect, because
 * whole-number keys of an object are listed in ascending order anyway. A new group of items has to
 * be spread here to appear in the table.
 */
export const ItemConfig: Items = Object.fromEntries([
  ...currencies,
  ...materialItems,
  ...boxes,
  ...generalItems,
  ...pieces,
  ...gearItems,
  ...gemItems,
  ...growthItems,
  ...swordItems,
  ...handbookItems,
  ...weaponItems,
  ...baguaItems,
  ...bookItems,
  ...payGifts,
  ...rarityItems,
  ...appearances,
]);
