/*
 * Sells a damage bonus for the present battle at two kinds of price, bound ingots on the left and
 * ingots on the right. The fight model holds the levels, costs and gains; `_show` only displays
 * them. A button compares the next price with the player's balance and then asks the model to
 * `inspire`. The tip about the new bonus comes from `FIGHT_INSPIRE_CHANGE`, not from the button.
 */
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { type PriceIcon, PriceMode, priceIcon } from '../../../ui/widgets/price/PriceIcon';

/** What is paid with: the first list of levels costs bound ingots, the second ingots. */
const [BOUND, INGOTS] = [1, 2];

const FightInspireSkin = popupSkin(
  'FightInspireSkin',
  { title: '鼓舞', gap: 28 },
  label('troText', { look: 'body', text: '每次成功鼓舞可增加所有上阵武将的伤害' }),
  label('nowInspireCost', { look: 'title', textColor: 0xf5d061 }),
  row(
    { gap: 48 },
    column(
      { gap: 10, align: 'center', width: 230 },
      label('leftAdd', { look: 'body' }),
      priceIcon('reward0'),
      button('btnTQ', { label: '绑元鼓舞', skinName: 'BlueButtonSkin', minWidth: 190 }),
    ),
    column(
      { gap: 10, align: 'center', width: 230 },
      label('rightAdd', { look: 'body' }),
      priceIcon('reward1'),
      button('btnYB', { label: '元宝鼓舞', minWidth: 190 }),
    ),
  ),
);

/** Buys damage for the player's side in the present battle. */
export class FightInspirePanle extends skinned(PopupView, FightInspireSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnTQ, this._payBound);
    this.AddClick(this.btnYB, this._payIngots);
    this.observe(MessageDef.FIGHT_INSPIRE_CHANGE, this._announce);
    this.follow(this._show);
  }

  /**
   * Without a battle this is '0%', the very text by which `_announce` recognises that there is
   * nothing to report.
   */
  private get _bonus(): string {
    return GG.getFightModel()?.getInspireHurt() ?? '0%';
  }

  private _announce(): void {
    if (this._bonus !== '0%') GG.UserTips.InfoTip(`伤害+${this._bonus}`);
  }

  private _show(): void {
    this.nowInspireCost.text = `+${this._bonus}`;
    showNext(BOUND, this.reward0, this.leftAdd);
    showNext(INGOTS, this.reward1, this.rightAdd);
  }

  private _payBound(): void {
    const price = priceOf(BOUND);
    // The missing price is tested first, as there would be nothing to compare. A balance equal to
    // the price is enough: 20 pays for 20.
    if (price === undefined) GG.UserTips.InfoTip('当前绑元鼓舞已达最大值');
    else if (price > GG.actorModel.byb) GG.UserTips.InfoTip('绑元不足，无法进行绑元鼓舞');
    else GG.getFightModel()?.inspire(BOUND);
  }

  private _payIngots(): void {
    const price = priceOf(INGOTS);
    // Same order as for bound ingots, but too small a balance goes to `Checker.YunbaoTip`, which
    // receives `CloseSelf` as its callback.
    if (price === undefined) GG.UserTips.InfoTip('当前元宝鼓舞已达最大值');
    else if (price > GG.actorModel.yb) Checker.YunbaoTip('', this.CloseSelf, this);
    else GG.getFightModel()?.inspire(INGOTS);
  }
}

/**
 * Only the first cost in the list counts. No battle, no list and an empty list all give undefined.
 */
const nextCost = (kind: number) => GG.getFightModel()?.getNextInspireMoney(kind)?.[0];
/** Nothing once the last level is reached. */
const priceOf = (kind: number): number | undefined => nextCost(kind)?.count;

function showNext(kind: number, price: PriceIcon, gain: Label): void {
  const cost = nextCost(kind);
  // Set before the return, so that a column without a further level loses its old price and gain.
  price.visible = gain.visible = cost !== undefined;
  if (!cost) return;
  price.setCost(cost, PriceMode.Short);
  gain.text = `伤害+${GG.getFightModel()?.getNextInspireHurt(kind)}`;
}
