/*
 * Congratulates the player on a new ladder stage, with its icon and name over a dark backdrop and
 * slowly turning rays. Opening takes no arguments: the stage is read from the ladder state in
 * GG.Arena, so that state must already hold the new stage.
 */
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { column, group } from '../../../../engine/ui/Group';
import { motion } from '../../../../engine/ui/Motion';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { UnparallelUiutl } from '../../../../shared/ranks/UnparallelUiutl';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { Color } from '../../../../ui/widgets/Color';
import { tierIcon } from './tierIcon';

/**
 * Milliseconds for one full turn of the rays.
 */
const turn = 12_000;
/**
 * Reaches 1000 beyond each edge, so the backdrop still covers the screen when the view is smaller
 * than it.
 */
const far = { left: -1000, right: -1000, top: -1000, bottom: -1000 } as const;
const centred = { horizontalCenter: 0, verticalCenter: 0 } as const;

/**
 * The rays turn about their anchor, which at 280 is the middle of their 560. The group around them
 * has no size and is centred, so that point falls on the centre of the icon.
 */
const UnparalleledPromotSkin = skin(
  'UnparalleledPromotSkin',
  {},
  image('imgMask', { source: 'ui_tyzy_hd', alpha: 0.78, touchEnabled: true, ...far }),
  column(
    { horizontalCenter: 0, verticalCenter: -40, gap: 30, align: 'center' },
    group(
      { width: 560, height: 460 },
      group(
        { width: 0, height: 0, ...centred },
        image('imgRays', { source: 'ui_wszb_guang', width: 560, height: 560, anchorOffsetX: 280, anchorOffsetY: 280 }),
      ),
      image('imgIcon', { width: 340, height: 340, ...centred }),
    ),
    label('lbText', { look: 'title', wordWrap: false }),
    button('sureBtn', { label: '确定', minWidth: 220 }),
  ),
  motion('shine', { tracks: { imgRays: (tween) => tween.to({ rotation: 360 }, turn) } }),
);

/** The player has risen to another stage of the ladder. */
export class UnparalledPromotPanle extends skinned(BaseEuiView, UnparalleledPromotSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(): void {
    // Read once; later news doesn't change an open view. Without ladder state it shows stage 0.
    const { stage = 0 } = GG.Arena.zhanBaBaseInfo ?? {};
    this.imgIcon.source = tierIcon(stage);
    const style = { color: Color.OrangeColor };
    this.lbText.textFlow = [
      { text: '恭喜您，成功晋升为' },
      { text: `【${UnparallelUiutl.GetRankIconTwo(stage)}】`, style },
    ];
    this.AddClick(this.sureBtn, this.CloseSelf);
    this.AddClick(this.imgMask, this.CloseSelf);
    UnparallelUiutl.playAnimation(this.shine, true);
  }
}
