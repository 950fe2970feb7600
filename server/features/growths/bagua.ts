/*
 * Raises a player's bagua cards and chooses the one for battle. Requests find the card by its
 * type, check what the step needs, pay and only then change the card, so a refusal leaves it as it
 * was. A changed card is told together with the player's strength, while the battle choice has its
 * own message. Strengthening, runes and refining need at least one awakened part; battle needs a
 * complete card.
 */
import * as tables from '../../../sample/tables/bagua';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { type BaguaCard, isComplete, partId, parts, strengthLimit } from '../../../src/role_growth/bagua/baguaRules';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { tellStrength } from '../strength';
import { ownBagua } from './baguaCards';

const recordOf = ({ type, strengthLv, awakeData, fuYinLv, specialLv, specialExp }: BaguaCard) => ({
  type,
  level: strengthLv,
  data: [...awakeData],
  runnesLevel: fuYinLv,
  qimeng: { level: specialLv, exp: specialExp },
});

function cardOf(player: Player, type: number): BaguaCard {
  refuseLocked(player, DeblockingType.TYPE_2128);
  return ownBagua(player).cards.find((card) => card.type === type) ?? player.refuse('没有这张八卦牌');
}

function awakened(player: Player, type: number): BaguaCard {
  const card = cardOf(player, type);
  return card.awakeData.length ? card : player.refuse('八卦牌未激活');
}

/**
 * Callers look the cost up by the present level, so a missing or empty cost means that no further
 * step exists.
 */
function payStep(player: Player, cost: readonly RewardEntry[] | undefined): void {
  if (!cost?.length) player.refuse('已达到最高等级');
  pay(player, cost);
}

function tell(player: Player, card: BaguaCard): void {
  player.push('sc_bagua_update_data', { data: recordOf(card) });
  tellStrength(player);
}

function awaken(player: Player, type: number, id: number): void {
  const card = cardOf(player, type);
  const row = tables.baguapaiPartConfig[type]?.[id] ?? player.refuse('没有这个部位');
  pay(player, row.cost ?? []);
  // A part that is not in the list yet counts as level 0 and comes in at 1; one at level 2 is
  // replaced by a new entry at 3, which moves to the end of the list.
  const level = 1 + (card.awakeData.find((part) => part.id === id)?.level ?? 0);
  card.awakeData = [...card.awakeData.filter((part) => part.id !== id), { id, level }];
  tell(player, card);
}

function strengthen(player: Player, type: number): void {
  const card = awakened(player, type);
  // The limit depends on the card itself, so it is asked before the cost row; the two refusals
  // tell the player different things.
  if (card.strengthLv >= strengthLimit(tables, card)) player.refuse('请提升觉醒等级增加上限!');
  payStep(player, tables.baguapaiLevelupConfig[type]?.[card.strengthLv]?.cost);
  card.strengthLv++;
  tell(player, card);
}

function refine(player: Player, type: number): void {
  const card = awakened(player, type);
  // Beyond the last level there is no row and exp and proexp are both 0, which would pass the
  // comparison below. payStep refuses first because the cost is missing too.
  const { cost, exp = 0, proexp = 0 } = tables.baguapaiQimenConfig[type]?.[card.specialLv] ?? {};
  payStep(player, cost);
  card.specialExp++;
  // specialExp counts steps, not points. If a step is worth 10 and the level needs 50, the fifth
  // step gives 5 * 10 >= 50: the level rises and the count restarts at 0.
  if (card.specialExp * exp >= proexp) Object.assign(card, { specialLv: card.specialLv + 1, specialExp: 0 });
  tell(player, card);
}

/** Bagua cards: eight parts are awakened, and the card is strengthened, written with runes and refined. */
export const bagua: Feature = {
  requests: {
    /** Without a part the card itself is strengthened. */
    cs_bagua_uplevel(player, { type = 0, id = 0 }) {
      if (id) awaken(player, type, id);
      else strengthen(player, type);
    },
    cs_bagua_Runneslevel(player, { type = 0 }) {
      const card = awakened(player, type);
      payStep(player, tables.baguapaiFuyinConfig[type]?.[card.fuYinLv]?.cost);
      card.fuYinLv++;
      tell(player, card);
    },
    cs_bagua_QiMenglevel: (player, { type = 0 }) => refine(player, type),
    cs_bagua_skill(player, { skill: type = 0 }) {
      if (!isComplete(cardOf(player, type))) player.refuse('八卦牌尚未全部觉醒');
      ownBagua(player).battle = type;
      player.push('sc_bagua_update_skill', { skill: type });
    },
  },

  enter(player) {
    const { battle: skill, cards } = ownBagua(player);
    player.push('sc_bagua_init_data', { skill, list: cards.map(recordOf) });
  },

  /** Some are complete, one has just begun, others are not awakened. */
  veteran(player) {
    const own = ownBagua(player);
    // Cards are picked by their place in the list here, while battle below holds a type.
    growBagua(own.cards[1]!, 5, { strengthLv: 47, fuYinLv: 21, specialLv: 4, specialExp: 3 });
    growBagua(own.cards[3]!, 2, { strengthLv: 18, fuYinLv: 5, specialLv: 1, specialExp: 2 });
    growBagua(own.cards[7]!, 9, { strengthLv: 100, fuYinLv: 80, specialLv: 8 });
    own.cards[0]!.awakeData = [{ id: partId(1, 2), level: 1 }];
    own.battle = 2;
  },
};

/** All parts at a level. */
export function growBagua(card: BaguaCard, level: number, more: Partial<BaguaCard> = {}): void {
  const awakeData = Array.from({ length: parts }, (_, place) => ({ id: partId(card.type, place), level }));
  Object.assign(card, { awakeData, ...more });
}
