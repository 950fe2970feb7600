/*
 * Lets players activate cards, add stars to them and raise the level of a whole card type. The
 * state is one slice per player, with stars by card id and levels by type. Requests run their
 * checks before anything is paid or written, then send the new state and the strength that follows
 * from it. `player.refuse` does not return, so the lines after a check may rely on it.
 */
import { handbookCards } from '../../../sample/handbook';
import * as tables from '../../../sample/tables/handbook';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import { isAtTopStar, suitAt, typesInOrder } from '../../../src/general_gear/handbook/handbookRules';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { tellStrength } from '../strength';
import { handbookOf } from './own';

const { tujianListConfig: cards, tujianLvproConfig: stars, tujianSortConfig: types } = tables;

/** Whether the player may do anything with cards of the type. */
function refuseClosed(player: Player, type: number): void {
  refuseLocked(player, DeblockingType.TYPE_2109);
  // A type that is not in the table passes with 0 here and is left to the checks of the caller.
  refuseLocked(player, types[type]?.unlock ?? 0);
}

/**
 * Reads the star back from the slice, so it must run after the new star is stored.
 */
function tellCard(player: Player, id: number): void {
  player.push('sc_herocard_update', { card: { id, star: handbookOf(player).stars[id]! } });
  tellStrength(player);
}

function activate(player: Player, id: number): void {
  const row = cards[id] ?? player.refuse('无法激活');
  refuseClosed(player, row.type);
  const own = handbookOf(player);
  // Compared with undefined because an activated card begins at star 0, which a plain truth test
  // would take for a missing one.
  if (own.stars[id] !== undefined) player.refuse('无法激活');
  pay(player, row.actreward ?? []);
  own.stars[id] = 0;
  tellCard(player, id);
}

function gainStar(player: Player, id: number): void {
  const own = handbookOf(player);
  const star = own.stars[id] ?? player.refuse('卡片未激活');
  refuseClosed(player, cards[id]?.type ?? 0);
  if (isAtTopStar(tables, id, star)) player.refuse('已达到最高星级');
  // The cost stands in the row of the present star: going from 0 to 1 pays row 0.
  pay(player, stars[star]?.cost ?? []);
  own.stars[id] = star + 1;
  tellCard(player, id);
}

const starsOf = (player: Player, type: number): number =>
  Object.entries(handbookOf(player).stars).reduce((sum, [id, star]) => sum + (cards[id]?.type === type ? star : 0), 0);

const suitsOf = (player: Player): number[] => typesInOrder(types).map(({ id }) => handbookOf(player).suits[id] ?? 0);

/**
 * The stars of the type are counted, not spent, so those that earned one level count towards the
 * next as well.
 */
function raiseSuit(player: Player, type: number): void {
  refuseClosed(player, type);
  const { suits } = handbookOf(player);
  const level = (suits[type] ?? 0) + 1;
  // There is no row above the top level, nor for an unknown type, so both get the same refusal.
  const { totalStar } = suitAt(tables, type, level) ?? player.refuse('已达到最高等级');
  if (starsOf(player, type) < totalStar) player.refuse('总星级条件不足!');
  suits[type] = level;
  player.push('sc_herocard_suit_update', { suitlv: suitsOf(player) });
  tellStrength(player);
}

/** The handbook of cards. */
export const handbook: Feature = {
  requests: {
    cs_herocard_active: (player, { id = 0 }) => activate(player, id),
    cs_herocard_upstar: (player, { id = 0 }) => gainStar(player, id),
    cs_herocard_updashi: (player, { type = 0 }) => raiseSuit(player, type),
  },

  enter(player) {
    const cardlist = Object.entries(handbookOf(player).stars).map(([id, star]) => ({ id: Number(id), star }));
    player.push('sc_herocard_init', { cardlist, suitlv: suitsOf(player) });
  },

  /** The first type has come far, others have just begun. */
  veteran(player) {
    const own = handbookOf(player);
    // Cards with ids divisible by 3 stay inactive. Of the first type, 101 ends one star below the
    // top of its quality because its id is odd, and 102 is skipped.
    for (const { id, type, quality } of handbookCards.filter(({ id }) => id % 3)) {
      own.stars[id] = type === 1 ? tables.tujianBaseConfig.maxLv[quality - 1]! - (id % 2) : id % 4;
    }
    own.suits = { 1: 5, 2: 1 };
  },
};
