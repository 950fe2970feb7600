/*
 * Turns one table row into the values that a fight reads while an action runs. The constructor
 * does all the conversion: flags become booleans, distances are multiplied by the row's scale, and
 * trigger and box names become lower case keys. The `find` methods lower the name they are given
 * in the same way, and most of them fall back to a default instead of returning nothing.
 * `listAvatars` names the other avatars that the action leads to, which `FightInfo` follows to
 * gather animations.
 */
import type { ActionDesConfig } from '../../config/records';
import { ActionKey, type FightActionFollowSite } from '../constants/actions';
import { FightActionEffectType, type FightTriggerType } from '../constants/battle';
import type { FightGodWeapon } from '../constants/things';
import type { EmitterInfo } from './EmitterInfo';
import { type ActionEffectRecord, FightActionEffect } from './FightActionEffect';
import { type FightActionStateInfo, type StateRecord, toStates } from './FightActionStateInfo';
import { FightTriggerHitRange, type HitRangeRecord } from './FightTriggerHitRange';
import { FightTriggerInfo, type TriggerRecord } from './FightTriggerInfo';
import { entryTypeFor, FightTriggerToInfo, type TriggerToRecord } from './FightTriggerToInfo';
import { readTriggerType } from './keywords';

type Named<T> = Record<string, T> | undefined;

/** An effect that is shown for as long as the action lasts. */
export interface FollowEffect {
  readonly actionId: number | string;
  readonly actionKey: string;
}

/**
 * Shared by every lookup that finds nothing, so callers can loop over the result without a check.
 */
const noEffects: readonly FightActionEffect[] = [];

/** Names count in any letter case. */
function toMap<Stored, Built>(stored: unknown, build: (record: Stored, name: string) => Built): Map<string, Built> {
  // An absent table gives an empty map. Of two names that differ only in letter case, the later
  // one stays.
  const entries = Object.entries((stored as Named<Stored>) ?? {});
  return new Map(entries.map(([name, record]) => [name.toLowerCase(), build(record, name.toLowerCase())]));
}

/** Boxes by name, and their names by the number that each ends with. */
function readRanges(stored: unknown, scale: number, prefix: string) {
  // The scale is applied once, as each box is built, so readers of the boxes must not apply it
  // again.
  const ranges = toMap<HitRangeRecord, FightTriggerHitRange>(
    stored,
    (record, name) => new FightTriggerHitRange(name, record, scale),
  );
  // May have holes, since the position is the number in the name and not the order in the table.
  const keys: (string | undefined)[] = [];
  // With the prefix `tohit`, the name `tohit2` leaves `2` and goes to position 2. A bare `tohit`
  // leaves an empty text, which counts as 0.
  for (const name of ranges.keys()) keys[Number(name.slice(prefix.length))] = name;
  // An action without boxes gets the empty default box; one whose boxes begin later starts without any.
  const first = ranges.size ? ranges.get(keys[0] ?? '') : FightTriggerHitRange.defaultRect;
  return { ranges, keys, first };
}

