import { FightTriggerType, FightWindRange } from '../constants/battle';
import { readTriggerType } from './keywords';

export interface TriggerEventRecord {
  type?: string | number;
  isHit?: number;
  height?: number;
  space?: number;
  value?: number;
  time?: number | readonly number[];
  wind?: number;
  delayTime?: number;
  followHut?: number;
  isFollowSend?: number;
}

export type TriggerRecord = readonly TriggerEventRecord[] | { isRepater?: number; vs?: readonly TriggerEventRecord[] };

/** One thing that a trigger does to those whom it reaches. */
export class FightTriggerEvent {
  readonly type: FightTriggerType;
  /** Only whom the attack hits. */
  readonly isHit: boolean;
  readonly height: number;
  readonly space: number;
  readonly value: number;
  /** Milliseconds; a float may name its phases one by one. */
  readonly time: number | readonly number[];
  readonly wind: FightWindRange;
  readonly delayTime: number;
  /** A hit takes life too. */
  readonly followHut: boolean;
  /** It goes where the attacker looks, not away from him. */
  readonly isFollowSend: boolean;

  constructor(record: TriggerEventRecord, scale: number) {
    this.type = readTriggerType(record.type);
    this.isHit = record.isHit === 1;
    this.height = (record.height ?? 0) * scale;
    this.space = (record.space ?? 0) * scale;
    this.value = record.value ?? 0;
    this.time = record.time ?? 0;
    this.wind = record.wind ?? FightWindRange.Self;
    this.delayTime = Math.max(0, record.delayTime ?? 0);
    this.followHut = record.followHut === 1;
    this.isFollowSend = record.isFollowSend === 1 || this.type === FightTriggerType.Advance;
  }
}

/** Tosses a defeated fighter away. */
export const defaultFloating = new FightTriggerEvent(
  {
    type: FightTriggerType.Floating,
    isHit: 1,
    wind: FightWindRange.Enemy,
    isFollowSend: 1,
    height: 350 * 0.7,
    space: 480 * 0.7,
    time: 1000,
  },
  1,
);

const none: readonly FightTriggerEvent[] = [];

/** What happens at a marked frame of an action. */
export class FightTriggerInfo {
  /** Whether it acts every time that the frame is passed, not only once in a run of the action. */
  readonly isRepater: boolean;
  private readonly _events: FightTriggerEvent[][] = [];

  constructor(
    readonly eventName: string,
    record: TriggerRecord,
    scale: number,
  ) {
    const isList = Array.isArray(record);
    const { isRepater, vs } = record as { isRepater?: number; vs?: readonly TriggerEventRecord[] };
    this.isRepater = !isList && isRepater === 1;
    for (const entry of (isList ? record : vs) ?? []) {
      const event = new FightTriggerEvent(entry, scale);
      (this._events[event.wind] ??= []).push(event);
    }
  }

  /** In stored order. */
  eventsFor(range: FightWindRange): readonly FightTriggerEvent[] {
    return this._events[range] ?? none;
  }
}
