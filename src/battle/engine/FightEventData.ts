import { identityOf } from '../../engine/base/identity';
import type { FightPlayerDirection } from '../constants/actions';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import type { ThingViewBase } from '../things/ThingViewBase';

/** Optional flags of some events. */
export const FightSupplyParam = {
  /** A normal attack that was not started by a tap: its combo continues automatically. */
  Attack_Nor_Auto: 'Attack_Nor_Auto',
  /** A new run in a direction replaces the path that the thing was following. */
  Send_Run_Inside: 'Send_Run_Inside',
} as const;
export type FightSupplyParam = keyof typeof FightSupplyParam;

const flag = (value: boolean): number => (value ? 1 : 0);

/** A reaction that lifts someone, or ends that. */
export class FightEventFloatingData {
  constructor(
    readonly key: string,
    readonly act: FightAvatarViewBase | undefined,
    /** Has landed. */
    readonly isOver = false,
    /** Touches the ground. */
    readonly isConversely = false,
    readonly isFlopDown = false,
  ) {}

  /** Equal reactions have the same id. */
  getID(): string {
    return `${identityOf(this.act)}${flag(this.isOver)}${flag(this.isConversely)}${flag(this.isFlopDown)}${this.key}`;
  }
}

/** A reaction on foot. */
export class FightEventBeatingData {
  constructor(
    readonly key: string,
    readonly act: FightAvatarViewBase | undefined,
    readonly isBeatBack = false,
  ) {}

  getID(): string {
    return `${identityOf(this.act)}${flag(this.isBeatBack)}${this.key}`;
  }
}

type Side = FightPlayerDirection.Left | FightPlayerDirection.Right;

/** Every event of a battle with what it carries. */
export interface FightEvents {
  Run: Side | undefined;
  Steady: undefined;
  Sprint: undefined;
  Attack: ThingSkillInfo;
  SkillJoint: ThingSkillInfo;
  SkillThrow: ThingSkillInfo;
  SkillSoulEvo: ThingSkillInfo;
  SkillBagua: ThingSkillInfo;
  Taunt: unknown;
  PlayerState: number;
  Beating: FightEventBeatingData;
  Floating: FightEventFloatingData;
  Advance: undefined;
  FlopDown: undefined;
  Gravitation: undefined;
  DieFlown: undefined;
  PlaySpeed: number;
  Shake: undefined;
  /** Milliseconds. */
  BlackScreen: number;
  PlayerActionStart: undefined;
  PlayerActionComplete: undefined;
  /** The name of the marked frame, as the animation has it. */
  PlayerAttackCheck: string;
  PlayerEffect: string;
  PlayerEffectToEft: readonly [avatar: number | string, key: string];
  PlayerSoundEft: readonly string[] | undefined;
  ChildsReset: readonly ThingViewBase[];
}

export type FightEventType = keyof FightEvents;

/** One event: what happens, to whom, and whether the server said so. */
export class FightEventData<Type extends FightEventType = FightEventType> {
  constructor(
    readonly type: Type,
    readonly send: ThingViewBase | undefined,
    readonly data: FightEvents[Type],
    /** It plays again what happened elsewhere, and is not reported. */
    readonly outside: boolean,
    readonly supplyParam?: FightSupplyParam,
    readonly force = false,
  ) {}
}

/** Any event, so that its type tells what it carries. */
export type AnyFightEvent = { [Type in FightEventType]: FightEventData<Type> }[FightEventType];
