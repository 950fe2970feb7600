import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import type { Image } from '../../engine/ui/Image';
import type { Label } from '../../engine/ui/Label';
import type { List } from '../../engine/ui/List';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { BaseView } from '../../ui/framework/BaseView';
import type { ActivityBaseData } from '../data/ActivityBaseData';

/**
 * Base of the pages that show an activity, each with a skin made by `activitySkin`. It shows the activity's picture and
 * the time that is left; `UpdateContent` shows the rest, when the page opens and after each news of the server.
 */
export class ActivityPanel<Data extends ActivityBaseData = ActivityBaseData> extends BaseView {
  /** Set by the tab, since one class can show several activities. */
  _activityId = 0;
  protected readonly timeCaption: string = '活动倒计时：';
  declare readonly imgBg: Image;
  declare readonly lbTime: Label;
  /** Those of `activityRows`, if the skin has them. */
  declare readonly list?: List;
  private readonly _rows = new ArrayCollection<unknown>();

  get activity(): Data {
    return GG.NewActivityModel.GetActivityDataById(this._activityId) as Data;
  }

  override OnOpen(): void {
    this.imgBg.source = NewActivityShowConfig.GetImg(this._activityId);
    this.observe(MessageDef.ACTIVITY_UPDATE, () => this.UpdateContent());
    this.AddLoopTimer(1000, this.showTime);
  }

  /** Hook: the frame calls it when the page is shown. */
  UpdateContent(): void {}

  /** Fills the list, which stays where the player has scrolled to. */
  protected showRows(rows: readonly unknown[]): void {
    this._rows.replaceAll([...rows]);
    if (this.list && this.list.dataProvider !== this._rows) this.list.dataProvider = this._rows;
  }

  /** Hook: the remaining time to show. */
  protected get remainingTime(): string {
    return this.activity.getRemindTimeString();
  }

  protected showTime(): void {
    const time = this.remainingTime;
    this.lbTime.textFlow = time ? TextFlowMaker.generateTextFlow(`${this.timeCaption}|${time}`) : [];
  }
}