/** What one action of an avatar is and does. */
export class FightActionInfo {
  /**
   * Keeps its letter case, unlike the names of triggers and boxes, and `FightInfo` finds actions
   * by exactly this text.
   */
  readonly key: string;
  /**
   * The position of the action in `FightInfo.actionList`.
   */
  readonly index: number;
  /** The animation that is played. */
  readonly actionKey: string;
  readonly rounds: number;
  readonly scale: number;
  readonly timeScale: number;
  readonly playPriority: number;
  readonly followType: FightActionFollowSite;
  readonly nextActionKey: string | undefined;
  /** Another avatar, whose effect takes the place of the next action; 0 for none. */
  readonly nextActionid: number;
  readonly stateEvents: readonly FightActionStateInfo[];
  readonly toStateEvents: readonly FightActionStateInfo[];
  readonly triggerInfos: ReadonlyMap<string, FightTriggerInfo>;
  /**
   * The position in each list is the type of the entry, so a list can have holes where a type was
   * not stored.
   */
  readonly triggerToInfos: ReadonlyMap<string, readonly (FightTriggerToInfo | undefined)[]>;
  readonly triggerEffects: ReadonlyMap<string, readonly FightActionEffect[]>;
  readonly hitRangs: ReadonlyMap<string, FightTriggerHitRange>;
  readonly hitRangKeys: readonly (string | undefined)[];
  readonly toHitRangs: ReadonlyMap<string, FightTriggerHitRange>;
  readonly toHitRangKeys: readonly (string | undefined)[];
  /** The boxes that the action begins with. */
  readonly firstHitRang: FightTriggerHitRange | undefined;
  readonly firstToHitRang: FightTriggerHitRange | undefined;
  readonly ignoreTriggers: ReadonlySet<FightTriggerType>;
  readonly autoNext: boolean;
  readonly unAotuSteady: boolean;
  readonly isLock: boolean;
  readonly isEffectAction: boolean;
  readonly hitOver: boolean;
  readonly isMove: boolean;
  readonly isBehind: boolean;
  /** God weapons that the action shows: whether there are any, how many, and whether all look alike. */
  readonly isGod: boolean;
  readonly godNum: number;
  readonly godIsEqu: boolean;
  readonly nameX: number;
  readonly nameY: number;
  readonly upKey: string | undefined;
  /** The sounds by the number that the animation calls them by. */
  readonly soundEft: Readonly<Record<number, readonly string[] | undefined>>;
  readonly followEfts: readonly FollowEffect[];

  constructor(
    record: ActionDesConfig,
    readonly emitterInfo: EmitterInfo | undefined,
  ) {
    // Only distances take the scale; times, rounds and priorities are used as stored.
    const { scale } = record;
    this.key = record.key ?? '';
    this.index = record.index;
    this.actionKey = record.actionKey ?? '';
    this.rounds = record.rounds;
    this.scale = scale;
    this.timeScale = record.timeScale;
    this.playPriority = record.playPriority;
    this.followType = record.followType;
    // An empty key counts as none, so a check for undefined is enough.
    this.nextActionKey = record.nextActionKey || undefined;
    this.nextActionid = record.nextActionid;
    this.stateEvents = toStates(record.stateEvents as StateRecord[] | undefined);
    this.toStateEvents = toStates(record.toStateEvents as StateRecord[] | undefined);
    this.triggerInfos = toMap<TriggerRecord, FightTriggerInfo>(
      record.triggerInfos,
      (trigger, name) => new FightTriggerInfo(name, trigger, scale),
    );
    // Entries are placed by type for a direct lookup in `_findReaction`. One without a type goes
    // to position 0, and a second one of the same type replaces the first.
    this.triggerToInfos = toMap<TriggerToRecord[], FightTriggerToInfo[]>(record.triggerToInfos, (entries) => {
      const list: FightTriggerToInfo[] = [];
      for (const entry of entries) list[entry.type ?? 0] = new FightTriggerToInfo(entry);
      return list;
    });
    this.triggerEffects = toMap<ActionEffectRecord[], FightActionEffect[]>(record.triggerEffects, (entries) =>
      entries.map((entry) => new FightActionEffect(entry)),
    );
    // The prefix must match the names in the table, because its length decides where the number
    // begins: 3 letters for `hit0`, 5 for `tohit0`.
    const body = readRanges(record.hitRangs, scale, 'hit');
    const reach = readRanges(record.toHitRangs, scale, 'tohit');
    this.hitRangs = body.ranges;
    this.hitRangKeys = body.keys;
    this.firstHitRang = body.first;
    this.toHitRangs = reach.ranges;
    this.toHitRangKeys = reach.keys;
    this.firstToHitRang = reach.first;
    // The table may mix words and numbers, so each is converted to the type that
    // `checkIsIgnoreTrigger` compares with.
    this.ignoreTriggers = new Set(((record.ignoreTriggers as (string | number)[]) ?? []).map(readTriggerType));
    this.autoNext = record.autoNext === 1;
    this.unAotuSteady = record.unAotuSteady === 1;
    this.isLock = record.isLock === 1;
    this.isEffectAction = record.isEffectAction === 1;
    this.hitOver = record.hitOver === 1;
    this.isMove = record.isMove === 1;
    this.isBehind = record.isBehind === 1;
    // The stored number works the other way round from the flags above: 1 makes this false, and
    // any other value, or none, makes it true.
    this.isGod = record.isGod !== 1;
    // A stored 0 counts as 1 too.
    this.godNum = record.godNum || 1;
    this.godIsEqu = record.godIsEqu === 1;
    this.nameX = record.nameX * scale;
    this.nameY = record.nameY * scale;
    this.upKey = record.upKey || undefined;
    this.soundEft = (record.soundEft as Record<number, string[]>) ?? {};
    this.followEfts = (record.followEfts as FollowEffect[]) ?? [];
  }

