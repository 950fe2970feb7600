/*
 * Describes the weekly card in a popup and shows either the days it still runs or a button to buy
 * it. The four descriptive lines come from the config and are set on opening, while _refresh
 * follows the player's data. The button only leads to the recharge page; no purchase is sent from
 * here.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GameRechargeUtil } from '../../GameRechargeUtil';

const line = { look: 'body', width: 480 } as const;

const FuliWeeklyCardSkin = popupSkin(
  'FuliWeeklyCardSkin',
  { title: '周卡', width: 560 },
  column({ gap: 18 }, label('lab0', line), label('lab1', line), label('lab2', line), label('lab3', line)),
  label('dayLabel', { look: 'heading', wordWrap: false }),
  button('buyBtn', { label: '购买', width: 200, height: 72 }),
);

/** The weekly card: what it brings, and how long it still runs. */
export class FuliWeeklyCardPanel extends skinned(PopupView, FuliWeeklyCardSkin) {
  /**
   * This holds the function itself and not its result, so the answer is worked out when it is
   * called, not when the class is loaded.
   */
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;
  static override TITLE = '周卡';

  override OnOpen(): void {
    super.OnOpen();
    const { tips08, tips09, tips10, tips11 } = GG.Config.WelfareBaseConfig ?? {};
    // The order of the tips decides the label: tips08 goes to lab0 and tips11 to lab3. An
    // undefined tip becomes an empty string.
    for (const [at, text = ''] of [tips08, tips09, tips10, tips11].entries()) {
      [this.lab0, this.lab1, this.lab2, this.lab3][at]!.textFlow = TextFlowMaker.generateTextFlow(text);
    }
    this.AddClick(this.buyBtn, GameRechargeUtil.GotoMain);
    this.follow(this._refresh);
  }

  private _refresh(): void {
    // An absent week counts as 0, which means that no card is running.
    const { week = 0 } = GG.FuliModel.FuliData;
    const days = StringUtils.addColor(week, 0x019704);
    this.dayLabel.textFlow = TextFlowMaker.generateTextFlow(`剩余有效期${days}天`);
    // The two conditions are opposites, so exactly one of them holds: 3 days left show the label,
    // 0 days show the button.
    UIHelper.SetVisible(this.dayLabel, week > 0);
    UIHelper.SetVisible(this.buyBtn, week <= 0);
  }
}
