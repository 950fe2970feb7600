/*
 * Holds the source data of an avatar and its actions, by key and by index, and works out which
 * skeletal animations it needs. `getResList` walks from the avatar through its actions to the
 * avatars of their effects, which `FightActionManager` looks up, and on from there recursively.
 * One `seen` set and one list travel along the whole walk, so a caller can gather several avatars
 * in turn without naming an animation twice.
 */
import { ActionKey } from '../../scene/things/constants/actions';
import { FightGodWeapon } from '../../scene/things/constants/things';
import type { FightActionInfo } from './FightActionInfo';
import type { FightActionManager } from './FightActionManager';

export interface AvatarSource {
  readonly id: string;
  /** The skeletal animation, and the armature in it. */
  readonly res: string;
  readonly viewName: string;
  readonly dirToLeft: boolean;
  readonly scale: number;
}

/** Everything that one avatar can do. Shared by all who have that avatar. */
export class FightInfo implements AvatarSource {
  static readonly Steady = ActionKey.Steady;
  static readonly Run = ActionKey.Run;
  static readonly SteadyRide = ActionKey.SteadyRide;
  static readonly RunRide = ActionKey.RunRide;
  static readonly AttackNormal = ActionKey.AttackNormal;
  static readonly Death = ActionKey.Death;
  static readonly Beating = ActionKey.Beating;
  static readonly Floating1 = ActionKey.Floating1;
  static readonly Floating2 = ActionKey.Floating2;
  static readonly Taunt = ActionKey.Taunt;
  static readonly Succ = ActionKey.Succ;
  static readonly Failed = ActionKey.Failed;
  static readonly GetUp = ActionKey.GetUp;
  static readonly Joint = ActionKey.Joint;
  static readonly Throw = ActionKey.Throw;
  static readonly Sprint = ActionKey.Sprint;
  static readonly SoulEvo = ActionKey.SoulEvo;

  readonly id: string;
  readonly res: string;
  readonly viewName: string;
  readonly dirToLeft: boolean;
  readonly scale: number;
  /** In stored order. */
  readonly actions: ReadonlyMap<string, FightActionInfo>;
  readonly actionList: readonly (FightActionInfo | undefined)[];
  /** What `getResList` found by god weapon: it is asked for every effect of every hit. */
  private readonly _resLists = new Map<FightGodWeapon, readonly string[]>();

  constructor(
    source: AvatarSource,
    actions: readonly FightActionInfo[],
    private readonly _manager: FightActionManager,
  ) {
    this.id = source.id;
    this.res = source.res;
    this.viewName = source.viewName;
    this.dirToLeft = source.dirToLeft;
    this.scale = source.scale;
    // Of two actions with the same key, the later one wins.
    this.actions = new Map(actions.map((action) => [action.key, action]));
    const list: FightActionInfo[] = [];
    // Each action sits at its own index, not at its position in the input. Indexes 0 and 2 alone
    // give a list of length 3 whose entry 1 reads as undefined.
    for (const action of actions) list[action.index] = action;
    this.actionList = list;
  }

  hasAction(key: string): boolean {
    return this.actions.has(key);
  }

  hasFloating(): boolean {
    return this.hasAction(ActionKey.Floating1);
  }

  hasFloatingEnd(): boolean {
    return this.hasAction(ActionKey.Floating2);
  }

  hasDie(): boolean {
    return this.hasAction(ActionKey.Death);
  }

  /**
   * Adds the skeletal animations that this avatar and all its effects need. `seen` holds what needs no second look:
   * names of animations and ids of avatars.
   */
  getResList(godType = FightGodWeapon.None, seen = new Set<string>(), list: string[] = []): string[] {
    // The stored lists hold only for an empty `seen`. Once something is left out, the result
    // depends on what that is, so the walk is made anew and not stored.
    if (seen.size) return this._collect(godType, seen, list);
    let names = this._resLists.get(godType);
    // Collected into a fresh set and list and copied over below, so a caller who goes on filling
    // `list` cannot change the stored one.
    if (!names) this._resLists.set(godType, (names = this._collect(godType, new Set(), [])));
    for (const name of names) {
      seen.add(name);
      list.push(name);
    }
    return list;
  }

  private _collect(godType: FightGodWeapon, seen: Set<string>, list: string[]): string[] {
    if (seen.has(this.id)) return list;
    // Marked before the effects are walked, so avatars whose effects lead back to each other do
    // not recurse forever.
    seen.add(this.id);
    if (!seen.has(this.res)) {
      seen.add(this.res);
      list.push(this.res);
    }
    for (const action of this.actions.values()) {
      for (const id of action.listAvatars(godType)) {
        // An id that the manager does not find adds nothing.
        if (!seen.has(id)) this._manager.findAvatar(id)?._collect(godType, seen, list);
      }
    }
    return list;
  }
}
