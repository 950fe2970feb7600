import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import type { Actor } from '../game/World';

interface Character {
  level: number;
  exp: number;
  /** Amounts by currency. */
  money: Record<number, number>;
  /** Settings that the client stores here. */
  clientValue: number;
  clientList: number[];
}

export const currency = { gold: 1, yuanbao: 2, boundYuanbao: 3 } as const;

const character = slice(
  'character',
  (): Character => ({
    level: 1,
    exp: 0,
    money: { [currency.gold]: 10000, [currency.yuanbao]: 500 },
    clientValue: 0,
    clientList: [],
  }),
);

export const levelOf = (actor: Actor): number => (actor.slices['character'] as Character | undefined)?.level ?? 1;

export const amountOf = (player: Player, id: number): number => character(player).money[id] ?? 0;

const shortage: Record<number, string> = { 1: '铜钱不足', 2: '元宝不足', 3: '绑元不足' };

/** Gives a currency, or takes it with a negative amount; refuses when there is too little. */
export function changeMoney(player: Player, id: number, amount: number): void {
  const value = amountOf(player, id) + amount;
  if (value < 0) player.refuse(shortage[id] ?? '货币不足');
  character(player).money[id] = value;
  player.push('gold_change', { type: id, value });
}

/** Currencies that the base data names itself; all others travel as a list. */
const named = new Set<number>(Object.values(currency));

export const actor: Feature = {
  requests: {
    cs_set_clientvalue(player, { value, list }) {
      const own = character(player);
      own.clientValue = value ?? own.clientValue;
      own.clientList = list ?? own.clientList;
    },
    cs_sene_gm_command(player, { cmd = '' }) {
      player.server.runCommand(player, cmd);
    },
  },

  enter(player) {
    const { id, name, sex, job, createdAt } = player.actor;
    const { level, exp, money, clientValue, clientList } = character(player);
    const others = Object.entries(money).map(([type, value]) => ({ type: Number(type), value }));
    player.push('sc_actor_base', {
      actorid: id,
      actorname: name,
      sex,
      job,
      createtime: createdAt,
      level,
      exp,
      power: 0,
      gold: money[currency.gold] ?? 0,
      yuanbao: money[currency.yuanbao] ?? 0,
      byb: money[currency.boundYuanbao] ?? 0,
      currencys: others.filter(({ type }) => !named.has(type)),
      clientvalue: clientValue,
      clientvaluelist: clientList,
      bagnum: 0,
      vip: 0,
    });
  },

  commands: {
    level(player, level = '') {
      const own = character(player);
      own.level = Math.max(1, Math.floor(Number(level)) || 1);
      player.push('exp_change', { level: own.level, exp: own.exp, upexp: 0 });
    },
    money(player, id = '', amount = '') {
      changeMoney(player, Math.floor(Number(id)) || currency.gold, Math.floor(Number(amount)) || 0);
    },
  },
};
