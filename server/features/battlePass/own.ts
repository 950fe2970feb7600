import { OrderBaseConfig, OrderLevelConfig, OrderTaskConfig } from '../../../sample/tables/battlePass';
import { groupbuyOrderConfig } from '../../../sample/tables/funds';
import { rowsOf } from '../../../src/config/tables';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { PassTaskStatus, PassTaskType } from '../../../src/events/battle_pass/PassTaskType';
import type { PassTaskRow } from '../../../src/events/battle_pass/tables';
import { AllPeopleFund } from '../../../src/recharge/constants/AllPeopleFund';
import { type Player, slice } from '../../game/Player';
import { type Owner, renewing } from '../../game/terms';
import { lastSecondOf, midnightOf } from '../../game/times';
import type { Actor } from '../../game/World';
import { type Claims, collect, sendRest } from '../mail/rest';

const { Daily, Weekly, Season } = PassTaskType;
/** What a player takes of the reached levels. */
export const [freeOne, oneOfBuyers, everything] = [0, 1, 2];

/** How long tasks last, in days of the server; the season takes everything else with it. */
const days = { [Daily]: 1, [Weekly]: 7, [Season]: 28 } as const;
export const taskTypes = [Daily, Weekly, Season] as const;

/** What was done since tasks began anew, by number of the task of the day, and which rewards were taken. */
const newTasks = () => ({ term: -1, done: {} as Record<number, number>, claimed: [] as number[] });

const newPass = () => ({
  season: -1,
  level: 1,
  exp: 0,
  /** 1 when it was bought, 2 with the greater offer. */
  tier: 0,
  /** Levels whose free reward was taken, and the one for buyers. */
  free: [] as number[],
  ofBuyers: [] as number[],
  /** The day of the server on which experience was last given to a buyer. */
  expDay: 0,
  tasks: { [Daily]: newTasks(), [Weekly]: newTasks(), [Season]: newTasks() },
});

type Pass = ReturnType<typeof newPass>;
const kept = slice('battlePass', newPass);

/** Counts the days, weeks or seasons of the server. */
const termOf = ({ server }: Pick<Player, 'server'>, type: PassTaskType) =>
  Math.floor((server.openDay - 1) / days[type]);

/** The reached levels that still have something for the player: for everybody, and for buyers. */
export function waitingRows({ level, tier, free, ofBuyers }: ReturnType<typeof newPass>) {
  const reached = rowsOf(OrderLevelConfig).filter((row) => row.level <= level);
  return {
    free: reached.filter((row) => row.reward && !free.includes(row.level)),
    ofBuyers: reached.filter((row) => tier && row.highreward && !ofBuyers.includes(row.level)),
  };
}

export const rewardsOf = ({ free, ofBuyers }: ReturnType<typeof waitingRows>): RewardEntry[] => [
  ...free.flatMap(({ reward = [] }) => reward),
  ...ofBuyers.flatMap(({ highreward = [] }) => highreward),
];

const { PUTONGZHANLING } = AllPeopleFund;
const shares = (groupbuyOrderConfig[PUTONGZHANLING] ?? []).map(({ id }) => ({ type: PUTONGZHANLING, id }));

const hasEnded = (owner: Owner, { tasks }: Pass, type: PassTaskType) => tasks[type].term !== termOf(owner, type);

/** The player's pass in the present season. What he left of the last one comes by mail. */
export const ownPass = renewing(kept, {
  isOver: (own, owner) => taskTypes.some((type) => hasEnded(owner, own, type)),

  begin(own, owner) {
    const season = termOf(owner, Season);
    if (own.season !== season) Object.assign(own, newPass(), { season });
    for (const type of taskTypes) {
      if (hasEnded(owner, own, type)) own.tasks[type] = { ...newTasks(), term: termOf(owner, type) };
    }
  },

  /** Finished tasks raise the pass first. */
  owed(owner, own) {
    const ended = taskTypes.filter((type) => hasEnded(owner, own, type));
    const lastDay = Math.max(...ended.map((type) => days[type] * (own.tasks[type].term + 1)));
    const take = (claims: Claims) => collect(owner, lastSecondOf(owner.server, lastDay), claims);
    const reward = take({
      cs_order_got_task_reward: ended.flatMap((type) => taskRows(type).map(({ id: taskid }) => ({ type, taskid }))),
      cs_order_got_daily_exp: [{}],
      // Its buyers of this season have a share in what everybody has bought.
      ...(ended.includes(Season) && own.tier > 0 && { cs_get_activity_groupbuy: shares }),
    });
    const hasBegun = own.level > 1 || own.tier > 0;
    if (ended.includes(Season) && hasBegun) reward.push(...take({ cs_order_got_lv_reward: [{ type: everything }] }));
    sendRest(owner, '战令奖励', [{ reward }]);
  },
});

/** For the ranking; 0 for those who have not begun in this season. */
export function passLevelOf(actor: Actor, server: Player['server']): number {
  const { level } = ownPass({ actor, server });
  return level > 1 ? level : 0;
}

/** The midnight that ends the present day, week or season, in server seconds. */
export function endOf({ server }: Player, type: PassTaskType): number {
  const left = days[type] - ((server.openDay - 1) % days[type]);
  return midnightOf(server.today, left);
}

export const isAtTop = (player: Player): boolean => !OrderLevelConfig[ownPass(player).level + 1];

/** Levels rise by themselves; beyond the last one there is nothing to gain. */
export function gainPassExp(player: Player, amount: number): void {
  const own = ownPass(player);
  own.exp += amount;
  while (OrderLevelConfig[own.level + 1] && own.exp >= OrderLevelConfig[own.level]!.exp) {
    own.exp -= OrderLevelConfig[own.level]!.exp;
    own.level++;
  }
  if (isAtTop(player)) own.exp = 0;
}

export const hasDailyExp = (player: Player): boolean => ownPass(player).expDay === player.server.openDay;

export function takeDailyExp(player: Player): void {
  ownPass(player).expDay = player.server.openDay;
  gainPassExp(player, OrderBaseConfig.dayexp);
}

const typeOf = ({ id }: PassTaskRow) => Math.floor(id / 100) as PassTaskType;

export const taskRows = (type: PassTaskType): PassTaskRow[] =>
  Object.values(OrderTaskConfig).flatMap((row) => (row && typeOf(row) === type ? [row] : []));

export function describeTask(player: Player, row: PassTaskRow) {
  const { done, claimed } = ownPass(player).tasks[typeOf(row)];
  const { type, value: goal } = row.condition;
  const value = Math.min(goal, done[type] ?? 0);
  const { Doing, Finished, Taken } = PassTaskStatus;
  return { taskid: row.id, value, status: claimed.includes(row.id) ? Taken : value < goal ? Doing : Finished };
}
