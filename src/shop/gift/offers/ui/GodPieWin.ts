/*
 * Shows timed gift offers in a popup, one tab for each, with a banner, progress, remaining time
 * and a gift list for the selected tab. OnOpen fills a collection of its own from the model, binds
 * it to the tabs and registers the handlers. A tap on a tab or a refresh then leads to _showOffer,
 * which reads the selected tab and redraws everything below it. A timer calls _showTime, which
 * renews the date and closes the window when the selected offer has finished. The collection grows
 * while the window is open but never shrinks, so tabs don't move under the player.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { FuncOpenModel } from '../../../../core/funcopen/FuncOpenModel';
import { SaveData } from '../../../../core/funcopen/savedSettings';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { button } from '../../../../engine/ui/Button';
import { checkBox } from '../../../../engine/ui/CheckBox';
import { group, row } from '../../../../engine/ui/Group';
import { list, rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { RewardState } from '../../../../general_growth/shared/constants/RewardState';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ListLRBtnCtrl } from '../../../../ui/widgets/lists/ListLRBtnCtrl';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { GodPieCondType, type GodPieOffer } from '../GodPieOffer';
import { GodCollectItem } from './GodCollectItem';
import { GodPieItem } from './GodPieItem';
import { type GiftRow, GodPieListItem } from './GodPieListItem';

/**
 * The inner width that the skin's measures derive from: the popup is 592 + 64 = 656 wide, and the
 * tab scroller 592 - 84 = 508, which leaves 42 on both sides for the arrows.
 */
const width = 592;
const tabWidth = 80;

const GodPieWinSkin = popupSkin(
  'GodPieWinSkin',
  { title: '天降豪礼', width: width + 64, gap: 12 },
  group(
    { width, height: 94 },
    scroller({ x: 42, width: width - 84, height: 94 }, rowList('menuList', { itemRenderer: GodPieItem, gap: 4 })),
    button('leftBtn', { skinName: 'LeftButtonSkin', left: -14, verticalCenter: 0 }),
    button('rightBtn', { skinName: 'RightButtonSkin', right: -14, verticalCenter: 0 }),
  ),
  group(
    { width, height: 150 },
    image('imgBg', { width, height: 150 }),
    row(
      { x: 30, y: 106, gap: 4 },
      label('desc2Title', { look: 'outlined', wordWrap: false }),
      label('desc2', { look: 'outlined', textColor: 0x66d266, wordWrap: false }),
    ),
  ),
  row(
    { gap: 6 },
    label({ text: '剩余时间：', look: 'note', wordWrap: false }),
    label('date', { textColor: 0x66d266, wordWrap: false }),
  ),
  label('desc', { width: width - 20, textAlign: 'center' }),
  group('listGroup', { width, height: 428 }, scroller({ width, height: 428 }, list('list2', { gap: 8 }))),
  group(
    { width, height: 64 },
    checkBox('btnSet', { label: '不再自动弹出', left: 0, verticalCenter: 0 }),
    button('goButton', { label: '前往充值', right: 0, verticalCenter: 0, minWidth: 190 }),
  ),
);

const { TYPE_01, TYPE_02, TYPE_03, TYPE_05 } = GodPieCondType;
/**
 * The order of the names must match the numbers, since each name gets the banner at its place. The
 * cast is needed because map returns an array of unknown length.
 */
const [first, recharges, spending, free] = [1, 2, 3, 4].map((number) => `ui_tjhl_banner${number}`) as [
  string,
  string,
  string,
  string,
];

/** The picture at the head of an offer, and how far the player is with all of it. */
function headOf({ gtype, condType, step, gifts }: GodPieOffer): [banner: string, title: string, value: string] {
  // The offer's gtype is tested before its other conditions, so a TYPE_05 offer gets this banner
  // whatever its condType is.
  if (gtype === TYPE_05 || condType === TYPE_03) return [first, '', ''];
  if (condType === TYPE_01) return [recharges, '累计充值：', `${step}元`];
  // Without gifts, or when the first target is 0, this falls through to the last banner and no
  // progress is shown.
  if (condType === TYPE_02 && gifts[0]?.target) return [spending, '累计消费：', `${step}元宝`];
  return [free, '', ''];
}

