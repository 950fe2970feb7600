import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { TimerManager } from '../../../core/timer/TimerManager';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { away, whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const PosterSlotSkin = skin(
  'PosterSlotSkin',
  { width: 300, height: 150, ...away },
  image('specialAdImage', { ...whole, touchEnabled: true }),
  label('specialAdTimeLabel', { look: 'number', right: 10, top: 8 }),
);

/** Where posters are shown, each for some seconds. A tap leads to what it advertises. */
export class PosterSlot extends skinned(BaseView, PosterSlotSkin) {
  private _id = 0;
  private _rest = 0;

  override OnOpen(): void {
    this.AddClick(this.specialAdImage, this._follow);
    this.observe(MessageDef.SPECIAL_AD_SHOW, this._show);
    const before = GG.adModel.continueShowTime();
    if (before) this._show(before.id, before.lifeTime);
  }

  override OnClose(): void {
    GG.adModel.suspendShowTime(this.visible ? this._rest : 0);
    UIHelper.SetVisible(this, false);
  }

  private _show(id: number, seconds: number): void {
    const row = GG.Config.GgtConfig?.[id];
    if (!row || seconds <= 0 || LocationProperty.UnRecharge()) {
      GG.adModel.endTime(id);
      return;
    }
    this._id = id;
    this._rest = seconds;
    this.specialAdImage.source = row.ggt;
    this.specialAdTimeLabel.text = `${seconds}S`;
    UIHelper.SetVisible(this, true);
    this.AddTimer(1000, 0, this._count);
  }

  private _count(): void {
    this._rest--;
    this.specialAdTimeLabel.text = `${this._rest}S`;
    if (this._rest > 0) return;
    this._hide();
    GG.adModel.endTime(this._id);
  }

  private _follow(): void {
    const row = GG.Config.GgtConfig[this._id]!;
    this._hide();
    if (row.num > 0) GG.adModel.sendClick(this._id);
    else GG.adModel.adClickRecord(this._id);
    GG.ViewManager.Guide(row.id);
  }

  private _hide(): void {
    UIHelper.SetVisible(this, false);
    TimerManager.ins().remove(this._count, this);
  }
}

export const posterSlot = part(PosterSlot);
