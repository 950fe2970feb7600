/*
 * Describes an item and, when opened from the bag, offers to compose it or to go to the window
 * where it is used. OnOpen wires the buttons, and OnResume takes the TipArgs and fills the view,
 * keeping item, count and recipe in fields that the button handlers read later. Money is treated
 * apart: it gets no level, sources, end time or buttons. The visibility of a button is also its
 * precondition, as _compose and _use rely on the recipe and item being there.
 */
import type { ItemConfig } from '../../../config/records';
import { rowsOf } from '../../../config/tables';
import { IN_MONEY_KEY } from '../../../core/money/MoneyConst';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { DateFormats } from '../../../core/time/DateFormats';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import {
  descriptionOf,
  getWays,
  itemDescription,
  itemHead,
  showLevel,
  showQuality,
  tipWidth,
} from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { setGetWay } from '../../../ui/tips/getWays';
import { Color } from '../../../ui/widgets/Color';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { RecipeRow } from '../../forge/tables';
import { packContents } from '../PackContents';
import type { TipArgs } from './ItemDetailedWin';

const ItemTipsSkin = popupSkin(
  'ItemTipsSkin',
  { width: tipWidth + 64, gap: 20 },
  itemHead,
  itemDescription,
  packContents('contents'),
  row(
    'compose',
    { gap: 20, width: tipWidth, align: 'center' },
    itemBaseNotName('made'),
    column({ gap: 8, width: 210 }, label('lbMade', { look: 'note', width: 210 }), label('lbNeed')),
    button('btnCompose', { label: '合成', minWidth: 160 }),
  ),
  button('btnUse', { label: '使用', minWidth: 200 }),
  getWays,
);

/** Describes an item, tells where it can be had, and offers what can be done with it in the bag. */
export class ItemDetailedPanel extends skinned(PopupView, ItemTipsSkin) {
  override readonly resumes = true;
  private _args: TipArgs = [0, 0];
  private _item: ItemConfig | undefined;
  private _count = 0;
  private _recipe: RecipeRow | undefined;
  private _end = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnCompose, this._compose);
    this.AddClick(this.btnUse, this._use);
  }

  /**
   * Sets _args and _item before anything else, because _isMoney, _describe and _showCount all read
   * them.
   */
  override OnResume(args: TipArgs = [0, 0]): void {
    super.OnResume();
    this._args = args;
    const [, itemId, , isFromBag] = args;
    this._item = GG.GetItem(itemId);
    this._describe();
    const isMoney = this._isMoney;
    showLevel(this.lbLevel, isMoney ? 0 : (this._item?.level ?? 0));
    if (isMoney) UIHelper.SetVisible(this.ways, false);
    else setGetWay(itemId, this.wayList, true);
    // An item that is not in the bag has no end time, and the 0 hides the time label.
    this._showEnd(isMoney ? 0 : (GG.UserBag.getItemById(itemId)?.invalidtime ?? 0));
    UIHelper.SetVisible(this.btnUse, Boolean(isFromBag && !isMoney && this._item?.openwindow));
    this.follow(this._showCount);
  }

  override OnClose(): void {
    // ItemDetailedWin, which opens this panel, shows nothing itself, so it would stay open unseen
    // if it were not closed here.
    GG.ViewManager.close('ItemDetailedWin');
  }

  /** Prices name a currency by its own id, not by that of its item. */
  private get _isMoney(): boolean {
    return IN_MONEY_KEY.has(this._item?.id ?? 0);
  }

  private _describe(): void {
    const { name = '', quality, desc, view } = this._item ?? {};
    this.commonDialog.title = name;
    showQuality(this.commonDialog, quality);
    this.icon.setDataByConfig(this._item);
    this.lbDesc.textFlow = descriptionOf(desc);
    this.contents.show(view);
  }

  private _showEnd(end: number): void {
    // Kept in a field because _countDown works out the time left anew on each tick from the
    // server's clock, rather than counting down a number of its own.
    this._end = end;
    UIHelper.SetVisible(this.lbTime, end > GameServer.serverTime);
    if (this.lbTime.visible) this.AddLoopTimer(1000, this._countDown);
  }

  private _countDown(): void {
    const left = this._end - GameServer.serverTime;
    UIHelper.SetVisible(this.lbTime, left > 0);
    this.lbTime.text = `剩余时间：${DateFormats.GetFormatSecond(left)}`;
  }

  /** Unless the opener gave a number, it is how many the player has. */
  private _showCount(): void {
    const [, itemId, count, isFromBag] = this._args;
    // A given count of 0 is kept; only a missing one falls back to what the player owns.
    this._count = count ?? ownedOf(undefined, itemId);
    this.lbCount.text = `数量：${this._count}`;
    this._showCompose(Boolean(isFromBag) && !this._isMoney);
  }

  /** Of several recipes for the same material the last counts. */
  private _showCompose(isOffered: boolean): void {
    // Without an offer or a synthesis mark on the item the list is empty, so the search below
    // never reaches the item when it is undefined.
    const recipes = isOffered && this._item?.synthesis ? rowsOf(GG.Config.SynthesisConfig) : [];
    this._recipe = recipes.findLast(({ consumption }) => consumption.id === this._item!.id);
    UIHelper.SetVisible(this.compose, this._recipe !== undefined);
    if (!this._recipe) return;
    const { consumption, synthesis } = this._recipe;
    this.made.data = synthesis.id;
    this.lbMade.text = `可合成${GG.GetItem(synthesis.id)?.name ?? ''}`;
    // With 7 owned and 3 needed the label reads 7/3 in green; with 2 owned it reads 2/3 in red.
    const color = this._count >= consumption.count ? Color.l_green_2 : Color.RedColor;
    this.lbNeed.textFlow = [{ text: String(this._count), style: { color } }, { text: `/${consumption.count}` }];
  }

  private _compose(): void {
    // The recipe is present here, since _showCompose hides the whole row when it finds none.
    const { consumption, type2 } = this._recipe!;
    // Composes as many as the count allows: 7 of a material that takes 3 give 2 times. With 2 the
    // result is 0, so a hint appears and the panel stays open.
    const times = Math.floor(this._count / consumption.count);
    if (!times) {
      GG.UserTips.InfoTip('数量不足');
      return;
    }
    GG.ForgeModel.SendCompose(type2, times);
    this.CloseSelf();
  }

  private _use(): void {
    // The button is visible only for an item with an openwindow, so the item is known at this
    // point.
    GG.ViewManager.Guide(this._item!.openwindow);
    this.CloseSelf();
  }
}

/** The same for packs. It is a window of its own, so that the description of an item inside can replace it. */
export class ItemDetailedPanel3 extends ItemDetailedPanel {}
