/*
 * Shows fixed advice against fraud with a reward below it. `PlatformAwardModel` itself asks the
 * server to grant this reward when it finds the state `None`, so the panel only has to take it. A
 * tap sends the request, and the server's reply moves the state to `Gained`, which the button then
 * shows.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../ui/widgets/small/panel';
import { PlatformAwardConst } from '../PlatformAwardConst';
import { PlatAwardState, PlatformAwardType } from '../PlatformAwardModel';

const advice = [
  ['谨防虚假充值', '请通过游戏内的官方入口充值。以低价代充、充值返利为名的交易均可能为诈骗，并会导致账号被封停。'],
  ['保护账号安全', '官方人员不会向您索要密码、验证码或银行卡信息。请勿向任何人透露，也不要在陌生网页中登录账号。'],
  ['拒绝私下交易', '账号与道具的私下买卖不受保护。请勿向陌生人转账，也不要加入以赠送元宝为名的群组。'],
  ['警惕陌生链接', '不要点击聊天中来历不明的链接或二维码。遇到可疑信息，请联系官方客服核实。'],
  ['及时止损', '如已受骗，请保留聊天与转账记录，尽快拨打110报警，或致电反诈专线96110咨询。'],
] as const;

/**
 * The room inside the scroller: the panel's 680 less 40 on each side. Change these numbers
 * together, or the text no longer fits its frame.
 */
const width = 600;

const AntiFraudSkin = pageSkin(
  'AntiFraudSkin',
  ...inMiddle(
    250,
    920,
    image({ source: 'ui_fzp_banner', x: 20, y: 20, width: 680, height: 220 }),
    panel(
      { x: 20, y: 256, width: 680, height: 660 },
      scroller(
        { left: 40, right: 40, top: 28, bottom: 28 },
        column(
          { gap: 16, width },
          ...advice.map(([head, text]) =>
            column(
              { gap: 8 },
              label({ text: head, look: 'heading' }),
              label({ text, look: 'body', width, lineSpacing: 6 }),
            ),
          ),
        ),
      ),
    ),
    priceIcon('price', { horizontalCenter: 0, y: 926 }),
    button('btnGet', { horizontalCenter: 0, y: 980, width: 220, height: 66 }),
  ),
);

/** Warns of fraud, and rewards whoever has come here. */
export class AntiFraudPanel extends skinned(BaseView, AntiFraudSkin) {
  static override NAME = '防诈骗';
  static override TITLE = '防诈骗';
  static override ICON = 'ui_tyzy_bt_fzp';
  static override TAG = TagType.AntiFraud;

  override OnOpen(): void {
    const [reward] = PlatformAwardConst.GetRewards(PlatformAwardType.AntiFraud);
    // Without a configured reward the price is hidden and its type and count are left alone. Of
    // several rewards just the first is shown.
    this.price.visible = reward !== undefined;
    if (reward) {
      this.price.type = reward.id;
      this.price.price = reward.count;
    }
    this.AddClick(this.btnGet, this._take);
    this.follow(this._show);
  }

  private get _state(): PlatAwardState {
    return GG.PlatformAwardModel.GetState(PlatformAwardType.AntiFraud);
  }

  /**
   * `None` and `Award` look alike: the button stays enabled and offers the reward until it is
   * gained.
   */
  private _show(): void {
    const isTaken = this._state === PlatAwardState.Gained;
    this.btnGet.label = isTaken ? '已领取' : '领取奖励';
    this.btnGet.enabled = !isTaken;
  }

  private _take(): void {
    // Until the server has granted the reward the state is `None` and a tap does nothing. Once it
    // is `Gained`, no further request is sent either.
    if (this._state === PlatAwardState.Award) GG.PlatformAwardModel.SendAwardGain(PlatformAwardType.AntiFraud);
  }
}
