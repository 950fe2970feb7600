/*
 * Draws one achievement with its goal, points and rewards, and lets the player claim it. The state
 * decides the right side: a button while the reward waits, one picture when it was taken and
 * another while the goal is still ahead. Both buttons end in GG.userAchievement.sendReward,
 * directly or after sharing.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { HostConfig } from '../../../core/host/HostConfig';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { isGameMaster } from '../../../core/host/launcher';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { describe, isReached, type ShownAchievement } from '../achievementRules';

/**
 * Colours of the progress number: green once the goal is reached, red before.
 */
const [near, far] = [0x66d266, 0xd22626];
/**
 * Both state pictures use this same place, so dataChanged must not show them together.
 */
const state = { width: 116, height: 60, right: 26, verticalCenter: 10 } as const;

const AchievementRewardItemSkin = skin(
  'AchievementRewardItemSkin',
  { width: 628, height: 154 },
  image({ source: pictures.row, ...whole }),
  label('lbDesc', { look: 'heading', size: 21, x: 18, y: 12, width: 480, wordWrap: false }),
  row(
    'gpPoints',
    { gap: 4, right: 20, y: 10, align: 'center' },
    image({ source: 'ui_cj_dian', width: 28, height: 28 }),
    label('lbPoints', { look: 'number', wordWrap: false }),
  ),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 8, x: 16, y: 46 }),
  column(
    { right: 16, verticalCenter: 14, gap: 4, align: 'center' },
    button('btnShare', { label: '分享领取', skinName: 'BlueButtonSkin', width: 146, height: 50, minHeight: 0 }),
    dottedButton('btnTake', { label: '领取', width: 146, height: 50, minHeight: 0 }),
  ),
  image('imgTaken', { source: 'tyzy_syicon_ylq', ...state }),
  image('imgAhead', { source: 'tyzy_syicon_wdc', ...state }),
);

/** An achievement with its reward. */
export class AchievementRewardItem extends skinned(ItemRenderer<ShownAchievement>, AchievementRewardItemSkin) {
  protected override addEvents(): void {
    // Reads this.data at the tap, so a reused row claims the achievement it shows at that moment.
    this.AddClick(this.btnTake, () => GG.userAchievement.sendReward(this.data.achId, this.data.taskInfo.type));
    this.AddClick(this.btnShare, this._share);
  }

  protected override dataChanged(): void {
    const { taskInfo, process, rewardSta, isRed } = this.data;
    const { overLength } = CommonUtils;
    this.lbDesc.textFlow = [
      { text: `${describe(taskInfo)} (` },
      { text: `${overLength(process)}`, style: { color: isReached(taskInfo, process) ? near : far } },
      { text: `/${overLength(taskInfo.quantity)})` },
    ];
    this.lbPoints.text = String(taskInfo.attributes ?? 0);
    // Hides the icon together with the number when an achievement gives no points.
    this.gpPoints.visible = Boolean(taskInfo.attributes);
    // The empty list clears the rewards that a reused row showed before.
    this.rewards.dataProvider = taskInfo.reward ?? [];
    UIHelper.SetVisible(this.btnTake, isRed);
    // Sharing is a second way to claim the same reward, so it needs a waiting reward as well as
    // the host's consent.
    UIHelper.SetVisible(this.btnShare, isRed && HostConfig.IsShowShareAchien());
    UIHelper.ShowRedPoint(this.btnTake, isRed);
    this.imgTaken.visible = rewardSta > 0;
    this.imgAhead.visible = !rewardSta && !isRed;
  }

  /** The row may have been reused when the platform answers, so the achievement is remembered. */
  private _share(): void {
    const { achId, taskInfo } = this.data;
    const claim = () => GG.userAchievement.sendReward(achId, taskInfo.type, 1);
    // A game master claims without sharing. For others nothing is sent unless the callback reports
    // success, and the reward goes on waiting.
    if (isGameMaster()) claim();
    else LocationProperty.ShareAchien({ title: '成就分享', desc: '' }, (isShared) => isShared && claim());
  }
}

/** The row for the list of one type. */
export class AchievementNewRewardItem extends AchievementRewardItem {}
