import { MoneyConst } from '../../../../core/money/MoneyConst';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { shade, whole } from '../../../../ui/framework/skinParts';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';

const middle = { horizontalCenter: 0, wordWrap: false } as const;

const briberyOpenSkin = skin(
  'briberyOpenSkin',
  {},
  shade(0.65, true),
  group(
    'com',
    { width: 440, height: 560, horizontalCenter: 0, verticalCenter: 0 },
    image({ source: 'ui_hongbao_kai', ...whole }),
    label({ ...middle, text: '恭喜获得', look: 'title', y: 160 }),
    priceIcon('priceIcon', { horizontalCenter: 0, y: 236, scaleX: 1.6, scaleY: 1.6 }),
    button('okBtn', { label: '收下', horizontalCenter: 0, bottom: 56, width: 220, height: 66 }),
  ),
);

/** What was in a red packet. */
export class BriberyOpenPanel extends skinned(BaseEuiView, briberyOpenSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly resumes = true;
  override readonly showsGains = true;

  override OnOpen(): void {
    this.AddClick(this.okBtn, this.CloseSelf);
    this.closeOnTap();
  }

  /** The next packet may be opened while this window is still open. */
  override OnResume({ ret, bybNum = 0 }: Sproto['cs_welfare_bonus_open_response'] = {}): void {
    super.OnResume();
    this.priceIcon.visible = ret === 1;
    this.priceIcon.type = MoneyConst.yuanbao;
    this.priceIcon.price = bybNum;
    this.priceIcon.setColor(0xffd83a);
  }
}
