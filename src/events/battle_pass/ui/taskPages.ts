import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { PassTaskType } from '../PassTaskType';
import { dayLeft, weekLeft } from '../passRules';
import { pageSize } from './RewardTrackPage';
import { ZLTaskItem } from './ZLTaskItem';

const ZhanLingTaskSkin = skin(
  'ZhanLingTaskSkin',
  pageSize,
  label('lbTime', { right: 6, y: 226, size: 20, wordWrap: false }),
  scroller({ left: 0, right: 0, top: 258, bottom: 0 }, list('tasks', { itemRenderer: ZLTaskItem, gap: 6 })),
);

/** Tasks of one kind, and when new ones come. */
abstract class TaskPage extends skinned(BaseView, ZhanLingTaskSkin) {
  protected abstract readonly type: PassTaskType;

  /** Empty when nothing is to be said. */
  protected timeLeft(): string {
    return '';
  }

  override OnOpen(): void {
    this.follow(this._showTasks);
    this.AddLoopTimer(1000, this._showTime);
  }

  private _showTasks(): void {
    this.tasks.dataProvider = GG.ZhanLingModel.GetSortTaskList(this.type);
  }

  private _showTime(): void {
    const time = this.timeLeft();
    if (time) UIHelper.SetLabelText(this.lbTime, '刷新时间：', time);
    else this.lbTime.text = '';
  }
}

export class ZhanLingDailyTask extends TaskPage {
  static override NAME = '每日任务';
  static override TAG = TagType.ZLDailyTask;
  protected readonly type = PassTaskType.Daily;

  protected override timeLeft(): string {
    const now = GameServer.serverTimeMilli;
    return dayLeft((new Date(now).setHours(24, 0, 0, 0) - now) / 1000);
  }
}

export class ZhanLingWeekTask extends TaskPage {
  static override NAME = '每周任务';
  static override TAG = TagType.ZLWeekTask;
  protected readonly type = PassTaskType.Weekly;

  protected override timeLeft(): string {
    const left = GG.ZhanLingModel.weedEndTime - GameServer.serverTime;
    return left > 0 ? weekLeft(left) : '';
  }
}

export class ZhanLingUpgardTask extends TaskPage {
  static override NAME = '进阶任务';
  static override TAG = TagType.ZLUpTask;
  protected readonly type = PassTaskType.Season;
}
