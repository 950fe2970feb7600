import { escort } from '../../../sample/dungeons/escort';
import { EscortAwardConfig, EscortBaseConfig, EscortExpConfig } from '../../../sample/tables/escort';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Sproto } from '../../../src/net/schema';
import { EscortState } from '../../../src/pvp/escort/EscortBaseInfo';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import type { Actor } from '../../game/World';
import { sumUp } from '../../goods/trade';
import { levelOf } from '../character';
import { callOnly } from '../schedule';

export type Robbery = Required<Sproto['escort_record']>;

const keptRobberies = 20;
/** Of the records: a convoy of the player was robbed. */
export const robbed = 2;

/** The player's convoy, and who has attacked it. */
export const convoy = slice('convoy', () => ({
  state: EscortState.Free,
  quality: 1,
  /** In server seconds. */
  arrival: 0,
  /** It was sent at a time at which it brings twice as much. */
  isDouble: false,
  attacks: [] as { id: number; name: string; isWin: boolean }[],
  /** Of this and earlier ones, the latest last. */
  robberies: [] as Robbery[],
  lastRobbery: 0,
  /** Sent so far. */
  total: 0,
}));

export const escortsToday = dailySlice('escortsToday', () => ({ escorts: 0, robs: 0 }), nothingOwed);
const escortsLeft = (player: Player): number => EscortBaseConfig.escortnum - escortsToday(player).escorts;
callOnly(ActNoticeType.escort, (player) => escortsLeft(player) > 0);

export const kindOf = (quality: number) => EscortAwardConfig[quality]!;

/** What the player's convoy brings when it arrives. */
function goodsOf(actor: Actor): RewardEntry[] {
  const { quality, isDouble } = convoy({ actor });
  const { reward, expval } = kindOf(quality);
  const count = Math.floor((EscortExpConfig[levelOf(actor)]?.Baseexp ?? 0) * expval);
  return sumUp([...reward, { type: 0, id: MoneyConst.exp, count }], isDouble ? 2 : 1);
}

export function tellConvoy(player: Player): void {
  const { state: status, quality, arrival: finishTime, total: escortTotalCount } = convoy(player);
  const { escorts: escortCount, robs: robCount } = escortsToday(player);
  player.push('sc_escort_info_update', { status, quality, finishTime, escortCount, robCount, escortTotalCount });
}

export function tellGoods(player: Player): void {
  const record = convoy(player).attacks.map(({ name, isWin }) => ({ name, isWin }));
  player.push('sc_escort_reward_show', { reachReward: goodsOf(player.actor), record });
}

export function send(player: Player, isDouble: boolean): void {
  const own = convoy(player);
  if (own.state !== EscortState.Free) player.refuse('护送中...');
  if (escortsLeft(player) <= 0) player.refuse('今日次数用完了');
  escortsToday(player).escorts++;
  own.total++;
  Object.assign(own, {
    state: EscortState.Doing,
    arrival: Math.round(player.server.time) + escort.journey,
    isDouble,
    attacks: [],
  });
}

/** Also for somebody who is not there: he finds his goods when he comes back. */
export function arriveInTime({ actor }: Pick<Player, 'actor'>, now: number): boolean {
  const own = convoy({ actor });
  if (own.state !== EscortState.Doing || own.arrival > now) return false;
  own.state = EscortState.Done;
  return true;
}

/** His goods are given once. */
export function unload(player: Player, give: (goods: RewardEntry[]) => void): void {
  const own = convoy(player);
  if (own.state !== EscortState.Done) player.refuse('粮队还未抵达');
  give(goodsOf(player.actor));
  Object.assign(own, { state: EscortState.Free, quality: 1, arrival: 0, attacks: [] });
}

/** Somebody has robbed a convoy of this quality: its owner reads of it, at once if he is there. */
export function noteRobbery(
  server: GameServer,
  owner: Actor,
  robber: { id: number; name: string; sex: number; power: number },
  quality: number,
): void {
  const own = convoy({ actor: owner });
  const record: Robbery = {
    recordId: ++own.lastRobbery,
    type: robbed,
    playerId: robber.id,
    name: robber.name,
    sex: robber.sex,
    power: robber.power,
    quality,
    time: Math.round(server.time),
    isWin: false,
    operate: false,
  };
  own.robberies.push(record);
  own.robberies.splice(0, own.robberies.length - keptRobberies);
  server.playerOf(owner)?.push('sc_escort_record_update', { record });
}
