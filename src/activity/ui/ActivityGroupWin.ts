import { GG } from '../../core/registry/GG';
import { skinned } from '../../engine/ui/skin';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { FubenSkin } from '../../ui/framework/FubenSkin';
import { FullView } from '../../ui/framework/FullView';
import type { TabViewData } from '../../ui/framework/TabViewData';

/** The open activities of a group, with a tab each. */
export class ActivityGroupWin extends skinned(FullView, FubenSkin) {
  private actIds: readonly number[] = [];
  private _group = 0;

  /** The tabs stay as they are for as long as the window is open. */
  override OnOpen(tab = 0, group = 0): void {
    const [tabs, ids] = NewActivityShowConfig.GetViewList(group);
    this._group = group;
    this.actIds = ids;
    this.commonWindowBg.SetTabView([...tabs, ...this.furtherTabs()]);
    this.commonWindowBg.OnAdded(this, tab);
    this.follow(this._showDots);
  }

  /** Opened again with its group, it goes to the given tab. */
  override goesOn([, group = this._group]: readonly unknown[]): boolean {
    return group === this._group;
  }

  override OnResume(tab = 0, ...rest: unknown[]): void {
    this.commonWindowBg.aimAt(tab);
    super.OnResume(tab, ...rest);
  }

  /** Hook: pages behind those of the activities. Their red dots follow their tags. */
  protected furtherTabs(): TabViewData[] {
    return [];
  }

  /** Activities that have ended meanwhile show no dot. */
  private _showDots(): void {
    for (const [at, id] of this.actIds.entries()) {
      const dot = this.commonWindowBg.GetTalRedTarget(at);
      const activity = GG.NewActivityModel.GetActivityDataById(id);
      if (dot) dot.visible = Boolean(activity?.isOpenActivity() && activity.hasReward());
    }
  }
}
