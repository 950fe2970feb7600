import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { skinned } from '../../engine/ui/skin';
import { TaskState } from '../../hud/quest/constants/TaskState';
import { FubenSkin } from '../../ui/framework/FubenSkin';
import { FullView } from '../../ui/framework/FullView';
import { tabsOf } from '../../ui/framework/TabViewData';
import { classNamed } from '../../ui/framework/windowClasses';
import { GuideIndexDef } from '../../ui/navigation/constants/GuideIndexDef';
import { GangBossPanel } from '../boss/ui/GangBossPanel';
import { GangActivityPanel } from './activities/GangActivityPanel';
import { GangTaskPanel } from './activities/GangTaskPanel';
import { GangInfoMainPanel } from './home/GangInfoMainPanel';
import { GangSkillListView } from './skills/GangSkillListView';

/** The player's guild. It closes with every change of guild. */
export class GangMainWin extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () =>
    tabsOf(GangInfoMainPanel, GangTaskPanel, GangSkillListView, GangActivityPanel, GangBossPanel);

  /** May be told where to begin, and on which of the pages about the guild itself (`GangType`). */
  override OnOpen(tab = 0, page?: number): void {
    this.showPages(tab, page);
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
    GG.GangModel.sendGetSkillInfos();
    TimerManager.ins().doNext(this._endGuide, this);
  }

  override OnClose(): void {
    classNamed('MainBottomPanel').CloseNav(this);
  }

  /** The quest is done as soon as the player has a guild: the hand shows the way back to its reward. */
  private _endGuide(): void {
    const { UserTask } = GG;
    const isDone = UserTask.mainTaskData[0]?.state === TaskState.GET;
    if (!isDone || UserTask.GetCurTaskType() !== GuideIndexDef.GUIDE_240001) return;
    GG.GuideUtil.Finish(this, this.commonWindowBg.returnBtn);
  }
}
