/*
 * Turns key events into orders for the battle of the map that is shown. Direction keys set one of
 * two axes and start a run, letting go clears the axis, and skill keys act when they are let go.
 * The listeners are added once, while `update` changes the map they work on.
 */
import { FightPlayerDirection } from '../../battle/constants/actions';
import { LogController } from '../../battle/constants/LogController';
import type { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import { launcher } from '../../core/host/launcher';
import { HashObject } from '../../engine/base/identity';

/** Codes of keys. */
export enum Keyboard {
  CTRL = 17,
  LEFT = 37,
  RIGHT = 39,
  UP = 38,
  DOWN = 40,
  W = 87,
  A = 65,
  S = 83,
  D = 68,
  J = 74,
  K = 75,
  L = 76,
  U = 85,
  I = 73,
  O = 79,
  P = 80,
  B = 66,
  N = 78,
  M = 77,
  SPACE = 32,
  BRACE_L = 219,
  BACKSLASH = 220,
  BRACE_R = 221,
  BACK_QUOTE = 192,
  ENTER = 13,
  ESC = 27,
}

const TAB = 9;
const { None, Left, Right, Up, Down } = FightPlayerDirection;
const { W, A, S, D, J, K, L, U, I, O, P, B, N, M } = Keyboard;
/**
 * The handlers test these entries for truth, so a direction in either table must not be zero.
 */
const upright: Partial<Record<number, FightPlayerDirection>> = { [W]: Up, [S]: Down };
const sideways: Partial<Record<number, FightPlayerDirection>> = { [A]: Left, [D]: Right };
/**
 * The place in this list is the number of the skill: J is 0, K is 1, M is 9.
 */
const skillKeys: readonly number[] = [J, K, L, U, I, O, P, B, N, M];

/** Lets game masters walk and use skills with the keyboard, on any map. */
export class FightKeyboard extends HashObject {
  private _view: { readonly stage: unknown } | undefined;
  private _ctl: FightCtrlInfo | undefined;

  constructor() {
    super();
    // A launcher without key events is allowed; the keyboard then does nothing.
    const keys = launcher().KeyboardUtils;
    keys?.addKeyDown(this._onKeyDown, this);
    keys?.addKeyUp(this._onKeyUp, this);
  }

  /** Another map is shown, or none. It gets no key-up event for a key that is held now. */
  update(view: { readonly stage: unknown } | undefined, ctl: FightCtrlInfo | undefined): void {
    const next = view && ctl;
    // The old battle is stopped before it is let go. For the same battle the run goes on.
    if (next !== this._ctl && this._ctl?.IsRun) this._ctl.cleanMove();
    this._view = view;
    this._ctl = next;
  }

  get isExec(): boolean {
    return Boolean(this._view?.stage);
  }

  private _onKeyDown(code: number): void {
    if (code === TAB) LogController.updateLogOff();
    const ctl = this._ctl;
    if (!ctl) return;
    if (upright[code]) ctl.playerUpOrDown = upright[code];
    else if (sideways[code]) ctl.playerLeftOrRight = sideways[code];
    else return;
    ctl.dpc.dispatch('Run', undefined, undefined, false, 'Send_Run_Inside');
  }

  private _onKeyUp(code: number): void {
    const ctl = this._ctl;
    if (!ctl || !this.isExec) return;
    if (skillKeys.includes(code)) this._fire(skillKeys.indexOf(code));
    if (upright[code]) ctl.playerUpOrDown = None;
    else if (sideways[code]) ctl.playerLeftOrRight = None;
    else return;
    // With W and D held, letting go of W leaves the run to D. He stands still when neither axis
    // has a direction.
    if (!ctl.IsRun) ctl.dpc.dispatch('Steady', undefined);
  }

  private _fire(index: number): void {
    const skills = this._ctl?.atr.centerAvatar?.data?.skill;
    if (!skills?.hasAtk()) return;
    // With two normal attacks and three skills, U, at 3, uses the second skill. A key beyond the
    // end uses the first entry.
    const all = [...skills.norAtks, ...skills.skillSums];
    this._ctl!.dpc.dispatch('Attack', all[index] ?? all[0]);
  }
}
