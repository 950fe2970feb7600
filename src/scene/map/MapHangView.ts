import { HangAICtl } from '../../battle/ai/HangAICtl';
import { FightConst } from '../../battle/constants/FightConst';
import { SceneViewType } from '../../battle/constants/kinds';
import type { FightDelType } from '../../battle/constants/things';
import { type HangListener, HangNotify } from '../../battle/models/HangNotify';
import type { ThingInfo } from '../../battle/records/ThingInfo';
import { Verdicts } from '../../battle/reports/Verdicts';
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { clock } from '../../engine/time/clock';
import { MapViewBase } from './MapViewBase';

const CHECK_EVERY = 1000;

/** The idle field: the player's figures fight wave after wave, and the server is told how far they come. */
export class MapHangView extends MapViewBase implements Partial<HangListener> {
  private readonly _ai: HangAICtl;
  private _idleTime = 0;
  private _lastCheck = clock.now;

  constructor() {
    super(GG.HangMapModel);
    this._ai = new HangAICtl(this.ctlInfo);
    HangNotify.n.register(this);
    HangNotify.n.register(new Verdicts(this.ctlInfo));
    TimerManager.ins().doTimer(CHECK_EVERY, 0, this._report, this);
  }

  get type(): SceneViewType {
    return SceneViewType.Hang;
  }

  override addEvents(): void {
    super.addEvents();
    this._ai.start();
    const { atr, eft, emh, hth } = this.ctlInfo;
    for (const handler of [atr, eft, emh, hth]) handler.resume();
  }

  override delEvents(): void {
    super.delEvents();
    this._ai.stop();
    const { atr, eft, emh, hth } = this.ctlInfo;
    for (const handler of [atr, eft, emh, hth]) handler.pause();
  }

  /** No black screen for skills on the idle field. */
  override toBlackScreen(): void {}

  exitHangCity(): void {
    this.exit();
  }

  addHangEntitys(things: ThingInfo[]): void {
    this.loadDrbAvatars(things);
  }

  delHangEntity(handler: number, type: FightDelType): void {
    this.delEntity(handler, type);
  }

  updateHangGodWeapon(handler: number, weapon: number): void {
    const thing = this.ctlInfo.atr.findEntity(handler);
    thing?.data?.updateGodEffect(weapon);
    thing?.updateWeaponEffect();
  }

  updateFightMainPlayer(): void {
    this.ctlInfo.atr.updateMainGeneral();
  }

  /** The time on the field counts whether it is on screen or not, but not during another battle. */
  private _report(): void {
    const now = clock.now;
    if (GG.getFightModel()?.isInMap()) this._idleTime = 0;
    else this._idleTime += now - this._lastCheck;
    this._lastCheck = now;
    // Checks run only with frames, so one that is a little early counts as in time.
    if (this._idleTime < FightConst.HangHurtTime - CHECK_EVERY / 2) return;
    this._idleTime = 0;
    GG.HangMapModel.requestRefHang();
  }
}
