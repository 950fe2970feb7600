/*
 * Shows the page of a boss activity: his figure, the items to be won, the tries left and the
 * buttons for fighting, target rewards and damage ranks. OnOpen() sets the items and the figure
 * once and ties the buttons, while UpdateContent() writes what moves with the activity data. The
 * page keeps no count of its own: it reads the tries from the activity whenever it needs them, and
 * a fight is asked for through NewActivityModel.
 */
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton, entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType82Data } from '../ActivityType82Data';

const highlight = 0x4aff64;
const figureScale = { scaleX: 1.45, scaleY: 1.45 } as const;

/**
 * The figure is a point of 1 by 1 at x 360, the middle of the 720 wide group and also of the
 * platform image (130 + 460 / 2). The group ends 270 above the bottom, just clear of the item
 * panel, whose upper edge lies at 142 + 126 = 268.
 */
const ActivityBossSkin = activitySkin(
  'ActivityBossSkin',
  group(
    { width: 720, top: bannerHeight, bottom: 270, touchEnabled: false, touchThrough: true },
    group(
      { width: 720, height: 480, verticalCenter: 0, touchEnabled: false, touchThrough: true },
      image({ source: 'ui_jjc_tai', x: 130, y: 360, width: 460, height: 110 }),
      generalShowPanel('figure', { x: 360, y: 424, width: 1, height: 1, ...figureScale, touchEnabled: false }),
      entryButton('btnTargets', { label: '达标奖励', icon: 'ui_hd_dbjl', x: 608, y: 30 }),
      entryButton('btnRanking', { label: '伤害排行', icon: 'ui_hd_zlph', x: 608, y: 150 }),
    ),
  ),
  panel(
    { x: 24, width: 672, height: 126, bottom: 142 },
    label({ text: '挑战可得', look: 'heading', x: 24, verticalCenter: 0, wordWrap: false }),
    rowList('items', { itemRenderer: ItemBaseNotName, gap: 12, x: 150, verticalCenter: 0 }),
  ),
  label('lbTries', { look: 'heading', horizontalCenter: 0, bottom: 102, wordWrap: false }),
  dottedButton('btnFight', { label: '挑 战', horizontalCenter: 0, width: 260, height: 76, bottom: 14 }),
);

/** A boss who is there for some days: what he is worth, and the way to him. */
export class ActivityBossPanel extends skinned(ActivityPanel<ActivityType82Data>, ActivityBossSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const { activity } = this;
    this.items.dataProvider = activity.GetShowItems();
    this.figure.SetUpdateAvatarId(activity.GetBossId());
    this.AddClick(this.btnFight, this._fight);
    // This window takes the activity object, the ranking window below takes the id. Each openCheck
    // tests for just that kind of argument, so the two can't be swapped.
    this.AddClick(this.btnTargets, () => GG.ViewManager.open('ActivityBossRewardWin', activity));
    this.AddClick(this.btnRanking, () => GG.ViewManager.open('ActivityBossRankWin', this._activityId));
  }

  override OnClose(): void {
    this.figure.CleanAvatar();
  }

  override UpdateContent(): void {
    const { activity } = this;
    const left = StringUtils.addColor(activity.GetChallengeNum(), highlight);
    this.lbTries.textFlow = TextFlowMaker.generateTextFlow(`剩余次数：${left}`);
    UIHelper.ShowRedPoint(this.btnTargets, activity.hasTargetReward());
  }

  private _fight(): void {
    // A running fight is ruled out first, so a player who is in one gets that reason even with no
    // tries left. With 1 try the request goes out; with 0 there is only the tip.
    if (GG.UserFb.IsFighting()) GG.UserTips.ErrorTip('在副本中');
    else if (this.activity.GetChallengeNum() > 0) GG.NewActivityModel.SendComm(this._activityId);
    else GG.UserTips.InfoTip('今日挑战次数已用完');
  }
}
