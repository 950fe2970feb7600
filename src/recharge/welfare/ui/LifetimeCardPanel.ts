/*
 * Presents the highest card, with its outfit on a figure, the attributes of that outfit, and the
 * rewards given at once and daily, and lets the player buy it. _showCard fills in what comes from
 * the config when the page opens; _refresh follows ownership and the count of reward days. A
 * purchase starts in _buy as a recharge request, and its success is noticed later, when the gift
 * event finds the card owned that was not owned before.
 */
import { AttributeData } from '../../../core/attr/AttributeData';
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../../shared/player/showPlayer';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { HelpType } from '../../../ui/framework/HelpType';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { askForSupremeCard, hasSupremeCard } from '../supremeCard';
import { cardRewards } from './CardRewards';

const attribute = { look: 'body', wordWrap: false } as const;

const LifetimeCardSkin = pageSkin(
  'LifetimeCardSkin',
  ...inMiddle(
    495,
    860,
    image({ source: 'ui_zsk_ground', x: 0, y: 0, width: 720, height: 490 }),
    generalShowPanel('generalShow', { x: 210, y: 440 }),
    label({ text: '至尊终身卡', look: 'title', x: 440, y: 50 }),
    panel(
      { x: 408, y: 110, width: 290, height: 264 },
      label({ text: '专属时装属性', look: 'heading', x: 32, y: 20 }),
      column('groupAttr', { x: 32, y: 68, gap: 12 }, label(attribute), label(attribute), label(attribute)),
      label('getWay', {
        look: 'body',
        x: 32,
        y: 200,
        height: 44,
        verticalAlign: 'middle',
        touchEnabled: true,
        wordWrap: false,
      }),
    ),
    cardRewards('rewardsNow', { x: 12, y: 500 }),
    cardRewards('rewardsDaily', { x: 366, y: 500 }),
    group('description', { horizontalCenter: 0, y: 872 }, label('descLabel', { look: 'body', wordWrap: false })),
    dottedButton('btnRecharge', { horizontalCenter: 0, y: 930, width: 240, height: 76 }),
    image('imgBuy', { source: 'ui_zsk_yigoumai', horizontalCenter: 0, y: 926, width: 150, height: 76 }),
  ),
);

/** The greatest card, for life. Only those whose greater monthly card runs can buy it. */
export class LifetimeCardPanel extends skinned(BaseView, LifetimeCardSkin) {
  static override TITLE = '福利';
  static override NAME = '终身卡';
  static override ICON = 'ui_tyzy_yj_zsl';

  /**
   * The card is row 3 of the table that also holds the monthly cards. It can be undefined, so its
   * readers bring their own defaults.
   */
  private get _card() {
    return GG.Config.NewMonthCardConfig?.[3];
  }

  override OnOpen(): void {
    UIHelper.SetLinkStyleLabel(this.getWay, '查看规则');
    this.AddClick(this.getWay, this._showRules);
    this.AddClick(this.btnRecharge, this._buy);
    // Remembering the state at opening keeps the thanks from appearing to someone who already owns
    // the card. It is updated after each event, so later gifts do not repeat the message.
    let wasOwned = this._isOwned;
    this.observe(MessageDef.FULI_GET_GIFT_SUCCEED, () => {
      if (this._isOwned && !wasOwned) GG.UserTips.InfoTip2('购买成功');
      wasOwned = this._isOwned;
    });
    this._showCard();
    this.follow(this._refresh);
  }

  /**
   * The figure that showPlayer put on the page is cleared when the page closes.
   */
  override OnClose(): void {
    this.generalShow.CleanAvatar();
  }

  private _showCard(): void {
    // Without the card's row both reward boxes are shown empty, no price is found and no figure is
    // drawn.
    const { reward, reward1, skin: fashion = 0, money = 0 } = this._card ?? {};
    // The money field is a key into PayItemsConfig and not an amount; the amount to display is the
    // cash of that entry. _buy sends the same key.
    const cash = GG.Config.PayItemsConfig?.[money]?.cash;
    this.rewardsNow.show('立即获得', reward);
    this.rewardsDaily.show('每日获得', reward1);
    // A missing price leaves the button without text, while a price of 0 would still be written
    // out.
    this.btnRecharge.label = cash === undefined ? '' : `${cash}元`;
    // The outfit has separate entries by sex, so the attributes are those for the player's own
    // character.
    const { attrpower = [] } = GG.Config.FashionSkinConfig[fashion]?.[GG.actorModel.sex] ?? {};
    // The labels already in the skin set the limit: with two attributes the first two are filled
    // and the third is hidden.
    for (const [at, line] of (this.groupAttr.children as Label[]).entries()) {
      const own = attrpower[at];
      line.visible = own !== undefined;
      if (!own) continue;
      const value = StringUtils.addColor(AttributeData.toAttValue(own.type, own.value), 0x57c068);
      line.textFlow = TextFlowMaker.generateTextFlow(`${AttributeData.getAttrStrByType(own.type)}：${value}`);
    }
    if (fashion) showPlayer(this.generalShow, { fashion });
  }

  /**
   * Only the value 1 counts as owned; an absent or different value leaves the buy button visible.
   */
  private get _isOwned(): boolean {
    return GG.FuliModel.FuliData.lifttimeFund === 1;
  }

  private _refresh(): void {
    this.btnRecharge.visible = !this._isOwned;
    this.imgBuy.visible = this._isOwned;
    const { permanentCardInfo: days } = GG.FuliModel;
    // The line about reward days is hidden for as long as that information is undefined.
    this.description.visible = days !== undefined;
    if (!days) return;
    const text = days.status === 1 ? '当前已领取奖励天数：' : '当前可领取奖励天数：';
    // With status 1 and a daycnt of 12 the line says that 12 days were taken; with another status
    // the same number stands for days that can be taken. A missing daycnt reads as 0.
    const count = StringUtils.addColor(`${days.daycnt ?? 0}天`, 0x54de6a);
    this.descLabel.textFlow = TextFlowMaker.generateTextFlow(StringUtils.addColor(text, 0xe8dfd5) + count);
  }

  private _buy(): void {
    // Where recharging is not allowed the tap ends here, before either a purchase or the hint
    // about the other card.
    if (LocationProperty.UnRecharge()) return;
    // The greater monthly card is a condition for buying. Without it the player is asked to
    // activate that one, and no recharge request is sent.
    if (hasSupremeCard()) GG.RechargeModel.sendRecharge(this._card?.money ?? 0);
    else askForSupremeCard('前往激活至尊月卡');
  }

  private _showRules(): void {
    const rules = GG.Config.HelpInfoConfig?.[HelpType.LIFETIMECARD]?.text;
    // With no rules text in the config the tap does nothing, so no empty window opens.
    if (rules) GG.ViewManager.open('TipView', rules, '规则');
  }
}
