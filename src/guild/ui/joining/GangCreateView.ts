/*
 * Founds a guild: the player picks one of two kinds, types a name and confirms. The chosen kind
 * lives in _level, and the cards, the recharge link and the checks before sending all go by it.
 * _create sends the request only after _canFound has passed, and the window closes when GANG_INIT
 * arrives. OnClose then compares the model's guild name with the one asked for to decide whether
 * to announce success.
 */
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { gangCreateItem } from './GangCreateItemView';

/** Of a guild's name; Chinese characters count twice. */
const longestName = 12;
/**
 * The literal types give _itemOf its parameter type, so a third level added here would need a
 * third card there.
 */
const levels = [1, 2] as const;

const GangCreateSkin = popupSkin(
  'GangCreateSkin',
  { title: '创建联盟', width: 660, gap: 18 },
  row({ gap: 12 }, gangCreateItem('item1', { touchEnabled: true }), gangCreateItem('item2', { touchEnabled: true })),
  label('lbTip', { size: 20, width: 580, textAlign: 'center', lineSpacing: 6 }),
  rowList('rewardList', { itemRenderer: ItemBaseNotName, gap: 12 }),
  textInput('input', { width: 380, prompt: '输入联盟名字', textAlign: 'center' }),
  button('btnCreate', { label: '创建', minWidth: 200 }),
  label('lkPay', { touchEnabled: true, wordWrap: false, height: 44, verticalAlign: 'middle' }),
);

/** Founds a guild. */
export class GangCreateView extends skinned(PopupView, GangCreateSkin) {
  private _level = 1;
  /** The name that the player has asked for last. */
  private _name = '';

  override initData(): void {
    // The limit is set here and not as maxChars in the skin, because it goes by the width of the
    // characters.
    UIHelper.SetInputMaxChar(this.input, longestName);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.rewardList.dataProvider = GG.Config.GuildConfig.creatreward ?? [];
    this.input.text = '';
    for (const level of levels) this.AddClick(this._itemOf(level), () => this._choose(level));
    // Reset before the followers below are registered, since _showKinds ends by choosing
    // this._level. Otherwise the choice from an earlier opening could come back.
    this._level = 1;
    for (const show of [this._showKinds, this._showCount]) this.follow(show);
    this.observe(MessageDef.GANG_INIT, this.CloseSelf);
    this.AddClick(this.btnCreate, this._create);
    this.AddClick(this.lkPay, this._recharge);
    GG.GangModel.reqGuildCount();
  }

  /**
   * Opening the window of the new guild may close this one before the message reaches it. Another guild may also have
   * accepted the player.
   */
  override OnClose(): void {
    // If the player asked for one name but was accepted by a guild with another, the names differ
    // and nothing is shown. The name is empty as long as no request was sent, which also keeps the
    // tip away.
    if (this._name && GG.GangModel.mGangName === this._name) GG.UserTips.showTips('创建联盟成功');
  }

  private _itemOf(level: (typeof levels)[number]) {
    return level === 1 ? this.item1 : this.item2;
  }

  /** Also what the player has still to do for each. */
  private _showKinds(): void {
    // The cards must know their levels before _choose runs, because SetChooseInfo compares against
    // the level that SetItemInfo stored.
    for (const level of levels) this._itemOf(level).SetItemInfo(level);
    this._choose(this._level);
  }

  private _choose(level: number): void {
    // Set first because _unpaid, called at the end of this method, judges by this._level and not
    // by a parameter.
    this._level = level;
    for (const each of levels) this._itemOf(each).SetChooseInfo(level);
    const { shouchong = 0 } = GG.Config.GuildCreateConfig[level]!;
    const condition = level === 1 ? '任意首充' : `${shouchong}元累充`;
    UIHelper.SetLinkStyleLabel(this.lkPay, `需先完成${condition}，前往充值`);
    // The link appears only where recharging is offered and the chosen kind's demand is still
    // open. For _unpaid, undefined means nothing is missing.
    UIHelper.SetVisible(this.lkPay, !LocationProperty.UnRecharge() && this._unpaid(shouchong) !== undefined);
  }

  private _recharge(): void {
    this.CloseSelf();
    openRecharge();
  }

  private _showCount(): void {
    const { creatrewardcount: most = 0 } = GG.Config.GuildConfig;
    const { hasCreateNum: count } = GG.GangModel;
    // With 10 rewarded places, 9 guilds founded still gives green; at 10 the places are gone and
    // the count turns red.
    const color = Color.GetStr(count < most ? Color.l_green_2 : Color.RedColor);
    this.lbTip.textFlow = TextFlowMaker.generateTextFlow(
      `|C:0xe5ab47&T:前${most}名|创建联盟玩家可额外获得以下奖励（|C:${color}&T:联盟数量：${count}/${most}|）`,
    );
  }

  private _create(): void {
    const name = this.input.text;
    if (!name) GG.UserTips.showTips('联盟名字不可为空');
    else if (this._canFound()) {
      // Remembered before sending, so that the name is in place whenever the reply closes the
      // window and OnClose looks at it.
      this._name = name;
      GG.GangModel.SendCreateGang(this._level, name);
    }
  }

  /**
   * Checks level, money and recharge in that order and stops at the first that fails. Nothing is
   * spent here; the method only decides whether _create may send.
   */
  private _canFound(): boolean {
    const { level, cost, shouchong = 0 } = GG.Config.GuildCreateConfig[this._level]!;
    if (!Checker.Level(level)) return false;
    if (!Checker.Money(cost.id, cost.count, false)) {
      // For yuanbao the player also gets YunbaoTip, which receives CloseSelf as its callback. For
      // other kinds of money this method merely returns false.
      if (cost.id === MoneyConst.yuanbao) Checker.YunbaoTip(undefined, this.CloseSelf, this);
      return false;
    }
    // The same text that is shown here as a tip decides in _choose whether the recharge link is
    // visible, so link and refusal cannot disagree.
    const refusal = this._unpaid(shouchong);
    if (refusal) GG.UserTips.showTips(refusal);
    return !refusal;
  }

  /**
   * Returns the reason for a refusal, or undefined when the demand is met. Level 1 ignores the
   * total and asks only for a first recharge. For level 2 and a total of 100, having paid 99 gives
   * the text and 100 gives undefined.
   */
  private _unpaid(total: number): string | undefined {
    const paid = GG.RechargeModel;
    if (this._level === 1) return paid.IsFirstRecharged() ? undefined : '未完成首充';
    return paid.getTotalMoney() < total ? `首充${total}元才可创建2级联盟` : undefined;
  }
}
