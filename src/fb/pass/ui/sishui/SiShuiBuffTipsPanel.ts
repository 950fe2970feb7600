import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { shade } from '../../../../ui/framework/skinParts';
import { itemIcon } from '../../../../ui/widgets/item/ItemIcon';
import { panel } from '../../../../ui/widgets/small/panel';
import type { FindRow } from '../../tables';
import { buffLook } from './buffLooks';

const SiShuiBuffTipsSkin = skin(
  'SiShuiBuffTipsSkin',
  {},
  shade(0.5, true),
  group(
    { width: 480, height: 150, horizontalCenter: 0, verticalCenter: 0 },
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    itemIcon('icon', { x: 24, verticalCenter: 0 }),
    label('lbName', { look: 'heading', x: 136, y: 26, wordWrap: false }),
    label('lbText', { x: 136, y: 64, width: 320, lineSpacing: 6 }),
  ),
);

/** What something found on the way does. */
export class SiShuiBuffTipsPanel extends skinned(BaseEuiView, SiShuiBuffTipsSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(buff?: FindRow): void {
    this.closeOnTap();
    const { id = 0, name = '', desc = '' } = buff ?? {};
    this.icon.setItemImg(buffLook(id).tip);
    this.icon.SetQuality(5);
    this.lbName.text = name;
    this.lbText.text = desc.replace('%s', String(GG.SiShuiGuanModel.GetBuffData(id)?.count ?? 0));
  }
}
