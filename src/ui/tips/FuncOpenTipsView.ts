import { Deblocking } from '../../core/deblocking/Deblocking';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseEuiView } from '../framework/BaseEuiView';
import { LayerManager } from '../framework/LayerManager';
import { whole } from '../framework/skinParts';

const FuncOpenTipsSkin = skin(
  'FuncOpenTipsSkin',
  {},
  group(
    { horizontalCenter: 0, verticalCenter: 130, minWidth: 460 },
    image({ source: 'ui_zd_bm_tishibg', ...whole, slice: [60, 8, 60, 8] }),
    image({ source: 'ui_tyzy_suo', horizontalCenter: 0, top: 12 }),
    label('lab', {
      look: 'outlined',
      textColor: 0xffd84a,
      maxWidth: 520,
      textAlign: 'center',
      left: 60,
      right: 60,
      top: 62,
      bottom: 18,
    }),
  ),
);

/** How long the notice stays. */
const shownFor = 2000;

/** Tells when a function will open, to whoever tapped its locked tab. */
export class FuncOpenTipsView extends skinned(BaseEuiView, FuncOpenTipsSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Tips;
  /** The function that is told of now; 0 for none. */
  static FuncOpenId = 0;

  get openId(): number {
    return FuncOpenTipsView.FuncOpenId;
  }

  override OnOpen(functionId = 0): void {
    this.touchEnabled = this.touchChildren = false;
    FuncOpenTipsView.FuncOpenId = functionId;
    this.lab.text = Deblocking.getItemData(functionId)?.desc;
    this.AddTimer(shownFor, 1, this.CloseSelf);
  }

  override OnClose(): void {
    FuncOpenTipsView.FuncOpenId = 0;
  }
}
