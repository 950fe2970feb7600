/*
 * Shows how much is still to be recharged today and offers one button for both paying and
 * claiming. The rewards are filled in once on opening, while the amount, the button and the taken
 * mark are set in `UpdateContent`. Both drawing and tapping rely on the same two getters, so they
 * follow the same rule.
 */
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PosterPopup, posterSkin } from '../../../../ui/framework/PosterPopup';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

const text = { look: 'outlined', size: 24, wordWrap: false } as const;

const DailyFirstChargeSkin = posterSkin(
  'DailyFirstChargeSkin',
  { width: 640, height: 640, source: 'ui_mrsc_ditu' },
  row(
    { gap: 8, horizontalCenter: 0, y: 350, align: 'center' },
    label({ text: '今日再充值', ...text }),
    label('lbMissing', { look: 'number', size: 30, wordWrap: false }),
    label({ text: '元宝即可领取', ...text }),
  ),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 16, horizontalCenter: 0, y: 400 }),
  dottedButton('btnAct', { width: 230, height: 72, horizontalCenter: 0, y: 528 }),
  image('imgTaken', { source: 'tyzy_syicon_ylq', width: 116, height: 60, horizontalCenter: 0, y: 534 }),
);

/** The reward for the first recharge of the day. */
export class DailyFirstChargeWin extends skinned(PosterPopup, DailyFirstChargeSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnAct, this._act);
    this.rewards.dataProvider = GG.Config.WelfareBaseConfig?.dailychargereward ?? [];
    this.follow(this.UpdateContent);
  }

  /**
   * Never below 0, so it also serves as a flag: with 60 needed, 45 recharged leaves 15, while 60
   * or 80 leaves 0, which means that the sum is reached.
   */
  private get _missing(): number {
    const needed = GG.Config.WelfareBaseConfig?.dailychargeval ?? 0;
    return Math.max(0, needed - GG.RechargeModel.mDailyrechareyb);
  }

  private get _isTaken(): boolean {
    return GG.RechargeModel.mDailyrecharerec === 1;
  }

  /**
   * The button and the mark share one place, so exactly one of them is visible. The dot needs a
   * reached sum that was not taken yet.
   */
  UpdateContent(): void {
    const { _missing: missing, _isTaken: isTaken } = this;
    this.lbMissing.text = String(missing);
    this.imgTaken.visible = isTaken;
    this.btnAct.visible = !isTaken;
    this.btnAct.background.source = missing ? 'ui_mrsc_bzdd' : 'ui_mrsc_lq';
    UIHelper.ShowRedPoint(this.btnAct, !missing && !isTaken);
  }

  /**
   * Computes the missing amount anew at the tap, so a payment that arrived since the last drawing
   * counts. A taken reward needs no check here, as its button is hidden.
   */
  private _act(): void {
    if (this._missing) openRecharge();
    else GG.RechargeModel.SendDailyRecharge();
  }
}
