/*
 * Puts two monthly cards on one page and shows the extra rewards that come with the first two
 * claims of the greater one. Each card is drawn by a MonthCardView, while this panel hands it the
 * player's data and wires its buttons. _refresh has to run before a buy button is useful, because
 * the view works out in show whether the card can be activated, and _buy asks it for that answer.
 */
import { GG } from '../../../core/registry/GG';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { type MonthCardView, monthCardView } from './MonthCardView';

/**
 * These numbers serve both as keys of NewMonthCardConfig and as the card type in the requests, so
 * they must agree with the config and the server.
 */
const [usual, supreme] = [1, 2];
/**
 * The marks lie over the reward icons and take no touches, so that a tap still reaches the icon
 * beneath.
 */
const mark = { source: 'ui_qd_yilingqu', y: 736, width: 92, height: 48, touchEnabled: false } as const;

const FuliNewMonthlyCardSkin = pageSkin(
  'FuliNewMonthlyCardSkin',
  ...inMiddle(
    170,
    1070,
    image({ source: 'ui_yk_banner', x: 0, y: 0, width: 720, height: 170 }),
    monthCardView('monthCard', { x: 12, y: 182 }),
    monthCardView('superCard', { x: 12, y: 598 }),
    label({ text: '前两次领取额外得', look: 'note', x: 512, y: 676, wordWrap: false }),
    rowList('itemList', { x: 492, y: 706, gap: 4, itemRenderer: ItemBaseNotName }),
    image('imgSgin0', { x: 496, ...mark }),
    image('imgSgin1', { x: 600, ...mark }),
  ),
);

/** The monthly card and the greater one. Both are free for whoever has recharged enough, and pay for 30 days. */
export class FuliNewMonthlyCardPanel extends skinned(BaseView, FuliNewMonthlyCardSkin) {
  static override TITLE = '福利';
  static override NAME = '月卡';
  static override ICON = 'tyzy_yk';
  static override TAG = TagType.Month;

  override OnOpen(): void {
    const { FuliModel } = GG;
    this.monthCard.lbName.text = '月卡';
    this.superCard.lbName.text = '至尊月卡';
    this.monthCard.imgCard.source = 'ui_yk_card1';
    this.superCard.imgCard.source = 'ui_yk_card2';
    const { reward2 = [], reward3 = [] } = GG.Config.NewMonthCardConfig?.[supreme] ?? {};
    // Taking a slice instead of an index adds nothing for an empty list, where an index would put
    // undefined among the icons.
    this.itemList.dataProvider = [...reward2.slice(0, 1), ...reward3.slice(0, 1)];
    this.AddClick(this.monthCard.buyBtn, () => this._buy(this.monthCard, usual));
    this.AddClick(this.superCard.buyBtn, () => this._buy(this.superCard, supreme));
    this.AddClick(this.monthCard.btnMonthGet, () => FuliModel.sendGetMon(usual, false, false));
    this.AddClick(this.superCard.btnMonthGet, this._takeSupreme);
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const { FuliData: data } = GG.FuliModel;
    const { month, cardrecharge, superMonth, superMonrecharge } = data;
    this.monthCard.show(usual, { recharged: cardrecharge, days: month, isTaken: Boolean(data.cardRecordFlag) });
    this.superCard.show(supreme, {
      recharged: superMonrecharge,
      days: superMonth,
      isTaken: Boolean(data.superMonFlag),
    });
    this.imgSgin0.visible = data.superFirst === 1;
    this.imgSgin1.visible = data.superSecond === 1;
  }

  /**
   * The answer comes from the last show of that very card, so each button has to pass its own view
   * along with its own type.
   */
  private _buy(card: MonthCardView, type: number): void {
    if (card.canActivate) GG.FuliModel.sendActiveMoonCard(type);
    else GG.ViewManager.openUI('ZhuzaiMainWin', 'RechargeWin');
  }

  /** The first two rewards come with something more. */
  private _takeSupreme(): void {
    const { superFirst, superSecond } = GG.FuliModel.FuliData;
    // At most one of the two flags is true. Nothing taken yet sends true and false, the first
    // taken sends false and true, and with both taken both are false.
    GG.FuliModel.sendGetMon(supreme, !superFirst, Boolean(superFirst) && !superSecond);
  }
}