  get hasUp(): boolean {
    return this.upKey !== undefined;
  }

  get hasEmitter(): boolean {
    return this.emitterInfo !== undefined;
  }

  get hasFollowEfts(): boolean {
    return this.followEfts.length > 0;
  }

  /** Whether this action is immune to that type of reaction. */
  checkIsIgnoreTrigger(type: FightTriggerType): boolean {
    return this.ignoreTriggers.has(type);
  }

  /**
   * An unknown name gives the empty default box. That object is shared by all actions, so its
   * rectangle must not be changed.
   */
  findToHitRang(name: string): FightTriggerHitRange {
    return this.toHitRangs.get(name.toLowerCase()) ?? FightTriggerHitRange.defaultRect;
  }

  findHitRang(name: string): FightTriggerHitRange {
    return this.hitRangs.get(name.toLowerCase()) ?? FightTriggerHitRange.defaultRect;
  }

  /**
   * There is no default here, so callers must be ready for a name without an event.
   */
  findTriggerEvent(name: string): FightTriggerInfo | undefined {
    return this.triggerInfos.get(name.toLowerCase());
  }

  /** The action with which someone takes a hit of this trigger. */
  findTriggerToHitBeat(name: string, godType: FightGodWeapon): string {
    // There are two fallbacks. Without an entry for this trigger and kind of attacker the default
    // comes from here; with an entry that lacks a key for this god weapon, `findBeating` supplies
    // it.
    return this._findReaction(name, godType)?.findBeating(godType) ?? ActionKey.Beating;
  }

  findTriggerToHitFloat(name: string, godType: FightGodWeapon): string {
    return this._findReaction(name, godType)?.findFloating(godType) ?? ActionKey.Floating1;
  }

  findEffect(name: string): readonly FightActionEffect[] {
    return this.triggerEffects.get(name.toLowerCase()) ?? noEffects;
  }

  /** The avatars of all effects that may come out of this action. */
  listAvatars(godType: FightGodWeapon): string[] {
    // The list may name an avatar twice, which does no harm because `FightInfo` visits each avatar
    // once per walk.
    const effects = [...this.triggerEffects.values()].flat();
    // Joint effects are left out. An effect that has no avatar for this god weapon gives an empty
    // text, which the last step drops.
    const ids = effects
      .filter(({ type }) => type !== FightActionEffectType.Joint)
      .map((effect) => effect.getID(godType));
    const followers = this.followEfts.map(({ actionId }) => String(actionId));
    // A next avatar of 0 becomes an empty text and is dropped as well. With 0, effects `12` and an
    // empty one, and a follower 7, the result is `12`, `7`.
    return [String(this.nextActionid || ''), ...ids, ...followers].filter(Boolean);
  }

  private _findReaction(name: string, godType: FightGodWeapon): FightTriggerToInfo | undefined {
    // Attackers without a god weapon and those with one have separate entries; the element itself
    // is chosen later, inside the entry.
    return this.triggerToInfos.get(name.toLowerCase())?.[entryTypeFor(godType)];
  }
}
