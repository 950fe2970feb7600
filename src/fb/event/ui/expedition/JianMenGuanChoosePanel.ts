import { GG } from '../../../../core/registry/GG';
import { list } from '../../../../engine/ui/List';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { JianMenGuanChooseItem } from './JianMenGuanChooseItem';

const JianMenGuanChooseSkin = popupSkin(
  'JianMenGuanChooseSkin',
  { title: '关卡选择', width: 660 },
  list('list', { itemRenderer: JianMenGuanChooseItem, gap: 14 }),
);

/** The difficulty of the pass. A choice opens the pass at once. */
export class JianMenGuanChoosePanel extends skinned(PopupView, JianMenGuanChooseSkin) {
  static override OPENID = 2129;
  static override ICON = 'ui_fuben_jmgfb';
  static override TAG = TagType.JianMenGuan;

  override OnOpen(): void {
    super.OnOpen();
    this.list.dataProvider = [1, 2, 3];
    if (GG.JianMenGuanModel.lv > 0) this.AddTimer(0, 1, this._goOn);
  }

  private _goOn(): void {
    this.CloseSelf();
    GG.ViewManager.open('JianMenGuanMainPanel');
  }
}
