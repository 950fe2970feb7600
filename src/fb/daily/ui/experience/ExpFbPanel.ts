import { askToPay } from '../../../../core/checks/askToPay';
import { Checker } from '../../../../core/checks/Checker';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { group, row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { isFighting } from '../../../../shared/dungeons/dungeonFights';
import { HelpType } from '../../../../ui/framework/HelpType';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { offerOf, offerText } from '../../expTries';

const line = { look: 'heading', verticalCenter: 0, wordWrap: false } as const;

const ExpFBSkin = popupSkin(
  'ExpFBSkin',
  { title: '经验副本', gap: 20 },
  image({ source: 'ui_fuben_exp_banner', width: 556, height: 200 }),
  label('lbText', { width: 540, textAlign: 'center', lineSpacing: 8 }),
  panel(
    { width: 556, height: 124 },
    itemBaseNotName('ticket', { x: 18, verticalCenter: 0 }),
    label('lbTickets', { ...line, x: 124 }),
    dottedButton('Buy', { label: '使用', right: 20, verticalCenter: 0 }),
  ),
  row(
    { gap: 10, align: 'center' },
    group({ height: 56 }, label('lbTries', line)),
    image('addBtn', { source: 'ui_tyzy_jiahao', width: 48, height: 48, touchEnabled: true }),
  ),
  dottedButton('Tz', { label: '挑战', minWidth: 240 }),
);

/** The way into the dungeon for experience, and to more tries. */
export class ExpFbPanel extends skinned(PopupView, ExpFBSkin) {
  static override NAME = '经验副本';
  static override TITLE = '经验副本';
  static override ICON = 'ui_fuben_jyfb';
  static override TAG = TagType.Exp;
  static override HELP = HelpType.ExpFb;
  static override OPENID = DeblockingType.TYPE_1087;

  /** Tells the frame to call the window when it is shown. */
  readonly ICommonWindowTitle = true;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.Tz, this._challenge);
    this.AddClick(this.Buy, this._useTicket);
    this.AddClick(this.addBtn, offerTries);
    this.lbText.text = GG.Config.ExpCopyBaseConfig.txt;
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const tickets = GG.UserBag.GetCount(ticketId());
    const tries = GG.ExpFbModel.getExpCount();
    this.ticket.data = { type: 1, id: ticketId(), count: 1 };
    this.lbTickets.text = `拥有：${tickets}`;
    this.lbTries.text = `剩余次数：${tries}`;
    this.Tz.redPoint.visible = tries > 0;
    this.Buy.redPoint.visible = tickets > 0;
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.Tz };
  }

  /** In his first battle a new player is shown how to gain more. */
  private _challenge(): void {
    if (isFighting()) return;
    if (GG.ExpFbModel.getExpCount() > 0) {
      GG.ExpFbModel.SendExpJoin();
      GG.GuideUtil.isOnlyOneTime = false;
      return;
    }
    GG.UserTips.ErrorTip('挑战次数不足');
    offerTries();
  }

  /** Without a ticket the player is shown where to get one. */
  private _useTicket(): void {
    if (GG.UserBag.GetCount(ticketId()) > 0) GG.ExpFbModel.SendExpBuyC();
    else GG.ViewManager.open('ItemDetailedWin', 0, ticketId());
  }
}

const ticketId = (): number => GG.Config.ExpCopyBaseConfig.itemid[0]?.id ?? 0;

function offerTries(): void {
  askToPay({
    text: offerText(),
    canRefuse: true,
    onConfirm: () => {
      const { cost, left } = offerOf();
      if (left < 1) GG.UserTips.InfoTip('购买次数已达上限');
      else if (Checker.Data(cost)) GG.ExpFbModel.SendExpBuy();
    },
  });
}
