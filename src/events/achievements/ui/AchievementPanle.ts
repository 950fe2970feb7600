/*
 * Shows achievements in a popup with one tab for each category. The first tab is an overview with
 * points and level reward; the others show the types of a category, and a tap on a type replaces
 * them with its achievements. The tab index and two static fields decide what is visible: the tap
 * handlers write the fields, then _refresh reads them and fills the one view that is shown. Claims
 * go to GG.userAchievement.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { gridList, list } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import {
  achievementsOf,
  achPandectType,
  categories,
  overviewAchievements,
  pointsOf,
  type TypeEntry,
  typesOf,
} from '../achievementRules';
import { AchievementNewRewardItem, AchievementRewardItem } from './AchievementRewardItem';
import { AchievementItem, AchievementTitleItem, AchievenmentBarItem } from './achievementRows';

const width = 628;

/**
 * The three views lie on top of each other in the same 628 by 856 area, so _refresh has to keep
 * all but one hidden. In the overview the list starts at 238, which is 10 below the panel of
 * height 228.
 */
const AchievementSkin = popupSkin(
  'AchievementSkin',
  { title: '成就', width: 692, height: 1030, gap: 14 },
  tabBar('tabBar', { itemRenderer: AchievementTitleItem, gap: 9 }),
  group(
    { width, height: 856 },
    group(
      'gpOverview',
      whole,
      panel(
        { width, height: 228 },
        label('lbName', { look: 'heading', x: 20, y: 18, wordWrap: false }),
        dottedButton('btnLevel', { label: '等级奖励', right: 16, y: 8, width: 150, height: 52, minHeight: 0 }),
        progressBar('bar', { x: 20, y: 60, width: 424, height: 28 }),
        gridList('bars', {
          itemRenderer: AchievenmentBarItem,
          columns: 2,
          horizontalGap: 20,
          verticalGap: 4,
          x: 20,
          y: 98,
        }),
      ),
      scroller({ top: 238, width, bottom: 0 }, list('overview', { itemRenderer: AchievementRewardItem, gap: 6 })),
    ),
    scroller('typesView', { ...whole, width }, list('types', { itemRenderer: AchievementItem, gap: 10 })),
    scroller('rowsView', { ...whole, width }, list('rows', { itemRenderer: AchievementNewRewardItem, gap: 6 })),
  ),
);

/** Goals for good, by category and type. */
export class AchievementPanle extends skinned(PopupView, AchievementSkin) {
  /** True while the list shows the types of a category, false while it shows the achievements of one type. */
  static previewStatus = false;
  /** The type whose achievements are listed. */
  static previewAchType = 1;

  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(true);
    // Reacts to taps, not to a changed selection, so a tap on the open tab also arrives here and
    // leads back to the types.
    this.AddItemClick(this.tabBar, this._showTypes);
    this.AddItemClick(this.types, () => this._chooseType(this.types.selectedItem as TypeEntry));
    this.AddClick(this.btnLevel, () => {
      const level = GG.userAchievement.waitingLevel();
      // Each tap claims one level, the lowest that waits: at level 3 with only level 1 taken, it
      // asks for level 2.
      if (level !== undefined) GG.userAchievement.sendRewardLevel(level);
    });
    this.tabBar.dataProvider = categories();
    this.tabBar.selectedIndex = 0;
    // The static fields outlive the panel, so this resets previewStatus, which an earlier panel
    // may have left at false.
    this._showTypes();
  }

  private _showTypes(): void {
    AchievementPanle.previewStatus = true;
    this.follow(this._refresh);
  }

  /**
   * Sets both fields before _refresh reads them. A type of 0 falls back to 1.
   */
  private _chooseType({ type }: TypeEntry): void {
    AchievementPanle.previewStatus = false;
    AchievementPanle.previewAchType = type || 1;
    GG.MessageCenter.dispatch(MessageDef.ACHIEVEMENT_ALL);
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const { previewStatus, previewAchType } = AchievementPanle;
    const { selectedIndex: tab } = this.tabBar;
    // The tab index fits because the tab bar was filled from the same categories().
    const category = categories()[tab];
    this.gpOverview.visible = tab === 0;
    this.typesView.visible = tab > 0 && previewStatus;
    this.rowsView.visible = tab > 0 && !previewStatus;
    if (tab === 0) this._showOverview();
    else if (!previewStatus) this.rows.dataProvider = achievementsOf(previewAchType);
    else this.types.dataProvider = category ? typesOf(category) : [];
  }

  private _showOverview(): void {
    const { achievenData, TaskData } = GG.userAchievement;
    const [all, ...others] = categories();
    // Without the first push, or without records of achPandectType in it, the overview stays as it
    // was.
    if (!all || !achievenData || !TaskData.has(achPandectType)) return;
    this.lbName.text = all.name;
    this.bar.maximum = all.max;
    this.bar.value = achievenData.achPoint ?? 0;
    // The maximum comes from the category table; the value is counted from the achievements.
    this.bars.dataProvider = others.map((one) => ({ name: one.name, value: pointsOf(one), max: one.max }));
    this.overview.dataProvider = overviewAchievements();
    const isWaiting = GG.userAchievement.hasLevelReward();
    this.btnLevel.visible = isWaiting;
    UIHelper.ShowRedPoint(this.btnLevel, isWaiting);
  }
}
