/*
 * Celebrates a new VIP level over a shaded screen and closes by itself. OnOpen starts the burst
 * and two timers: the first brings the text with a looping glow, the second closes the view. Both
 * clips live in effectGroup, which OnClose empties.
 */
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';
import { createClip, type UiClip } from '../../../ui/widgets/clips';

const AddAttrTipSkin = skin(
  'AddAttrTipSkin',
  {},
  shade(0.5),
  group(
    { width: 720, height: 300, horizontalCenter: 0, verticalCenter: -120 },
    image({ source: 'vip_band', left: 0, right: 0, y: 40, height: 220 }),
    group('effectGroup', { horizontalCenter: 0, verticalCenter: 0, width: 0, height: 0, scaleX: 2.4, scaleY: 2.4 }),
    group(
      'textGroup',
      whole,
      label('lbLevel', { look: 'title', size: 80, textColor: 0xffe27a, horizontalCenter: 0, y: 62, wordWrap: false }),
      image({ source: 'vip_activated', width: 240, height: 56, horizontalCenter: 0, y: 172 }),
    ),
  ),
);

/**
 * Both times count from the opening, so the text stays for 2300 - 300 = 2000 milliseconds.
 */
const [burst, glow] = ['eff_ui_vipjihuo1', 'eff_ui_vipjihuo2'];
/** Milliseconds until the level is to be seen, and until all is over. */
const [untilText, untilEnd] = [300, 2300];

/** A VIP level was reached. */
export class ActiveSuccessPanal extends skinned(BaseEuiView, AddAttrTipSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  private _glow: UiClip | undefined;

  override OnOpen(level: number): void {
    // Hidden again at each opening, because _showText leaves it visible.
    this.textGroup.visible = false;
    this.lbLevel.text = `VIP${level}`;
    this._play().loadUIEft(burst);
    this.AddTimer(untilText, 1, this._showText);
    this.AddTimer(untilEnd, 1, this.CloseSelf);
  }

  override OnClose(): void {
    // The glow is missing if the view closes within the first 300 milliseconds, before _showText
    // has run.
    this._glow?.destory();
    this._glow = undefined;
    // This also takes away the burst, to which no field refers.
    this.effectGroup.removeChildren();
  }

  private _showText(): void {
    this.textGroup.visible = true;
    this._glow = this._play();
    this._glow.loadUIEftLoop(glow);
  }

  private _play(): UiClip {
    // The clip is on the stage before the caller loads an effect into it.
    return this.effectGroup.addChild(createClip());
  }
}