/** What can be taken comes first, what was taken last. */
function rowsOf(offer: GodPieOffer): GiftRow[] {
  // Rows carry the gift's place in the offer, not the gift, so that sorting or filtering them
  // doesn't lose which gift is meant.
  const rows = offer.gifts.map((_, at) => ({ offer, at }));
  if (offer.gtype === TYPE_05) return rows.filter(({ at }) => offer.gifts[at]!.costs.length);
  // The place in this array is the rank. Gifts 0 to 2 with the states Gotten, NotReached and
  // CanGet come out as 2, 1, 0; equal states keep the order of the gifts because the sort is
  // stable.
  const order = [RewardState.CanGet, RewardState.NotReached, RewardState.Gotten];
  const placeOf = ({ at }: GiftRow) => order.indexOf(GG.GodPieModel.GetInfoStateByIndex(offer, at));
  return rows.sort((one, other) => placeOf(one) - placeOf(other));
}

/** The timed offers of gifts, each on a tab of its own. */
export class GodPieWin extends skinned(PopupView, GodPieWinSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;
  static override LAYER_LEVEL = LayerManager.UI_Main;

  /**
   * Field initialisers run as soon as the base constructor returns, so the list and both buttons
   * must exist by then.
   */
  private readonly _arrows = new ListLRBtnCtrl(this.menuList, this.leftBtn, this.rightBtn, tabWidth);
  /** Offers that are closed or used up meanwhile stay until the window closes. */
  private readonly _offers = new ArrayCollection<GodPieOffer>([]);

  override OnOpen(at = 0): void {
    super.OnOpen();
    const { GodPieModel: model } = GG;
    model.SetShowState();
    this._offers.replaceAll(model.TopDataProvider());
    if (!this._offers.length) {
      // The icon was still visible after the offers had ended.
      GG.UserTips.showTips('活动结束');
      GG.MessageCenter.dispatch(MessageDef.GOGPIE_UPDATE);
      this.CloseSelf();
      return;
    }
    this.menuList.dataProvider = this._offers;
    this.AddItemClick(this.menuList, () => {
      this.list2.scrollV = 0;
      this._showOffer();
    });
    this.AddClick(this.goButton, openRecharge);
    this.AddChange(this.btnSet, this._setPopup);
    this.btnSet.selected = FuncOpenModel.HasSaveData(SaveData.SAVE_GOD_PIE);
    // A place beyond the last tab selects the last one: 5 with three offers gives 2. The early
    // return above rules out an empty list, so this can't become -1 through the length.
    this.menuList.selectedIndex = Math.min(at, this._offers.length - 1);
    this.follow(this._refresh);
    this.AddTimer(1000, 0, this._showTime);
  }

  private get _offer(): GodPieOffer | undefined {
    return this.menuList.selectedItem;
  }

  private _refresh(): void {
    // New offers are appended, so the existing tabs keep their places and the selected index still
    // means the same offer.
    for (const offer of GG.GodPieModel.TopDataProvider()) {
      if (this._offers.getItemIndex(offer) < 0) this._offers.addItem(offer);
    }
    this._arrows.OnRefresh();
    this._showOffer();
  }

  private _showOffer(): void {
    const offer = this._offer;
    // Set before the early return, so that the gift list is hidden also when no tab is selected.
    this.listGroup.visible = Boolean(offer?.isListed);
    if (!offer) return;
    const { gtype, condType } = offer;
    const [banner, title, value] = headOf(offer);
    this.imgBg.source = banner;
    this.desc2Title.text = title;
    this.desc2.text = value;
    this.desc.textFlow = TextFlowMaker.generateTextFlow(offer.content);
    UIHelper.SetVisible(this.goButton, gtype !== TYPE_05 && (condType === TYPE_01 || condType === TYPE_03));
    // The renderer depends on the kind of offer and is set before the rows, which are meant for
    // the new one.
    this.list2.itemRenderer = gtype === TYPE_05 ? GodCollectItem : GodPieListItem;
    this.list2.dataProvider = rowsOf(offer);
    this._showTime();
  }

  private _showTime(): void {
    const offer = this._offer;
    if (!offer) return;
    // Times are in seconds and the formatter gets milliseconds: 90 seconds left are passed as
    // 90000. A past end counts as 0.
    const left = Math.max(0, offer.endTime - GameServer.serverTime);
    this.date.text = GG.GodPieModel.IsFinish(offer) ? '活动结束' : DateUtils.format_5(left * 1000, 4);
    if (GG.GodPieModel.IsFinish(offer)) this.CloseSelf();
  }

  private _setPopup(): void {
    // A tick means that the popup is off, so true is what gets saved, and OnOpen ticks the box
    // when the saved setting is there.
    const isOff = this.btnSet.selected === true;
    GG.UserTips.showTips(isOff ? '关闭推送' : '开启推送');
    FuncOpenModel.SetData(SaveData.SAVE_GOD_PIE, isOff);
  }
}
