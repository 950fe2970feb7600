/*
 * Shows the guild's boxes in a grid with a countdown, or a note in their place while boxes can't
 * be opened. _showBoxes rebuilds the grid from the model's count and its list of opened boxes,
 * while a timer runs _showTime to switch between the two views and update the time. A tap goes
 * through _tryToOpen, which checks the player, asks the model for the reward and turns the box
 * over.
 */
import { GG } from '../../../core/registry/GG';
import { DateFormats } from '../../../core/time/DateFormats';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, group } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { HelpType } from '../../../ui/framework/HelpType';
import { popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GuildPopup } from '../../ui/GuildPopup';
import { GuildWarState } from '../GuildWarModel';
import { BoxRewardItem } from './BoxRewardItem';
import { inGreen } from './warTexts';

const width = 580;
const rowHeight = 210;
const arrow = { horizontalCenter: 0, visible: false } as const;

const LMWarBoxRewardSkin = popupSkin(
  'LMWarBoxRewardSkin',
  { title: '联盟战奖励', width: width + 64 },
  column(
    'boxGp',
    { align: 'center', gap: 10, ...away },
    label('surpTime', { look: 'heading', size: 22, wordWrap: false }),
    group(
      { width, height: 3 * rowHeight + 108 },
      button('btnUp', { skinName: 'UpButtonSkin', top: -10, ...arrow }),
      scroller(
        { horizontalCenter: 0, top: 54, width: 540, height: 3 * rowHeight },
        gridList('boxList', { itemRenderer: BoxRewardItem, columns: 3 }),
      ),
      button('btnDown', { skinName: 'DownButtonSkin', bottom: -10, ...arrow }),
    ),
  ),
  column(
    'noRewardGp',
    { align: 'center', gap: 20, ...away },
    image({ source: 'ui_lmz_box', width: 150, height: 150 }),
    label({ text: '战斗结束后，参战成员可在此开启宝箱', look: 'body' }),
  ),
  button('btnHelp', { label: '规则说明', skinName: 'BlueButtonSkin' }),
);

/** The boxes that the guild has earned. Each member who took part opens one. */
export class LMWarBoxReward extends skinned(GuildPopup, LMWarBoxRewardSkin) {
  /**
   * Read once when the popup is created; the countdown is measured against this value and not
   * against the model's current hours.
   */
  private readonly _deadline = GG.GuildWarModel.hours.boxEnd;
  private _arrows!: ListLRBtnCtrl;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Made after super because it takes the list and both buttons, which the skin has to create
    // first.
    this._arrows = new ListLRBtnCtrl(this.boxList, this.btnUp, this.btnDown, rowHeight, false);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnHelp, () =>
      GG.ViewManager.open('TipView', GG.Config.HelpInfoConfig[HelpType.LMBox]?.text, '提示'),
    );
    this.AddItemClick(this.boxList, ({ itemRenderer }: ListItemEvent) =>
      this._tryToOpen(itemRenderer as BoxRewardItem),
    );
    GG.GuildWarModel.GetBoxList();
    this.follow(this._showBoxes);
    this.AddLoopTimer(1000, this._showTime);
  }

  private _showTime(): void {
    const { warStatus, boxGetState } = GG.GuildWarModel;
    // The model's status decides this, not the clock, so the grid can still be visible when the
    // countdown has run out.
    const isOpen = warStatus === GuildWarState.GetBox;
    UIHelper.SetVisible(this.boxGp, isOpen);
    UIHelper.SetVisible(this.noRewardGp, !isOpen);
    // A player who has opened a box has no deadline left to meet, so the notice replaces the
    // countdown.
    if (boxGetState) {
      this.surpTime.text = '你已开启过宝箱';
      return;
    }
    const left = this._deadline - GameServer.serverTimeMilli;
    const time = inGreen(DateFormats.format_1(left));
    // At or past the deadline the text is emptied, so no negative time is seen.
    this.surpTime.textFlow = left > 0 ? [{ text: '请在' }, time, { text: '内领取宝箱' }] : [];
  }

  private _showBoxes(): void {
    const { boxSumCount, boxInfoList } = GG.GuildWarModel;
    const rewards = new Map(boxInfoList.map(({ index, reward }) => [index, reward]));
    // Boxes count from 1. With boxSumCount 3 and a reward known for index 2, this gives boxes 1
    // and 3 without a reward and box 2 with it, so unopened boxes keep their place in the grid.
    const boxes = Array.from({ length: boxSumCount }, (_, at) => ({ index: at + 1, reward: rewards.get(at + 1) }));
    this.boxList.dataProvider = boxes;
    // Lays out the new boxes at once, so that the refresh of the arrows comes after the list has
    // its new size.
    this.boxList.validateNow();
    this._arrows.OnRefresh();
  }

  /**
   * A tap on an opened box does nothing. The two tips come before GetBoxReward, so it isn't called
   * for a player who took no part or has already had a box. The box turns only when that call
   * returns a truthy value.
   */
  private _tryToOpen(box: BoxRewardItem): void {
    const model = GG.GuildWarModel;
    if (!box.canOpen) return;
    if (!model.CheckIsActMem()) GG.UserTips.showTips('只有参与联盟战的成员才能开启宝箱');
    else if (model.boxGetState) GG.UserTips.showTips('你已开启过宝箱');
    else if (model.GetBoxReward(box.data.index ?? 0)) box.OpenCard();
  }
}
