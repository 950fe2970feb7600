import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { Touch } from '../../../engine/input/touch';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { redPoint } from '../../../ui/framework/skinParts';
import { UpLvDanType } from '../../constants/UpLvDanType';
import { growthSystem } from '../growthSystems';
import { endOfPills } from '../pills';

const UpLvDanBtnSkin = skin(
  'UpLvDanBtnSkin',
  { width: 88, height: 104, touchChildren: false, touchThrough: false },
  image('icon', { width: 80, height: 80, horizontalCenter: 0, top: 0 }),
  label('labTime', { look: 'number', horizontalCenter: 0, bottom: 0, wordWrap: false }),
  redPoint({ right: 4, top: -2 }),
);

/** Leads to the pills of a growth system while they can be used or are on offer, and counts down to their end. */
export class UpLvDanBtn extends skinned(Component, UpLvDanBtnSkin) {
  danType = UpLvDanType.ride;
  /** Whether to ask the player if he wants to use a pill. */
  private _isNeedTips = true;
  /** In milliseconds of the server. */
  private _endTime = 0;

  OnOpen(type: UpLvDanType): void {
    this.danType = type;
    this.icon.source = `ui_zsd_zsyj0${type}`;
    const { day = 0 } = growthSystem(type) ?? {};
    this._endTime = endOfPills(GG.RideModel.GetUpLvDanList(type), day);
    TimerManager.ins().doTimer(1000, 0, this._tick, this);
    this._tick();
  }

  /** Asks once whether to use a pill that was made for the present stage, and answers whether it did. */
  CheckIsNeedUse(): boolean {
    if (!this._isNeedTips) return false;
    const stage = GG.RideModel.GetSystemStep(this.danType);
    const pills = GG.RideModel.GetUpLvDanList(this.danType);
    const isMeant = (pill: number) => GG.UserBag.GetCount(pill) > 0 && GG.Config.ChosendanConfig[pill]?.level === stage;
    const pill = pills.find(isMeant);
    if (!pill) return false;
    const answered = () => {
      this._isNeedTips = false;
    };
    ask({
      text: `是否使用${GG.GetItem(pill)?.name}，直升一阶？`,
      onConfirm: () => {
        answered();
        this._open();
      },
      onCancel: answered,
    });
    return true;
  }

  protected override addEvents(): void {
    this.AddEvent(Touch.TAP, this._open, this, this);
  }

  protected override delEvents(): void {
    TimerManager.ins().removeAll(this);
  }

  private _open(): void {
    GG.ViewManager.open('UseUpLevelDan', this.danType);
  }

  private _tick(): void {
    const left = this._endTime - GameServer.serverTimeMilli;
    this.visible = left > 0;
    if (left > 0) this.labTime.text = DateUtils.format_1(left);
    else TimerManager.ins().remove(this._tick, this);
  }
}

export const upLvDanBtn = part(UpLvDanBtn);
