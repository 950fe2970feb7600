import { type FightListener, FightNotify } from '../../battle/models/FightNotify';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { random } from '../../engine/base/random';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { isTapHeld } from '../../engine/input/touch';
import { clock } from '../../engine/time/clock';
import { GuideHand } from '../../shared/screen/GuideHand';
import type { WindowClass } from '../../ui/framework/BaseEuiView';
import { TaskState } from '../quest/constants/TaskState';
import { tellStory } from './fieldStory';
import { GuideConst } from './GuideConst';
import { guidedPanels } from './guidedPanels';
import { NO_GUIDE, Pointer, raiseAbove, StepRunner } from './StepRunner';
import type { GuideStep } from './tables';

/** Where guides find the current quest. */
const quests = { panel: 1, pos: 1 } as const;
/** After this guide the hand shows where the next quest waits. */
const toTheQuests = 7;

const isQuestDone = () => GG.UserTask.mainTaskData[0]?.state === TaskState.GET;

const chatSentence = 1;
const story = 2;

/**
 * Leads the player from control to control: a hand stands on the one that he must tap next. The quests decide which
 * guide runs; nothing of it is kept.
 */
export class GuideUtil extends StepRunner implements Partial<FightListener> {
  /** A control was pointed at that is shown only once. */
  isOnlyOneTime = false;
  /** How often each guide was gone through since the start. */
  readonly mGuideDoneCount: Record<number, number> = {};
  private guideHand: GuideHand | undefined;
  /** The step at which the hand stands. */
  private _shownStep = 0;
  /** Taps on the last control count once until the guide begins anew. */
  private _isDone = false;

  /** The one pointer of all guides. */
  get mGuideHand(): GuideHand {
    this.guideHand ??= new GuideHand();
    return this.guideHand;
  }

  Init(): void {
    this.guideFrame = 0;
    clock.addFrame(this.tick, this);
    FightNotify.n.register(this);
  }

  /** What the hand points at goes with the scene. */
  enterFight(): void {
    this.m_ShowState = Pointer.idle;
    this.guideHand?.OnClose();
  }

  Start(guideId: number): void {
    this._isDone = false;
    this.m_ShowState = Pointer.shown;
    this.begin(guideId);
  }

  /** Ends the guide and points at one control. */
  Finish(view: DisplayObject | undefined, control: DisplayObject | undefined): void {
    if (!view || !control) return;
    this.m_ShowState = Pointer.idle;
    this.m_GuideId = NO_GUIDE;
    this.m_GuideStep = undefined;
    this._show(view, control, 0);
  }

  /** Goes on with a guide at the step of this number, from 1. */
  ShowGuideStep(guideId: number, index: number): void {
    this._isDone = false;
    this.m_GuideId = guideId;
    this.Guide(index - 1);
  }

  /**
   * Opens the first window to which a guide leads, and goes on there: for a tap on the quest, unless the quest is the
   * guide's own first step.
   */
  TakeWay(guideId: number): void {
    const steps = Object.values(GG.Config.GuideStepConfig[guideId] ?? {}) as GuideStep[];
    if (steps[0]?.panel === quests.panel && steps[0].pos === quests.pos) return;
    for (const { panel, index } of steps) {
      const [window, page] = guidedPanels[panel] ?? [];
      if (!window || GG.ViewManager.isShow(window)) continue;
      if (GG.ViewManager.openUI(window, page)) this.ShowGuideStep(guideId, index);
      return;
    }
  }

  /** Shows the last step of the current quest's guide again, if the quest asks for this and is done. */
  GetTargetGuideViewById(questType: number): void {
    const { UserTask, ViewManager } = GG;
    if (UserTask.GetCurTaskType() !== questType || !isQuestDone()) return;
    const guide = UserTask.GetMainTask()?.cfg.guide ?? 0;
    const steps = GG.Config.GuideStepConfig[guide] ?? {};
    const index = Object.values(steps).at(-1)?.index ?? 0;
    const step = steps[index - 1];
    const window = step && GuideConst.GetViewByIdPanelId(step.panel);
    if (window && ViewManager.isShow(window as WindowClass)) this.ShowGuideStep(guide, index);
  }

  /** The hand stays where it is and follows nobody. */
  HideGuideHandNow(): void {
    this.m_ShowState = Pointer.idle;
  }

  OnTargetTap(guideId: number, step: number): void {
    if (guideId !== this.m_GuideId || isTapHeld()) return;
    const steps = GG.Config.GuideStepConfig[guideId];
    if (!steps) {
      this._rest();
      return;
    }
    if (!steps[step + 1]) this._countDone(guideId);
    // What the tap has closed may have begun the guide anew.
    if (step !== this._shownStep) return;
    const { ui } = steps[step] ?? {};
    if (ui?.type !== story) this.Guide(step + 1);
    else {
      this.HideGuideHand();
      tellStory(ui.id, ui.value, () => this.Guide(step + 1));
    }
  }

  protected DoGuide(step: number): void {
    const steps = GG.Config.GuideStepConfig[this.m_GuideId];
    const row = steps?.[step];
    if (!steps) this.HideGuideHand();
    else if (!row) this._endSteps();
    else {
      prepare(row);
      const found = GuideConst.GetTarget(row.panel, row.pos);
      this._show(found?.view, found?.control, step);
    }
  }

  protected follow(milliseconds: number): void {
    const hand = this.guideHand;
    if (!hand?.stage) return;
    hand.OnUpdate(milliseconds);
    if (GuideConst.isBusy) hand.visible = false;
  }

  protected closeHand(): void {
    this.guideHand?.OnClose();
    // Whoever closed the last window in a way of his own is led on all the same.
    if (isQuestDone()) this._leadToQuests();
  }

  private _countDone(guideId: number): void {
    if (this._isDone) return;
    this._isDone = true;
    this.mGuideDoneCount[guideId] = (this.mGuideDoneCount[guideId] ?? 0) + 1;
  }

  /** The hand stays at the last control, unless that has gone. */
  private _rest(): void {
    if (this.m_ShowState === Pointer.shown) this.m_ShowState = Pointer.idle;
  }

  private _endSteps(): void {
    this._rest();
    if (isQuestDone() || this.m_GuideId === toTheQuests) this._leadToQuests();
  }

  /** Where the field lies under a popup, nothing else leads back to a finished quest. */
  private _leadToQuests(): void {
    const field = GG.ViewManager.getView('PlayFunView');
    if (field?.stage) this.Finish(field, GuideConst.GetTarget(quests.panel, quests.pos)?.control);
  }

  private _show(view: DisplayObject | undefined, control: DisplayObject | undefined, step: number): void {
    if (!view || !control) {
      this.HideGuideHand();
      return;
    }
    const hand = this.mGuideHand;
    const glides = this.m_ShowState !== Pointer.idle && hand.visible && hand.stage !== null;
    raiseAbove(hand, view);
    if (glides) hand.MoveToTarget(this.m_GuideId, step, view, control);
    else hand.ShowTarget(this.m_GuideId, step, view, control);
    this._shownStep = step;
    this.m_ShowState = Pointer.shown;
  }
}

function prepare({ preui }: GuideStep): void {
  if (!preui) return;
  if (preui.type !== chatSentence) {
    console.error(`not imple PreTrigger type => ${preui.type}`);
    return;
  }
  GG.MessageCenter.dispatch(MessageDef.MINICHATSCAL_ALL);
  const { text = [] } = GG.Config.GuideBaseConfig;
  GG.MessageCenter.dispatch(MessageDef.PLAYER_COPY_NAME, text[Math.floor(random() * text.length)], true);
}
