import { capabilities } from '../../engine/base/capabilities';
import { identityOf } from '../../engine/base/identity';
import type { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { GG } from '../registry/GG';
import { GameServer } from '../time/GameServer';

/** What is given or paid: type 0 a currency, type 1 an item. */
export interface RewardEntry {
  type: number;
  id: number;
  count: number;
  /** Which fixed treasure it is, where others of its kind differ from each other. */
  add?: number;
}

// biome-ignore lint/suspicious/noExplicitAny: stands for any constructor
type AnyClass<T> = abstract new (...args: any[]) => T;

const highestParent = 10;
/** From the second number of its version on, the engine takes skins in their newer form. */
const isNewer = Number(capabilities.engineVersion.split('.')[1]) > 0;

export class Util {
  static GetClass(object: object | null | undefined): unknown {
    return object?.constructor ?? null;
  }

  /** The number by which the containers know an object or function; 0 for plain values. */
  static GetHashCode(target: unknown): number {
    return typeof target === 'object' || typeof target === 'function' ? identityOf(target) : 0;
  }

  /** The object itself or its nearest parent of the class. */
  static GetParentByType<T extends DisplayObject>(object: DisplayObject | null, type: AnyClass<T>): T | null {
    for (let level = 0; object && level <= highestParent; level++, object = object.parent) {
      if (object instanceof type) return object;
    }
    return null;
  }

  static ParentContains(container: Container, object: DisplayObject): boolean {
    return object.parent !== null && container.contains(object);
  }

  static CopyObject<T extends object>(record: T): T {
    return { ...record };
  }

  /** A new list with the reward added to the entries of its id. Entries that come to nothing are left out. */
  static AddRewardList(list: readonly RewardEntry[], reward: RewardEntry, times = 1): RewardEntry[] {
    const gain = reward.count * times;
    const added = list.map(({ id, type, count }) => ({ id, type, count: id === reward.id ? count + gain : count }));
    if (!list.some(({ id }) => id === reward.id)) added.push({ id: reward.id, type: reward.type, count: gain });
    return added.filter(({ count }) => count > 0);
  }

  /** Whether the activity's icon is shown. */
  static showIcon(activityId: number): boolean {
    const row = GG.Config.ActivityConfig?.[activityId];
    if (!row) return false;
    if (row.timeType !== 0) return GG.ActivityKaiFuModel.GetActivityDataById(activityId)?.isOpenActivity() ?? false;
    const [start, end] = [row.startTime, row.endTime].map((time) => Number(time.split('-')[0]));
    const day = GameServer.serverOpenDay ?? 0;
    return day > start! && day <= end!;
  }

  static isNewEngine(): boolean {
    return isNewer;
  }
}
