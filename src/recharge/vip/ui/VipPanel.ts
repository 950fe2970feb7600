/*
 * Draws the page of VIP levels: progress on top, the list of levels at the left, privileges and
 * gift of the chosen level beside it, and the daily reward below. Two levels are in play and must
 * not be mixed up: _row is the one chosen in the list, _level is the player's own from UserVip.
 * OnOpen wires the taps, fills the list and chooses a level before UpdateContent draws, since that
 * reads the choice back from the list. Claims and purchases are sent through UserVip.
 */
import { rowsOf } from '../../../config/tables';
import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { gridList, list, rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { UserVip } from '../../../shared/player/UserVip';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { VipRow } from '../tables';
import { gsTextItem, linesOf } from './gsTextItem';
import { OnlineRewardItem } from './OnlineRewardItem';
import { VipLevelItem } from './VipLevelItem';

/** Height of a row in the list of levels. */
const vipHeight = 68;
/**
 * Rows seen at once. The view is 8 * 68 = 544 high, and the place of downBtn and the scroll limit
 * in _mostScroll follow from the same two constants.
 */
const shownLevels = 8;

const VipSkin = pageSkin(
  'VipSkin',
  panel(
    { x: 12, y: 10, width: 696, height: 150 },
    label('lbVip', { look: 'title', size: 44, textColor: 0xffe27a, x: 32, y: 44, wordWrap: false }),
    progressBar('bar', { x: 186, y: 34, width: 300, height: 30 }),
    label('lbTip', { look: 'body', size: 20, x: 186, y: 78, wordWrap: false }),
    label('lbNext', { look: 'note', x: 186, y: 108, wordWrap: false }),
    dottedButton('btnRecharge', { label: '前往提升', right: 20, y: 44, width: 164 }),
  ),
  scroller(
    'levelView',
    { x: 12, y: 172, width: 196, height: shownLevels * vipHeight },
    list('levels', { itemRenderer: VipLevelItem, gap: 0 }),
  ),
  button('downBtn', { skinName: 'DownButtonSkin', x: 78, y: 172 + shownLevels * vipHeight }),
  panel(
    { x: 220, y: 172, width: 488, height: 612 },
    label('lbPrivileges', { look: 'heading', x: 24, y: 18, wordWrap: false }),
    scroller({ x: 24, y: 56, width: 440, height: 276 }, list('texts', { itemRenderer: gsTextItem })),
    label('lbGift', { look: 'heading', x: 24, y: 338, wordWrap: false }),
    gridList('giftList', { itemRenderer: ItemBaseNotName, columns: 5, gap: 2, x: 15, y: 374 }),
    group(
      'rewardGroup',
      { x: 24, y: 478, width: 440, height: 120 },
      row(
        { x: 0, y: 0, gap: 8, align: 'center' },
        label({ text: '原价', look: 'note' }),
        priceIcon('oldPrice'),
        label({ text: '现价', look: 'note' }),
        priceIcon('price'),
      ),
      dottedButton('buyBtn', { label: '购买', horizontalCenter: 0, y: 52, width: 180 }),
    ),
    image('hasBuyGroup', { source: 'vip_bought', horizontalCenter: 0, y: 506 }),
  ),
  panel(
    { x: 12, y: 800, width: 696, height: 256 },
    label({ text: 'VIP每日奖励', look: 'heading', x: 28, y: 20, wordWrap: false }),
    label('rewardBtn', { right: 28, y: 10, height: 48, verticalAlign: 'middle', touchEnabled: true, wordWrap: false }),
    label('vipActiveTip', { text: '激活VIP后，每日可领取等级奖励', horizontalCenter: 0, y: 120, wordWrap: false }),
    rowList('rewards', { itemRenderer: OnlineRewardItem, gap: 12, x: 28, y: 84 }),
    dottedButton('getReward', { label: '领取', right: 28, y: 104, width: 164 }),
    image('imgTaken', { right: 50, y: 104 }),
  ),
);

/** What each VIP level brings: privileges, a gift for ingots, and a reward of the day. */
export class VipPanel extends skinned(BaseView, VipSkin) {
  static override NAME = 'VIP预览';
  static override TITLE = 'VIP预览';
  static override ICON = 'vip_vipyl';
  static override OPENID = DeblockingType.TYPE_1079;
  static override TAG = TagType.VIPPreview;

  private readonly _rows = rowsOf(GG.Config.VipConfig);

  override OnOpen(): void {
    // Cleared before the message goes out, so that a listener reading the flag finds it already
    // false.
    UserVip.fristTap = false;
    GG.MessageCenter.dispatch(MessageDef.VIP_FRIST_TAP);
    this._listen();
    UIHelper.SetLinkStyleLabel(this.rewardBtn, '奖励预览');
    this.levels.dataProvider = this._rows;
    // Turns a level into an index: level 3 chooses index 2. Level 0 would give -1, so it is raised
    // to the first row.
    this.levels.selectedIndex = Math.max(0, this._level - 1);
    this.follow(this.UpdateContent);
    // Forces the layout now, before the scroll position is set on the next line.
    this.levelView.validateNow();
    // Brings the chosen level to the top of the view: index 2 scrolls to 136. Near the end of the
    // list the position stops at the limit, so no empty space shows below the last row.
    this.levels.scrollV = Math.min(this.levels.selectedIndex * vipHeight, this._mostScroll);
    // Sets downBtn for the starting position; later changes of the view call this through the
    // handler made in _listen.
    this._showMore();
  }

  /**
   * Closing the page counts as having touched the list. The flag is static, so it outlasts this
   * panel and the rows drawn next time have no red dot.
   */
  override OnClose(): void {
    VipLevelItem.listFristTap = false;
  }

  /**
   * Redraws everything but the list of levels. The progress comes first because it needs no chosen
   * row; the rest is left as it was when there is none.
   */
  UpdateContent(): void {
    this._showProgress();
    const vip = UserVip.ins();
    const { _row: row, _level: level } = this;
    if (!row) return;
    const isOffered = vip.otherreward === 1;
    this.getReward.visible = vip.hasReward();
    // The dot can be switched on for good, because the button itself shows only while there is a
    // reward to take.
    UIHelper.ShowRedPoint(this.getReward, true);
    // The mark is taken away by emptying its source. It needs both an offered reward and a state
    // that is set.
    this.imgTaken.source = isOffered && vip.state ? 'tyzy_syicon_ylq' : '';
    this.hasBuyGroup.visible = vip.hasGift(row.id);
    // The bought mark and the group with prices and buy button exclude each other.
    this.rewardGroup.visible = !this.hasBuyGroup.visible;
    this.lbVip.text = `VIP${level}`;
    const next = `提升至|C:0xffb400&T:VIP${level + 1}|获得更多特权`;
    // A player at level 3 is told of VIP4. From MAX_LV on the text is empty, as level + 1 would go
    // past the top.
    this.lbNext.textFlow = TextFlowMaker.generateTextFlow(level < UserVip.MAX_LV ? next : '');
    this.lbPrivileges.text = `vip${row.id}特权`;
    this.lbGift.text = `vip${row.id}礼包`;
    this.texts.dataProvider = linesOf(row.description);
    this.giftList.dataProvider = row.sellpool;
    this.oldPrice.type = row.oldcost.id;
    this.oldPrice.price = row.oldcost.count;
    this.price.setCost(row.cost);
    this.vipActiveTip.visible = level === 0;
    this.rewards.visible = level > 0;
    // Looked up by the player's own level and not by the choice in the list, so tapping another
    // level leaves these rewards alone. No match gives an empty list.
    this.rewards.dataProvider = this._rows.find(({ id }) => id === level)?.rewards ?? [];
  }

  private _listen(): void {
    this.AddClick(this.btnRecharge, () => GG.ViewManager.openUI('ZhuzaiMainWin', 'goldSystemMainPanel'));
    this.AddClick(this.getReward, () => UserVip.ins().sendGetAwards());
    this.AddClick(this.buyBtn, this._buy);
    this.AddClick(this.rewardBtn, () => GG.ViewManager.open('VipPreviewpanel'));
    this.AddClick(this.downBtn, () => this.levelView.touchScrollV.throwTo(this._mostScroll));
    this.AddItemClick(this.levels, this._chooseTapped);
    this.AddChange(this.levelView, this._showMore);
  }

  private get _level(): number {
    return UserVip.ins().lv;
  }
  /**
   * Undefined while nothing is chosen, so UpdateContent and _buy both check it before use.
   */
  private get _row(): VipRow | undefined {
    return this.levels.selectedItem;
  }

  /** How far the player is with the targets of the next level. */
  private _showProgress(): void {
    const { goldSystemModel: model } = GG;
    const progress = model.getProgress(model.getCurrentId());
    // Without progress data the bar, the tip and the button keep what they showed before.
    if (!progress) return;
    const isMax = this._level >= this._rows.length;
    // At the top level the real progress is set aside and equal numbers fill the bar. Below it, 1
    // done of 4 fills a quarter and the tip asks for 3 more.
    const { done, all } = isMax ? { done: 4, all: 4 } : progress;
    this.bar.maximum = all;
    this.bar.value = done;
    const text = `|C:0xfff7e5&T:再完成||C:0xffed21&T:${all - done}||C:0xfff7e5&T:个任务，进行提升|`;
    this.lbTip.textFlow = TextFlowMaker.generateTextFlow(isMax ? 'VIP等级已满' : text);
    this.btnRecharge.label = isMax ? '等级已满' : '前往提升';
  }

  /**
   * The lowest scroll position, from the rows that do not fit: 12 rows give (12 - 8) * 68 = 272.
   * With 8 rows or fewer it is 0.
   */
  private get _mostScroll(): number {
    return Math.max(0, this._rows.length - shownLevels) * vipHeight;
  }

  private _chooseTapped(): void {
    // Only the first tap gets in here. The flag has to fall before the list is refreshed, because
    // VipLevelItem reads it while drawing to decide on its red dot.
    if (VipLevelItem.listFristTap) {
      VipLevelItem.listFristTap = false;
      GG.MessageCenter.dispatch(MessageDef.VIP_FRIST_TAP);
      UIHelper.ListRefresh(this.levels);
    }
    this.follow(this.UpdateContent);
  }

  private _showMore(): void {
    // One unit of tolerance hides the button even if the scroll ends a fraction short of the
    // limit. When all rows fit, the test is against -1, so the button is hidden at position 0.
    this.downBtn.visible = this.levels.scrollV < this._mostScroll - 1;
  }

  private _buy(): void {
    const { _row: row } = this;
    if (!row) return;
    // The level is compared first, so a player below it gets the tip and the money check does not
    // run. The purchase is sent only if that check passes.
    if (row.id > this._level) GG.UserTips.showTips('您未达到对应vip等级，不可购买该特权礼包！');
    else if (Checker.Money(row.cost.id, row.cost.count, Checker.YUNBAO_FRAME)) UserVip.ins().sendBuyGift(row.id);
  }
}
