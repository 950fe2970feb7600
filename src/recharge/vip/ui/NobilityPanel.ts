/*
 * Lets the player page through the packs of the noble levels, buy one whose level he has reached,
 * and open his daily gift. OnOpen wires the taps, picks the pack of his own level and draws
 * through UpdateContent; the arrows move the choice and draw again. Two positions must be kept
 * apart: _index is the pack on view, mNobilityLv the player's level, and both point into the same
 * rows. What he has paid, bought and taken is read from the shared models at each drawing.
 */
import { rowsOf } from '../../../config/tables';
import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { ask, openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { type Button, button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { list, rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { openWelfare } from '../../../shared/trade/openWelfare';
import type { NobleGoodsRow } from '../../../shop/tables';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName, itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { FuLiType } from '../../constants/FuLiType';
import { hasSupremeCard } from '../../welfare/supremeCard';
import { gsTextItem, linesOf } from './gsTextItem';

/**
 * buyGroup, rechargeGroup and imgSoldOut share one place, since _showOffer shows exactly one of
 * them. The bar, progressGroup and lbMax start hidden and stay so until _showLevel finds a row for
 * the player's level.
 */
const NobilitySkin = pageSkin(
  'NobilitySkin',
  ...inMiddle(
    190,
    830,
    panel(
      { x: 12, y: 10, width: 696, height: 176 },
      image('imgLevel', { x: 24, y: 22, width: 130, height: 130 }),
      label('lbLevel', { look: 'title', x: 176, y: 24, wordWrap: false }),
      group(
        'progressGroup',
        { x: 176, y: 72, width: 330, height: 90, visible: false },
        row(
          { x: 0, y: 48, gap: 6, align: 'center' },
          label({ text: '再充值', look: 'note' }),
          label('lbMissing', { look: 'number', textColor: Color.Green, wordWrap: false }),
          label({ text: '元宝，晋升', look: 'note' }),
          label('lbNext', { look: 'number', textColor: 0xffe27a, wordWrap: false }),
        ),
      ),
      progressBar('bar', { x: 176, y: 76, width: 330, height: 30, visible: false }),
      label('lbMax', {
        text: '已达最高贵族等级',
        look: 'heading',
        size: 22,
        x: 176,
        y: 120,
        wordWrap: false,
        visible: false,
      }),
      dottedButton('btnDaily', { label: '贵族福利', right: 20, y: 56, width: 150 }),
    ),
    panel(
      { x: 12, y: 200, width: 696, height: 620 },
      image('imgName', { horizontalCenter: 0, y: 22, height: 52 }),
      label('lbIndex', { look: 'note', horizontalCenter: 0, y: 82, wordWrap: false }),
      itemBaseNotName('itemBest', { horizontalCenter: 0, y: 136, scaleX: 1.6, scaleY: 1.6 }),
      button('btnLeft', { skinName: 'LeftButtonSkin', x: 20, y: 180 }),
      button('btnRight', { skinName: 'RightButtonSkin', right: 20, y: 180 }),
      image('dotLeft', { source: 'tyzy_red', x: 62, y: 184 }),
      image('dotRight', { source: 'tyzy_red', right: 18, y: 184 }),
      rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 16, horizontalCenter: 0, y: 316 }),
      row(
        { horizontalCenter: 0, y: 430, gap: 10, align: 'center' },
        label({ text: '原价', look: 'note' }),
        priceIcon('oldPrice'),
        label({ text: '现价', look: 'note' }),
        priceIcon('price'),
      ),
      group(
        'buyGroup',
        { horizontalCenter: 0, y: 500, width: 240, height: 80 },
        dottedButton('btnBuy', { label: '购买', width: 220, horizontalCenter: 0 }),
      ),
      group(
        'rechargeGroup',
        { horizontalCenter: 0, y: 500, width: 240, height: 110, touchEnabled: true },
        dottedButton('btnRecharge', { label: '前往充值', skinName: 'BlueButtonSkin', width: 220, horizontalCenter: 0 }),
        label('lbNeeded', { look: 'note', horizontalCenter: 0, y: 72, wordWrap: false }),
      ),
      image('imgSoldOut', { source: 'ui_gz_soldout', horizontalCenter: 0, y: 504 }),
    ),
    panel(
      { x: 12, y: 834, width: 696, height: 222 },
      label('lbPrivileges', { look: 'heading', x: 28, y: 20, wordWrap: false }),
      label('lbAll', { look: 'outlined', right: 28, y: 22, visible: false, wordWrap: false }),
      scroller({ x: 28, y: 64, width: 640, height: 140 }, list('texts', { itemRenderer: gsTextItem })),
    ),
  ),
);

/** Yuan are shown as the ingots that they bring. */
const ingotsForYuan = 10;

/**
 * A row's position stands for its level: the panel looks rows up by mNobilityLv, so the table must
 * begin with level 0 and have no gaps.
 */
const rowsByLevel = (): NobleGoodsRow[] => rowsOf(GG.Config.ChongZhiStoreListConfig);

/** Levels that come with recharges, the pack of each, and their gift of the day. */
export class NobilityPanel extends skinned(BaseView, NobilitySkin) {
  static override NAME = '贵族';
  static override TITLE = '贵族';
  static override ICON = 'ui_fy1_gz';
  static override BG = WindowBgType.BG1;
  static override OPENID = DeblockingType.TYPE_2113;
  static override TAG = TagType.CashRechargeShop;

  private readonly _rows = rowsByLevel();
  /** The pack that is shown. */
  private _index = 0;

  override OnOpen(): void {
    // The bar takes a new value at once instead of sliding to it.
    this.bar.slides = false;
    UIHelper.SetLinkStyleLabel(this.lbAll, '全部特权');
    this.AddClick(this.btnLeft, () => this._choose(this._index - 1));
    this.AddClick(this.btnRight, () => this._choose(this._index + 1));
    this.AddClick(this.btnBuy, this._buy);
    this.AddClick(this.rechargeGroup, openRecharge);
    this.AddClick(this.btnDaily, this._openDaily);
    // The position is read at the tap, so the window that opens gets the pack then on view.
    this.AddClick(this.lbAll, () => GG.ViewManager.open('NobilityPreroPanel', this._index));
    // With recharging switched off, the group still tells which level is needed, but without the
    // button.
    this.btnRecharge.visible = !LocationProperty.UnRecharge();
    // A level beyond the table falls back to the last pack. With an empty table this gives -1, for
    // which UpdateContent finds no pack.
    this._index = Math.min(GG.actorModel.mNobilityLv, this._rows.length - 1);
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const pack = this._rows[this._index];
    // Set before the check below, so that the list of privileges does not keep the lines of an
    // earlier pack when there is none.
    this.texts.dataProvider = linesOf(pack?.cruxDes, '；');
    if (!pack) return;
    this.lbPrivileges.text = `贵族${pack.index}特权`;
    // Each arrow gets the packs on its side, without the one on view: at position 3 of 6 rows the
    // left one gets 0 to 2, the right one 4 and 5.
    this._showArrow(this.btnLeft, this.dotLeft, this._rows.slice(0, this._index));
    this._showArrow(this.btnRight, this.dotRight, this._rows.slice(this._index + 1));
    this._showPack(pack);
    this._showOffer(pack);
    this._showLevel();
    // The dot needs both the card and a gift not yet taken, the same conditions under which
    // claimDaily sends its request.
    UIHelper.ShowRedPoint(this.btnDaily, hasSupremeCard() && !GG.ShopManage.todayResGet);
  }

  /** Its red dot tells of packs that can be bought there. */
  private _showArrow(arrow: Button, dot: Image, packs: readonly NobleGoodsRow[]): void {
    UIHelper.setGray(arrow, packs.length > 0);
    dot.visible = packs.some(GG.ShopManage.canBuyNobilityPack);
  }

  /**
   * Only the first entry counts for the large item and for both prices, while `reward` fills the
   * row of items completely.
   */
  private _showPack({ index, showname = '', reward, showreward, showgold, gold }: NobleGoodsRow): void {
    this.lbIndex.text = `贵族${index}`;
    this.imgName.source = showname;
    this.itemBest.data = showreward?.[0];
    this.rewards.dataProvider = reward;
    const [old] = showgold;
    if (old) Object.assign(this.oldPrice, { type: old.id, price: old.count });
    if (gold[0]) this.price.setCost(gold[0]);
  }

  private _showOffer(pack: NobleGoodsRow): void {
    const { index, limit } = pack;
    // Being reached is decided first: a pack above the player's level shows the way to recharge
    // whatever its count. For a reached pack with a limit of 1, a count of 0 shows the button and
    // a count of 1 the sold-out image.
    const isReached = GG.actorModel.mNobilityLv >= index;
    // A pack without an entry in the map has not been bought, so it counts as 0.
    const isSoldOut = (GG.ShopManage.cashRechargeShopMap.get(index) ?? 0) >= limit;
    this.buyGroup.visible = isReached && !isSoldOut;
    this.imgSoldOut.visible = isReached && isSoldOut;
    this.rechargeGroup.visible = !isReached;
    UIHelper.ShowRedPoint(this.btnBuy, GG.ShopManage.canBuyNobilityPack(pack));
    this.lbNeeded.text = `达到贵族${index}可购买`;
  }

  /**
   * Draws the player's own level, which does not change while he pages through the packs.
   */
  private _showLevel(): void {
    const { mNobilityLv: level } = GG.actorModel;
    const own = this._rows[level];
    this.lbLevel.text = `贵族${level}`;
    // Without a row for the level, just its name is shown.
    if (!own) return;
    const isHighest = level >= this._rows.length - 1;
    // A row's `money` is the total that leads on to the next level. The highest level has no next
    // one, so the bar takes the goal of the row before, the sum that led here; if there is no such
    // row either, the goal is 0.
    const goal = (isHighest ? this._rows[level - 1] : own)?.money ?? 0;
    const total = GG.RechargeModel.getTotalMoney();
    this.imgLevel.source = own.levelpic ?? '';
    this.bar.visible = true;
    // Goal and total are in yuan. With a goal of 100 and a total of 30, the bar shows 300 of 1000
    // and 700 ingots are missing.
    this.bar.maximum = ingotsForYuan * goal;
    this.bar.value = ingotsForYuan * total;
    // Never below 0, even if the total has passed the goal while the level still stands.
    this.lbMissing.text = ingotsForYuan * Math.max(0, goal - total);
    this.lbNext.text = `贵族${level + 1}`;
    this.progressGroup.visible = !isHighest;
    this.lbMax.visible = isHighest;
  }

  private _choose(index: number): void {
    // Past either end there is no row, -1 included, so the arrow does nothing there and _index
    // keeps pointing at a pack.
    if (!this._rows[index]) return;
    // Must come before the drawing, which reads the position from this field.
    this._index = index;
    this.follow(this.UpdateContent);
  }

  private _buy(): void {
    const pack = this._rows[this._index];
    if (!pack) return;
    // The level is compared again at the tap; a pack out of reach leads to recharging instead of a
    // request. For one in reach, the request goes out only if the check of its cost passes.
    if (pack.index > GG.actorModel.mNobilityLv) {
      GG.UserTips.showTips('请前往充值!');
      openRecharge();
    } else if (Checker.Datas(pack.gold)) GG.ShopManage.SendCashRecahrgeShopBuy(pack.index);
  }

  private _openDaily(): void {
    // Taken by the player's level, not by _index: the daily gift is that of his own level,
    // whichever pack is on view.
    const own = this._rows[GG.actorModel.mNobilityLv];
    if (!own) return;
    GG.ViewManager.open('NobilityPrePanel', '贵族福利', claimDaily, GG.ShopManage.todayResGet, own.dailyreward);
  }
}

/**
 * Runs later, from the window that _openDaily opened, so it looks up level, card and gift afresh
 * instead of relying on what held at the opening. The card comes first: without it the player is
 * only asked to activate one, and nothing is claimed.
 */
function claimDaily(): void {
  const own = rowsByLevel()[GG.actorModel.mNobilityLv];
  if (!hasSupremeCard()) {
    // If recharging is switched off, the left side is true and the page of the cards does not
    // open.
    const openCards = () => LocationProperty.UnRecharge() || openWelfare(FuLiType.MonthlyCard);
    ask({ text: '请先激活至尊月卡', onConfirm: openCards });
  } else if (own && !GG.ShopManage.todayResGet) GG.ShopManage.SendGetNobReward(own.index);
}
