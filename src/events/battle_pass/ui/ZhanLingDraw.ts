/*
 * Shows the prizes of the draw, the coins left and two buttons for one and ten draws. On opening,
 * each button gets a price from priceOf, and a tap either sends the draw or, if that price cannot
 * be paid, asks the player to gain levels. Results come back as a message with row ids, which are
 * turned into items for the reward notice. The coin label is refreshed on its own through follow.
 */
import { rowsOf } from '../../../config/tables';
import { Checker, type Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../../../core/money/MoneyConst';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { pageSize } from './RewardTrackPage';
import { ZLDrawItem } from './ZLDrawItem';

const itemWidth = 93;
const ten = 10;

const ZhanLingConverSkin = skin(
  'ZhanLingConverSkin',
  pageSize,
  image({ source: 'ui_zl_cj_bg', left: 0, right: 0, top: 8, height: 420 }),
  panel(
    { left: 0, right: 0, y: 444, height: 176 },
    scroller({ x: 58, y: 24, width: 480, height: 130 }, rowList('prizes', { itemRenderer: ZLDrawItem, gap: 4 })),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 4, y: 48 }),
    button('btnRight', { skinName: 'RightButtonSkin', right: 4, y: 48 }),
  ),
  label('lbCoins', { horizontalCenter: 0, y: 644, wordWrap: false }),
  column(
    { x: 50, y: 692, width: 220, gap: 6, align: 'center' },
    priceIcon('priceOne'),
    button('btnOne', { label: '抽1次', skinName: 'BlueButtonSkin', minWidth: 210 }),
  ),
  column(
    { x: 326, y: 692, width: 220, gap: 6, align: 'center' },
    priceIcon('priceTen'),
    button('btnTen', { label: '抽10次', minWidth: 210 }),
  ),
);

/**
 * A missing price counts as not owned, so a button without a price leads to the offer of levels
 * and never to a draw.
 */
const isOwned = (cost: Cost | undefined) => cost !== undefined && Checker.Data(cost, false);

/** The coins of the pass, or else the other price if the player has that. */
function priceOf(draws: number): Cost | undefined {
  const { drawCost, OrderBaseConfig } = GG.ZhanLingModel;
  // The cost is copied before it is multiplied, so the config keeps its price for one draw. A
  // count of 5 becomes 50 for ten draws.
  const times = (cost: Cost | undefined) => cost && { ...cost, count: cost.count * draws };
  const [coins, other] = [times(drawCost), times(OrderBaseConfig?.drawcost2)];
  // Coins come first whenever they suffice. The other price is taken only if it can be paid in
  // full; if neither can, the coins are shown, so the player sees what is missing.
  return coins && !isOwned(coins) && isOwned(other) ? other : coins;
}

/** Draws for the coins of the pass. */
export class ZhanLingDraw extends skinned(BaseView, ZhanLingConverSkin) {
  static override ICON = 'ui_zl_yqz_sjcj1';
  static override TAG = TagType.ZhanLingDraw;

  /**
   * This initializer reads parts of the skin, so they must exist by the time the base constructor
   * returns.
   */
  private readonly _pages = new ListLRBtnCtrl(this.prizes, this.btnLeft, this.btnRight, itemWidth);

  override OnOpen(): void {
    const shown = rowsOf(GG.ZhanLingModel.OrderExtractConfig).filter(({ show }) => show);
    this.prizes.dataProvider = shown;
    // Comes after the list has its rows, which the arrows page through.
    this._pages.OnRefresh();
    for (const [control, price, draws] of [
      [this.btnOne, this.priceOne, 1],
      [this.btnTen, this.priceTen, ten],
    ] as const) {
      const cost = priceOf(draws);
      price.visible = cost !== undefined;
      if (cost) price.setCost(cost);
      // Whether the price can be paid is asked at the tap, so coins spent or gained since opening
      // count.
      this.AddClick(control, () => (isOwned(cost) ? GG.ZhanLingModel.SendDraw(draws) : offerLevels()));
    }
    this.observe(MessageDef.ZHANLING_DRAW_UPDATE, showPrizes);
    this.follow(this._showCoins);
  }

  private _showCoins(): void {
    // Without an entry for the coin or its item the name is empty, and the amount is still shown.
    const { name = '' } = GG.GetItem(MONEYCONST_TO_ITEMCOFIG.get(MoneyConst.zlCoin) ?? 0) ?? {};
    UIHelper.SetLabelText(this.lbCoins, `剩余${name}：`, GG.ZhanLingModel.zlCoin);
  }
}

/** Offers levels of the pass, which bring the missing coins. */
function offerLevels(): void {
  const isBuyer = GG.ZhanLingModel.unlockType > 0;
  ask({
    text: '您的货币不足，是否继续提升等级获得？',
    style: 'normal',
    confirmLabel: isBuyer ? '购买等级' : '进阶解锁',
    // Levels are sold only to owners of the pass, so others are sent to unlock it first. An owner
    // at the top level gets a tip, as there is nothing left to buy.
    onConfirm: () => {
      if (!isBuyer) GG.ViewManager.open('ZhanLingUnlockMain');
      else if (GG.ZhanLingModel.CheckIsMaxLv()) GG.UserTips.InfoTip('战令等级已满');
      else GG.ViewManager.open('ZhanLingBuyLv');
    },
  });
}

function showPrizes(rows: readonly number[]): void {
  // Ids are looked up one by one, so a prize drawn twice is listed twice. An id without a row adds
  // nothing.
  GG.UserTips.showGetRewardTips(rows.flatMap((id) => GG.ZhanLingModel.OrderExtractConfig?.[id]?.item ?? []));
}
