import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView } from '../../../../ui/framework/PopupView';
import type { FindRow } from '../../tables';
import { choice } from './choice';
import { useSkin } from './useSkin';

/** Uses a medicine for the general who fights. */
export class SiShuiYaoShuiPanel extends skinned(PopupView, useSkin('SiShuiYaoShuiSkin')) {
  override OnOpen(medicine?: FindRow): void {
    super.OnOpen();
    if (!medicine) return;
    const { id, name, icon, desc } = medicine;
    this.thing.show(name, desc, icon, id + 1);
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => this._use(id));
  }

  private _use(medicine: number): void {
    const model = GG.SiShuiGuanModel;
    if (!choice.mSelectdbid) GG.UserTips.showTips('请选择武将!');
    else if (!model.GetYaoShuiData(medicine)?.count) GG.UserTips.showTips('道具数量不足!');
    else if ((model.GetOutGenrData(choice.mSelectdbid)?.count ?? 0) >= 100) {
      GG.UserTips.showTips('武将满血不可使用!');
    } else {
      model.SendMedicine(medicine);
      this.CloseSelf();
    }
  }
}
