/*
 * Keeps a player's currencies, experience and level, and tells the client when they change.
 * Changes of money go through `changeMoney`, which hands experience to `gainExp` and otherwise
 * checks the amount, counts spent ingots and lets `setMoney` store and push the new value.
 * Requests and commands alter the same `character` record, and a change of level is followed by
 * `tellStrength`. On entering, the player gets the whole record in one message.
 */
import { DispatchBaseConfig } from '../../sample/tables/errands';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { dailySlice, nothingOwed, type Owner } from '../game/terms';
import { rowsOf } from '../goods/bag';
import { addExp, canRise, character, currency, nobilityOf, rise, vipOf } from './character';
import { ingotsSpent, noteDeed } from './deeds';
import { guildOf } from './guild/own';
import { inBlue, inGold, tellWorld } from './records';
import { powerToTell, tellStrength } from './strength';

/**
 * A currency that was never stored counts as 0. The actor is enough here, so this works for
 * somebody who is away, too.
 */
export const amountOf = (owner: Pick<Player, 'actor'>, id: number): number => character(owner).money[id] ?? 0;

/**
 * Other currencies fall back to the general text in `changeMoney`.
 */
const shortage: Record<number, string> = { 1: '铜钱不足', 2: '元宝不足', 3: '绑元不足' };

/** The most that a player can have of a currency; the rest is lost. */
const roomFor = (id: number): number => (id === MoneyConst.qingbao ? DispatchBaseConfig.intelligencemax : Infinity);

/** What the player has spent today. */
export const spending = dailySlice('spending', () => ({ ingots: 0 }), nothingOwed);

/**
 * Counts ingots as spent. A negative amount takes back what was only reserved, such as a bid, until it is spent for
 * good.
 */
export function countSpent(owner: Owner, ingots: number): void {
  // The sum of the day and the deed move together, so a bid of 50 that is taken back with -50
  // leaves both where they were.
  spending(owner).ingots += ingots;
  noteDeed(owner, ingotsSpent, ingots);
}

/** Sets what somebody has of a currency, whether he is there or not. */
export function setMoney({ server, actor }: Owner, type: number, value: number): void {
  character({ actor }).money[type] = value;
  server.playerOf(actor)?.push('gold_change', { type, value });
}

/** Gives a currency, or takes it with a negative amount; refuses when there is too little. */
export function changeMoney(player: Player, id: number, amount: number): void {
  // Experience is not kept in `money` and may change the level, so it takes its own way.
  if (id === currency.exp) {
    gainExp(player, amount);
    return;
  }
  const before = amountOf(player, id);
  // A gain is cut to the room that is left: with a limit of 100, 90 and a gain of 30 make 100. A
  // loss passes uncut, so 90 and -20 make 70. Somebody already above the limit gains nothing but
  // loses nothing either.
  const value = before + Math.min(amount, Math.max(0, roomFor(id) - before));
  // `refuse` does not return, so with too little money neither the count of spent ingots nor the
  // balance is touched.
  if (value < 0) player.refuse(shortage[id] ?? '货币不足');
  if (id === MoneyConst.yuanbao && amount < 0) countSpent(player, -amount);
  setMoney(player, id, value);
}

/**
 * The level is read before `addExp`, which changes the record in place; otherwise a rise could not
 * be noticed afterwards.
 */
function gainExp(player: Player, amount: number): void {
  const own = character(player);
  const { level } = own;
  addExp(own, amount);
  player.push('exp_change', { level: own.level, exp: own.exp, upexp: amount });
  if (own.level === level) return;
  tellStrength(player);
  // The last multiple of ten that was reached is announced if it lies above the old level. From 18
  // to 21 it is 20 and gets told; from 21 to 23 it is 20 again and does not. A leap from 18 to 41
  // tells of 40 alone.
  const milestone = 10 * Math.floor(own.level / 10);
  if (milestone > level)
    tellWorld(player.server, `恭喜${inBlue(player.actor.name)}升到了${inGold(`${milestone}级`)}！`);
}

/** Currencies that the base data names itself; all others travel as a list. */
const named = new Set<number>(Object.values(currency));

/** After a command of the game masters. */
function tellLevel(player: Player): void {
  const { level, exp } = character(player);
  // `upexp` is the gain, and none was made here.
  player.push('exp_change', { level, exp, upexp: 0 });
  tellStrength(player);
}

export const actor: Feature = {
  requests: {
    cs_set_clientvalue(player, { value, list }) {
      const own = character(player);
      // What the request leaves out stays as it was; 0 or an empty value does replace the old one.
      own.clientValue = value ?? own.clientValue;
      own.clientList = list ?? own.clientList;
    },
    cs_sene_gm_command(player, { cmd = '' }) {
      player.server.runCommand(player, cmd);
    },
    cs_change_role_level(player) {
      const own = character(player);
      if (!canRise(own)) player.refuse('经验不足');
      rise(own);
      player.push('exp_change', { level: own.level, exp: own.exp, upexp: 0 });
      tellStrength(player);
    },
  },

  enter(player) {
    const { id, name, sex, job, createdAt } = player.actor;
    const { level, exp, money, clientValue, clientList } = character(player);
    const guild = guildOf(player);
    // Object keys are strings, while the message and the set `named` use numbers.
    const others = Object.entries(money).map(([type, value]) => ({ type: Number(type), value }));
    player.push('sc_actor_base', {
      actorid: id,
      actorname: name,
      sex,
      job,
      createtime: createdAt,
      guildid: guild.id,
      guildname: guild.name,
      level,
      exp,
      power: powerToTell(player),
      gold: money[currency.gold] ?? 0,
      yuanbao: money[currency.yuanbao] ?? 0,
      byb: money[currency.boundYuanbao] ?? 0,
      contrib: money[MoneyConst.GuildContrib] ?? 0,
      friendcoin: money[MoneyConst.FriendCion] ?? 0,
      currencys: others.filter(({ type }) => !named.has(type)),
      clientvalue: clientValue,
      clientvaluelist: clientList,
      bagnum: rowsOf(player),
      vip: vipOf(player.actor),
      nobility: nobilityOf(player.actor),
    });
  },

  veteran(player) {
    const own = character(player);
    // A player who is already above level 80 keeps his level. The amounts below replace what he
    // had and do not count as spent.
    own.level = Math.max(own.level, 80);
    setMoney(player, currency.gold, 12_345_678);
    setMoney(player, currency.yuanbao, 234_567);
    setMoney(player, currency.boundYuanbao, 34_567);
    setMoney(player, MoneyConst.SoldierExp, 456_789);
  },

  commands: {
    veteran(player) {
      player.server.makeVeteran(player);
      tellLevel(player);
    },
    level(player, level = 1) {
      // The level is set directly, without experience or an announcement, and is at least 1.
      character(player).level = Math.max(1, level);
      tellLevel(player);
    },
    exp(player, amount = 0) {
      // A negative amount is taken as 0, so experience cannot be removed this way.
      gainExp(player, Math.max(0, amount));
    },
    money(player, id = currency.gold, amount = 0) {
      changeMoney(player, id, amount);
    },
  },
};
