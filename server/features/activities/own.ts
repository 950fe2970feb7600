import type { ActivityInfo } from '../../../src/activity/data/ActivityBaseData';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { exchange } from '../../goods/trade';
import { levelOf } from '../character';
import { hasBegun, isOver, type Run } from './calendar';

const states = slice('activities', (): Record<number, object> => ({}));
const isOpen = 1;

/** What is kept of somebody who may be away; nothing if he has not seen the activity. */
export const stateOf = <State>(actor: Actor, { id }: Run) => states({ actor })[id] as State | undefined;

/** Some activities have a list of rows for each day. */
const named = (row: object, key: string, id: number): object =>
  Array.isArray(row) ? row.map((one) => named(one, key, id)) : { ...row, [key]: id };

/** One activity, as one player has it. */
export class OwnActivity<State = object, Row = object> {
  constructor(
    readonly player: Player,
    readonly run: Run,
  ) {}

  get rows(): readonly Row[] {
    return (this.run.sample.rows ?? []) as readonly Row[];
  }

  /** The day of the activity, from 1. */
  get day(): number {
    return this.player.server.daysSince(this.run.startTime);
  }

  get state(): State {
    const { kind, id } = this.run;
    const own = states(this.player);
    own[id] ??= kind.begin?.(this.player, this.rows as readonly object[]) ?? {};
    return own[id] as State;
  }

  /** Whether the player has come far enough to see it. */
  get isUnlocked(): boolean {
    return levelOf(this.player.actor) >= (this.run.sample.show.openLV ?? 0);
  }

  get isOpen(): boolean {
    const { run } = this;
    if (!this.isUnlocked) return false;
    if (run.kind.isOpen) return run.kind.isOpen(this as OwnActivity);
    return this.isInTime;
  }

  get isInTime(): boolean {
    return hasBegun(this.player.server, this.run) && !isOver(this.player.server, this.run);
  }

  /** Refuses when the bag is too full. The player sees what he got. */
  give(rewards: readonly RewardEntry[], times = 1): void {
    this.exchange([], rewards, times);
  }

  /** Refuses when something is missing or the bag is too full. */
  exchange(costs: readonly RewardEntry[], rewards: readonly RewardEntry[], times = 1): void {
    exchange(this.player, costs, rewards, times);
    const gained = rewards.map((reward) => ({ ...reward, count: reward.count * times }));
    if (gained.length) this.player.push('sc_activity_rewards', { id: this.run.id, rewards: gained });
  }

  /** What changes with the player. */
  describe(): ActivityInfo {
    const { id, kind, startTime, endTime } = this.run;
    const baseData = { id, type: kind.type, startTime, endTime, openState: isOpen };
    return { baseData, ...(hasBegun(this.player.server, this.run) && kind.tell?.(this as OwnActivity)) };
  }

  /** What changes without a request of the player's, such as the end of a battle, is told at once. */
  tellNow(): void {
    this.player.push('sc_activity_mult_info', { activitys: [this.describe()] });
  }

  /** With the tables, which clients read once. */
  introduce(): ActivityInfo {
    const { id, kind, sample } = this.run;
    const { idKey, hasOneRow } = kind;
    const rows = sample.rows?.map((row) => (idKey ? named(row, idKey, id) : row));
    return {
      ...this.describe(),
      btncfg: JSON.stringify({ ...sample.show, id, actType: kind.type }),
      config: rows && JSON.stringify(hasOneRow ? rows[0] : rows),
    };
  }
}
