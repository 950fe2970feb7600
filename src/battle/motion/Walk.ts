import type { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { PointLike } from '../../engine/display/geometry';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { walkTo } from './walkTo';

/** Leads the player to something, and tells when he stands there. One way takes the place of another. */
export class Walk {
  private _end: PointLike | undefined;

  /** `overEvent` tells that somebody has ended a walk. */
  constructor(
    private readonly _ctl: FightCtrlInfo,
    private readonly _overEvent: MessageDef,
    private readonly _onArrive: () => void,
  ) {}

  /** Where no way leads, or none is needed, he has arrived at once. */
  begin(target: PointLike): void {
    this._end = walkTo(this._ctl, target);
    if (this._end) GG.MessageCenter.addListener(this._overEvent, this._check, this);
    else this._arrive();
  }

  cancel(): void {
    this._end = undefined;
    GG.MessageCenter.removeListener(this._overEvent, this._check, this);
  }

  /** It may have been somebody else, or the player on another way. */
  private _check(): void {
    const figure = this._ctl.atr.centerAvatar;
    if (figure && figure.x === this._end?.x && figure.y === this._end.y) this._arrive();
  }

  private _arrive(): void {
    this.cancel();
    this._onArrive();
  }
}
