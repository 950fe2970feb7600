import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { grid } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { NewGeneralInfo } from '../../../general/NewGeneralInfo';
import { detailSkin, GeneralDetailPage } from '../../../general/ui/info/GeneralDetailPage';
import { getwayLabel } from '../../../ui/widgets/price/GetwayLabel';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { type GeneralGemItem, generalGemItem } from './GeneralGemItem';

const slot = () => generalGemItem({});

const GeneralGemSkin = detailSkin(
  'GeneralGemSkin',
  panel(
    { x: 12, y: 614, width: 696, height: 444 },
    label({ text: '武将宝石', look: 'heading', x: 24, y: 14 }),
    getwayLabel('baggemLabel', { text: '宝石背包', right: 24, y: 2 }),
    grid(
      'itemGemGroup',
      { columns: 3, horizontalGap: 24, verticalGap: 12, horizontalCenter: 0, y: 56 },
      slot(),
      slot(),
      slot(),
      slot(),
      slot(),
      slot(),
    ),
    button('unfixBtn', { label: '一键卸下', skinName: 'BlueButtonSkin', x: 100, bottom: 14, width: 220, height: 66 }),
    dottedButton('dressBtn', { label: '一键佩戴', right: 100, bottom: 14, width: 220, height: 66 }),
  ),
);

/** The gems that a general wears. */
export class GeneralGemPanel extends skinned(GeneralDetailPage, GeneralGemSkin) {
  static override NAME = '武将宝石';
  static override TITLE = '武将宝石';
  static override ICON = 'ui_tyzy_bt_wjbs';
  static override OPENID = DeblockingType.TYPE_2141;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.dressBtn, () => GG.genGemModel.sendDress(this.mContext.general?.mPetDbid ?? 0));
    this.AddClick(this.unfixBtn, () => GG.genGemModel.sendUnfix(this.mContext.general?.mPetDbid ?? 0));
    this.AddClick(this.baggemLabel, () => GG.ViewManager.openUI('BagWin', 'BagGeneralGemPanel'));
  }

  protected override showMore(general: NewGeneralInfo): void {
    const hasBetter = GG.genGemModel.isGeneralGemRedPoint(general);
    this.dressBtn.redPoint.visible = hasBetter;
    (this.itemGemGroup.children as readonly GeneralGemItem[]).forEach((cell, index) => {
      const gem = GG.genGemModel.slotOf(general.mPetDbid, index + 1);
      cell.data = gem;
      cell.redPoint.visible = hasBetter && gem.isUnlock;
    });
  }
}
