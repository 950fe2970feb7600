import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { random } from '../../../engine/base/random';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { cmLabel } from '../../../ui/widgets/small/titled';

const NpcDialogSkin = skin(
  'NpcDialogSkin',
  { touchEnabled: true },
  group(
    { left: 20, right: 20, bottom: 200, height: 190 },
    image({ source: 'ui_input_bg', ...whole }),
    image('imgIcon', { left: 16, verticalCenter: 0, width: 150, height: 150 }),
    cmLabel('cmlabName', { left: 186, top: 22 }),
    label('labDesc', { left: 186, right: 20, top: 66, lineSpacing: 6 }),
    label({ text: '点击任意处继续', look: 'note', right: 20, bottom: 12 }),
  ),
);

/** What somebody who lives in the city has to say. */
export class NpcDialogPopWin extends skinned(BaseEuiView, NpcDialogSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(npcId?: number): void {
    const row = rowsOf(GG.Config.CityNpcConfig).find(({ npcid }) => Number(npcid) === npcId);
    const lines = row?.des ?? [];
    this.cmlabName.label.look = 'heading';
    this.cmlabName.text = row?.npcname;
    this.imgIcon.source = row?.icon;
    this.labDesc.text = lines[Math.floor(random() * lines.length)];
    this.closeOnTap();
  }
}
