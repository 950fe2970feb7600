import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';

const GeneralCampTeXingSkin = skin(
  'GeneralCampTeXingSkin',
  {},
  shade(0.01, true),
  group(
    { horizontalCenter: 0, verticalCenter: 0 },
    image({ source: 'ui_dialog_bg', ...whole }),
    row(
      { left: 32, right: 32, top: 28, bottom: 28, gap: 20, align: 'center' },
      image('imgCamp', { width: 64, height: 64 }),
      label('labDesc', { width: 400, lineSpacing: 8 }),
    ),
  ),
);

/** Explains the trait of a camp; any tap closes it. */
export class GeneralCampTeXingPanel extends skinned(BaseEuiView, GeneralCampTeXingSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(camp = 0): void {
    this.closeOnTap();
    const { petbaseConfig: texts } = GG.Config;
    this.imgCamp.source = texts?.[`campIcon${camp}`] ?? '';
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(texts?.[`campDes${camp}`]);
  }
}
