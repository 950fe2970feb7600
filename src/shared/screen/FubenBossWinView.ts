import { Deblocking } from '../../core/deblocking/Deblocking';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Tween } from '../../engine/time/tween';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { TaskState } from '../../hud/quest/constants/TaskState';
import type { QuestRow } from '../../hud/quest/tables';
import type { TaskData } from '../../hud/quest/UserTask';
import { BaseView } from '../../ui/framework/BaseView';
import { whole } from '../../ui/framework/skinParts';
import { GuideIndexDef } from '../../ui/navigation/constants/GuideIndexDef';
import { createClip } from '../../ui/widgets/clips';

const textLeft = 16;
const slide = 100;
const slideTime = 200;

const GuajiInfoSkin = skin(
  'GuajiInfoSkin',
  { width: 320, height: 84 },
  group(
    'gp',
    { width: 320, height: 84, touchEnabled: true, touchThrough: false, touchChildren: false },
    image('bgTask', { source: 'ui_zjm_renwudi', ...whole }),
    label('lbMission', { look: 'outlined', x: textLeft, y: 12, width: 288, wordWrap: false }),
    label('rewardText', { look: 'note', x: textLeft, y: 48, width: 288, wordWrap: false }),
  ),
);

/** The current quest on the field. A tap leads to where it is done or, afterwards, claims the reward. */
export class FubenBossWinView extends skinned(BaseView, GuajiInfoSkin) {
  /** Whether the hand may point here; windows in which it would disturb say no. */
  static ishowHand = true;

  /** Quests whose progress is shown as 0/1, whatever the server counts. */
  readonly TaskIndexs: readonly number[] = [30010, 40010, 1010, 40011, 40012];
  /** The quest that was announced last. */
  private m_id = 0;

  override OnOpen(): void {
    this.AddClick(this.gp, this._tapped);
    this.observe(MessageDef.UPDATE_MAIN_TASK, this._announce);
    const glow = this.gp.addChild(createClip());
    Object.assign(glow, { x: this.gp.width / 2 - 24, y: this.gp.height / 2 + 3.5, scaleX: 0.8, scaleY: 0.825 });
    glow.loadUIEftLoop('eff_ui_ton_renwu');
    this.follow(this._show);
    this._announce();
  }

  override OnClose(): void {
    this._settle();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.gp };
  }

  private _announce(): void {
    const quest = GG.UserTask.mainTaskData[0];
    const { id = 0 } = quest ?? {};
    if (id && id !== this.m_id) this._slideIn();
    else if (!id && this.m_id) GG.GuideUtil.HideGuideHand();
    this.m_id = id;
    const row = GG.UserTask.getTaskConfigById(id);
    if (quest && row) this._guide(quest, row);
  }

  private _show(): void {
    const quest = GG.UserTask.mainTaskData[0];
    const row = quest && GG.UserTask.getTaskConfigById(quest.id);
    this.visible = quest !== undefined;
    if (row) this._write(quest, row);
    else this.lbMission.text = '';
  }

  private _write({ value, state }: TaskData, { condition, desc, showAward }: QuestRow): void {
    const isOneStep = this.TaskIndexs.includes(condition.type);
    const progress = isOneStep ? '0/1' : `${value}/${condition.value}`;
    const ends: Partial<Record<TaskState, string>> = {
      [TaskState.FINISH]: `|C:0xff0000&T:(${progress})|`,
      [TaskState.GET]: '|C:0x00ff00&T:(完成)|',
    };
    const end = ends[state];
    if (end) this.lbMission.textFlow = TextFlowMaker.generateTextFlow(desc + end);
    const names = showAward.slice(0, 2).map(({ id }) => GG.GetItem(id)?.name ?? '');
    this.rewardText.text = names.join(',');
  }

  /** Leads to where the quest is done, or back here when it is. */
  private _guide({ state }: TaskData, { condition, guide, guidecount }: QuestRow): void {
    const { GuideUtil, ViewManager } = GG;
    if (state === TaskState.GET) {
      if (!FubenBossWinView.ishowHand) return;
      GuideUtil.Finish(ViewManager.getView('PlayFunView'), this.gp);
      // The popup in which it was done may lie over the field.
      GuideUtil.GetTargetGuideViewById(condition.type);
    } else if (state === TaskState.FINISH && guide) {
      const isKnown = guidecount && (GuideUtil.mGuideDoneCount[guide] ?? 0) >= guidecount;
      if (!isKnown && !ViewManager.isShow('WelComeLandingPanel')) GuideUtil.Start(guide);
    }
  }

  private _tapped(): void {
    const quest = GG.UserTask.mainTaskData[0];
    if (!quest) return;
    const row = GG.UserTask.getTaskConfigById(quest.id);
    if (quest.state !== TaskState.FINISH) this._claim(quest.id, row);
    else if (row) this._lead(row);
  }

  private _lead({ condition, funcopen, guide }: QuestRow): void {
    if (funcopen && !Deblocking.Check(funcopen)) return;
    if (guide && GG.Config.GuideStepConfig[guide]?.[0]?.skip === 0) return;
    const isStage = !guide && condition.type === GuideIndexDef.GUIDE_30010;
    if (isStage) GG.GuideUtil.HideGuideHand();
    GG.ViewManager.TaskGuide(isStage ? GuideIndexDef.GUIDE_99999 : condition.type, condition.value);
    if (guide) GG.GuideUtil.TakeWay(guide);
  }

  private _claim(id: number, row: QuestRow | undefined): void {
    GG.UserTask.sendGetTask(id);
    if (!row || GG.UserTask.getTaskConfigById(row.nextid ?? 0)) return;
    GG.UserTask.clear();
    GG.MessageCenter.dispatch(MessageDef.COMPLETE_TACK);
    GG.UserTips.showTips('已完成所有任务!');
  }

  private _slideIn(): void {
    this._settle();
    Tween.get(this.lbMission)
      .to({ x: textLeft + slide, alpha: 0 }, slideTime)
      .to({ x: textLeft }, slideTime)
      .to({ alpha: 1 }, slideTime);
  }

  private _settle(): void {
    Tween.removeTweens(this.lbMission);
    Object.assign(this.lbMission, { x: textLeft, alpha: 1 });
  }
}

export const fubenBossWinView = part(FubenBossWinView);
