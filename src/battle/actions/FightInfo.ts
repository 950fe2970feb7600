/*
 * Holds the actions of one avatar, by key and by position, and works out which skeletal animations
 * it needs. For that it asks each action for the avatars it leads to, gets these from the manager
 * and continues in their actions. The names found are kept for each god weapon, since the same
 * question comes up again and again.
 */
import { ActionKey } from '../constants/actions';
import { FightGodWeapon } from '../constants/things';
import type { FightActionInfo } from './FightActionInfo';
import type { FightActionManager } from './FightActionManager';
import { addNew } from './resourceNames';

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
  /** By god weapon. They are asked for with every effect of every hit. */
  private readonly _resLists = new Map<FightGodWeapon, ReadonlySet<string>>();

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
    // Of two actions with the same key the later one stays, at the place of the first.
    this.actions = new Map(actions.map((action) => [action.key, action]));
    // Positions come from the table, so gaps stay undefined.
    const list: FightActionInfo[] = [];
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

  /** Adds the skeletal animations that this avatar and all its effects need, but for those that were seen already. */
  getResList(godType = FightGodWeapon.None, seen = new Set<string>(), list: string[] = []): string[] {
    let names = this._resLists.get(godType);
    // The walk starts with new sets rather than the caller's `seen`; otherwise the stored names
    // would lack what that one caller already had.
    if (!names) this._resLists.set(godType, (names = this._collect(godType, new Set(), new Set())));
    addNew(names, list, seen);
    return list;
  }

  /** Avatars may lead into each other. */
  private _collect(godType: FightGodWeapon, names: Set<string>, avatars: Set<string>): ReadonlySet<string> {
    // Ends circles: when A leads to B and B back to A, the second visit to A returns at once. The
    // names cannot serve for this, as two avatars may share one animation.
    if (avatars.has(this.id)) return names;
    avatars.add(this.id);
    names.add(this.res);
    for (const action of this.actions.values()) {
      // Unknown avatars are skipped. The others add to the same `names`, so what they return is
      // not needed. Calling `getResList` here would not end in a circle, because it stores its
      // names only after the walk.
      for (const id of action.listAvatars(godType)) this._manager.findAvatar(id)?._collect(godType, names, avatars);
    }
    return names;
  }
}
