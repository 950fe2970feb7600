/*
 * Opens a full window with two fixed tabs for recruiting and, while an activity with draws runs, a
 * third one for it. GET_TAB_DATAS looks the activity up when it is called, and _showActivityRed
 * sets the red point of its tab. That tab is found by position, so it must stay right behind the
 * fixed ones.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { NewActivityShowConfig } from '../../../shared/activities/NewActivityShowConfig';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData, type TabViewData, tabsOf } from '../../../ui/framework/TabViewData';
import { GeneralRecruitPanel } from './GeneralRecruitPanel';
import { VLMLMainPanel } from './VLMLMainPanel';

/** An activity with draws of its own. */
const drawActivity = 7;
/** The activity's comes after them. */
const ownTabs = 2;

/**
 * A function and not a stored value, so each use sees the activity as it is at that time.
 */
const activityOfDraws = () => GG.NewActivityModel.GetActivityDataByType(drawActivity);

/** The activity's page, while it runs. */
function activityTab(): TabViewData[] {
  const activity = activityOfDraws();
  // Needs both: an activity that is open but has no panel in the config gets no tab.
  const page = activity?.isOpenActivity() && NewActivityShowConfig.GetPanel(activity.id);
  if (!activity || !page) return [];
  const { id } = activity;
  const [icon, name] = [NewActivityShowConfig.GetTabIcon(id), NewActivityShowConfig.GetName(id)];
  return [CreateTabViewData(page, { icon, name, _activityId: id })];
}

/** Where new generals are recruited. */
export class TreasureHuntMainPanel extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_1066;
  static GET_TAB_DATAS = () => [...tabsOf(GeneralRecruitPanel, VLMLMainPanel), ...activityTab()];

  override OnOpen(tab?: number): void {
    super.OnOpen(tab);
    this.follow(this._showActivityRed);
  }

  private _showActivityRed(): void {
    // Positions count from 0, so 2 is the third tab. Another fixed page would need ownTabs raised
    // to 3, or the red point would land on the wrong tab. Without the activity there may be no
    // target, hence the test below.
    const tab = this.commonWindowBg.GetTalRedTarget(ownTabs);
    if (tab) tab.visible = activityOfDraws()?.hasReward() ?? false;
  }
}
