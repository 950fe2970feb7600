import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseView } from '../../../../ui/framework/BaseView';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { DailyConst } from '../../DailyConst';
import type { DailyTaskInfo } from '../../dailyRecords';
import { ResRetrieveItem } from './ResRetrieveItem';

const { TASK_RETRIEVE_COST_GOD: ingots } = DailyConst;

const DailyResRetrieveSkin = pageSkin(
  'DailyResRetrieveSkin',
  scroller(
    { x: 14, y: 10, width: 692, height: 1050 },
    list('taskList', { itemRenderer: ResRetrieveItem, gap: 8, whenEmpty: '没有错过的任务' }),
  ),
);

/** Makes up for what tasks would have brought that were missed yesterday. */
export class DailyResRetrievePanel extends skinned(BaseView, DailyResRetrieveSkin) {
  static override NAME = '资源找回';
  static override ICON = 'rc_zyzh';
  static override TITLE = '日常';
  static override TAG = TagType.GhostRetrieve;

  override OnOpen(): void {
    this.observe(MessageDef.DAILY_RETRIEVELIST_UPDATE, this._read);
    this._read();
    this.follow(this._show);
  }

  private _read(): void {
    if (this._missed.length) GG.DailyModel.RecordResRetrieveFlag(ingots, true);
    else GG.UserTips.InfoTip('没有资源可找回');
  }

  private get _missed(): DailyTaskInfo[] {
    return GG.DailyModel.GetRetrieveResListByType(ingots);
  }

  private _show(): void {
    this.taskList.dataProvider = this._missed;
  }
}
