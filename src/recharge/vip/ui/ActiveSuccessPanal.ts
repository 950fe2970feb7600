import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade } from '../../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../../ui/widgets/clips';

const AddAttrTipSkin = skin(
  'AddAttrTipSkin',
  {},
  shade(0.5),
  group(
    { width: 520, height: 420, horizontalCenter: 0, verticalCenter: -120 },
    group('effectGroup', { horizontalCenter: 0, verticalCenter: -40, width: 0, height: 0 }),
    group(
      'textGroup',
      { horizontalCenter: 0, y: 130, width: 520, height: 220 },
      label('lbLevel', { look: 'title', size: 76, textColor: 0xffe27a, horizontalCenter: 0, y: 0, wordWrap: false }),
      image({ source: 'vip_activated', width: 300, height: 60, horizontalCenter: 0, y: 130 }),
    ),
  ),
);

const [burst, glow] = ['eff_ui_vipjihuo1', 'eff_ui_vipjihuo2'];
/** Milliseconds until the level is to be seen, and until all is over. */
const [untilText, untilEnd] = [300, 2300];

/** A VIP level was reached. */
export class ActiveSuccessPanal extends skinned(BaseEuiView, AddAttrTipSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  private _glow: UiClip | undefined;

  override OnOpen(level: number): void {
    this.textGroup.visible = false;
    this.lbLevel.text = `VIP${level}`;
    this._play().loadUIEft(burst);
    this.AddTimer(untilText, 1, this._showText);
    this.AddTimer(untilEnd, 1, this.CloseSelf);
  }

  override OnClose(): void {
    this._glow?.destory();
    this._glow = undefined;
    this.effectGroup.removeChildren();
  }

  private _showText(): void {
    this.textGroup.visible = true;
    this._glow = this._play();
    this._glow.loadUIEftLoop(glow);
  }

  private _play(): UiClip {
    return this.effectGroup.addChild(createClip());
  }
}
