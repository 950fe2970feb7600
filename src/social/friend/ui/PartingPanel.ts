/*
 * Shows a player's head, name, level and power under a question, with a no and a yes button.
 * Subclasses supply the two varying pieces: the wording, and the request that ends the tie. OnOpen
 * takes the player from whoever opens the window, fills the parts and binds both buttons; either
 * one closes the window, but only yes calls part.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import type { TextRun } from '../../../engine/text/run';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import type { Person } from '../FriendData';

const FriendTipsSkin = popupSkin(
  'FriendTipsSkin',
  { title: '提示', width: 560 },
  label('lbTip', { width: 480, textAlign: 'center' }),
  row(
    { gap: 20, align: 'center' },
    image('imgHead', { width: 84, height: 84 }),
    column(
      { gap: 10 },
      label('lbName', { look: 'heading', maxWidth: 390, wordWrap: false }),
      label('lbLevel', { wordWrap: false }),
      label('lbPower', { wordWrap: false }),
    ),
  ),
  yesNoButtons,
);

/** Asks whether the player wants to part with somebody. */
export abstract class PartingPanel extends skinned(PopupView, FriendTipsSkin) {
  /**
   * Returned as runs, not as one string, so that a subclass can colour the name alone.
   */
  protected abstract question(name: string): TextRun[];
  protected abstract part(id: number): void;

  /**
   * Missing fields fall back to 0 or an empty text, so the parts can be filled even when no player
   * is passed.
   */
  override OnOpen({ dbid = 0, name = '', job = 0, sex = 0, level = 0, power = 0 }: Person = {}): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.lbTip.textFlow = this.question(name);
    this.imgHead.source = ResDataPath.GetHeadImgName(job, sex);
    this.lbName.text = name;
    this.lbLevel.text = `等级：${level}`;
    this.lbPower.text = `战力：${CommonUtils.overLength(power) || 0}`;
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => {
      this.part(dbid);
      this.CloseSelf();
    });
  }
}
