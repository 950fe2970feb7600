import { EventDispatcher, GameEvent } from '../../engine/base/events';
import { FightActionManager } from '../actions/FightActionManager';
import { FightActionState, FightSpecialState } from '../constants/actions';
import { FightDelayUtil } from '../engine/FightDelayUtil';
import { ThingBuff, type ThingBuffEffect } from './ThingBuff';

/** Milliseconds. Changes within this time are reported as one. */
const REST = 90;
const specials = [
  FightSpecialState.Silent,
  FightSpecialState.Confusion,
  FightSpecialState.Frighten,
  FightSpecialState.Seal,
];
const noCounts = (): number[] => [0, 0, 0, 0, 0];

/** The buffs of one thing, and what follows from them together. */
export class ThingBuffInfo extends EventDispatcher {
  /** With the list of `ThingBuffEffect` to show. */
  static readonly BUFF_CHANGE = 'BuffChange';
  /** With the control state that someone came under or out of. */
  static readonly BUFF_SPECIAL = 'BuffSpecialChange';

  handler = 0;
  private readonly _buffs = new Map<number, ThingBuff>();
  private _counts = noCounts();
  private _buffState = FightActionState.None;
  private _toState = FightActionState.None;
  private _defaultState = FightActionState.None;
  private _isKept = false;
  private _isPending = false;
  private _forceKey: string | undefined;
  private _hasEffects = false;

  /** `_findAvatarId` gives the current avatar, whose actions decide which buffs can be shown. */
  constructor(private readonly _findAvatarId: () => string | undefined) {
    super();
  }

  add(buffId: number, sender: number): void {
    if (this._buffs.has(buffId)) return;
    this._buffs.set(buffId, new ThingBuff(buffId, sender));
    this._request();
  }

  del(buffId: number): void {
    if (this._buffs.delete(buffId)) this._request();
  }

  /** The thing has a new figure: reports all current buffs again, so that it shows them. */
  refresh(): void {
    if (!this._buffs.size) return;
    this._forceKey = undefined;
    this._request();
  }

  hasBuff(buffId: number): boolean {
    return this._buffs.has(buffId);
  }

  get state(): FightActionState {
    return Math.max(this._defaultState, this._buffState);
  }

  get toState(): FightActionState {
    return this._toState;
  }

  checkFightState(state: FightActionState): FightActionState {
    return Math.max(this.state, state);
  }

  checkToFightState(state: FightActionState): FightActionState {
    return Math.max(this._toState, state);
  }

  setDefaultState(state: FightActionState): void {
    if (!this._isKept) this._defaultState = state;
  }

  /** Sets how the thing takes hits for good, whatever buffs it gets. */
  setKeepState(state: FightActionState): void {
    this._defaultState = state;
    this._isKept = true;
  }

  get isConfusion(): boolean {
    return this._counts[FightSpecialState.Confusion] > 0;
  }

  /** Cannot use skills. */
  get isShieldSkill(): boolean {
    return this._counts[FightSpecialState.Silent] > 0 || this._counts[FightSpecialState.Seal] > 0;
  }

  /** Cannot even strike. */
  get isShieldNorAtk(): boolean {
    return this._counts[FightSpecialState.Frighten] > 0 || this._counts[FightSpecialState.Seal] > 0;
  }

  get hasForceAction(): boolean {
    return this._forceKey !== undefined;
  }

  get forceActionKey(): string | undefined {
    return this._forceKey;
  }

  destroy(): void {
    this._forceKey = undefined;
    this._buffState = this._toState = this._defaultState = FightActionState.None;
    this._isKept = this._isPending = this._hasEffects = false;
    this._counts = noCounts();
    this._buffs.clear();
    FightDelayUtil.del(this);
  }

  private _request(): void {
    if (this._isPending) return;
    this._isPending = true;
    FightDelayUtil.delay(REST, this._evaluate, this);
  }

  /** Answers whether anything changed that is seen. Of several buffs the later one counts. */
  private _evaluate(): boolean {
    this._isPending = false;
    const before = this._counts;
    const effects: ThingBuffEffect[] = [];
    let forceKey: string | undefined;
    let toState = FightActionState.None;
    let buffState = FightActionState.None;
    this._counts = noCounts();
    for (const buff of this._listPossible()) {
      this._counts[buff.special]++;
      forceKey = buff.actionKey ?? forceKey;
      if (buff.state.state === FightActionState.Broken) toState = FightActionState.Broken;
      else buffState = buff.state.state;
      if (buff.effect.id > 0) effects.push(buff.effect);
    }
    const isChanged = effects.length > 0 || this._hasEffects || forceKey !== this._forceKey;
    this._forceKey = forceKey;
    this._hasEffects = effects.length > 0;
    if (!this._isKept) this._buffState = buffState;
    this._toState = toState;
    if (isChanged) this.dispatchEvent(new GameEvent(ThingBuffInfo.BUFF_CHANGE, false, effects));
    const after = this._counts;
    for (const special of specials) {
      if (after[special] !== before[special]) {
        this.dispatchEvent(new GameEvent(ThingBuffInfo.BUFF_SPECIAL, false, special));
      }
    }
    return isChanged;
  }

  /** Without those that ask for an action which the thing cannot do. */
  private _listPossible(): ThingBuff[] {
    const avatar = FightActionManager.instance.findAvatar(this._findAvatarId() ?? '');
    const isPossible = ({ actionKey }: ThingBuff) => !actionKey || !avatar || avatar.hasAction(actionKey);
    return [...this._buffs.values()].filter(isPossible);
  }
}
