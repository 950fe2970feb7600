/*
 * The part of the page for a sword that is still to be won. Show picks one of three groups that
 * share the same area, then fills only that one from the sword and the model. The task lines
 * handle their own taps, while the activation button is bound by DunshuPanel.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { column, group } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { stepBox } from '../../../shared/growth/StepBox';
import { whole } from '../../../ui/framework/skinParts';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { DunshuInfo } from '../DunshuInfo';
import { byTasks, sortTasks } from '../swordRules';
import { DunshuTaskItem } from './DunshuTaskItem';

const SwordUnlockSkin = skin(
  'SwordUnlockSkin',
  { width: 696, height: 506, touchThrough: true },
  group(
    'gpLocked',
    whole,
    panel(
      { left: 0, right: 0, y: 72, height: 212 },
      image({ source: 'ui_tyzy_suo', horizontalCenter: 0, y: 44, width: 64, height: 64 }),
      label('lbLocked', { look: 'heading', horizontalCenter: 0, y: 128, wordWrap: false }),
    ),
  ),
  group(
    'gpTasks',
    whole,
    progressBar('bar', { width: 560, height: 30, horizontalCenter: 0, y: 12 }),
    scroller({ x: 12, y: 62, width: 672, height: 440 }, column('tasks', { gap: 8 })),
  ),
  group(
    'gpActivate',
    whole,
    panel(
      { left: 0, right: 0, y: 72, height: 212 },
      label({ text: '激活属性', look: 'heading', horizontalCenter: 0, y: 18 }),
      column('attributes', { gap: 2, horizontalCenter: 0, y: 66 }),
    ),
    stepBox('step', { x: 0, y: 300, text: '激活' }),
  ),
);

/** What the player does for a sword that he does not have: another one comes first, or tasks, or its activation. */
export class SwordUnlockView extends skinned(Component, SwordUnlockSkin) {
  show(sword: DunshuInfo): void {
    // The lock outranks the tasks, and activation is what remains, so exactly one group is
    // visible. The branches below rely on this and repeat the same order.
    const isLocked = GG.DunshuModel.PrevDunshuLock(sword.id);
    this.gpLocked.visible = isLocked;
    this.gpTasks.visible = !isLocked && sword.DoingTask();
    this.gpActivate.visible = !isLocked && !sword.DoingTask();
    if (isLocked) this._showLock(sword);
    else if (this.gpTasks.visible) this._showTasks(sword);
    else this._showActivation(sword);
  }

  private _showLock(sword: DunshuInfo): void {
    // The config names the sword that has to come first by its id in actCond. If that sword or its
    // config is not found, the line is written with an empty name.
    const before = GG.DunshuModel.GetInfo(sword.GetConfig()?.actCond ?? 0);
    this.lbLocked.text = `激活神剑-${before?.GetConfig()?.name ?? ''}后开启`;
  }

  private _showTasks(sword: DunshuInfo): void {
    // The lines are matched to the sorted ids by position, and as many lines are asked for as
    // there are ids. That is why ids[index] is taken to exist. A change of phase can move a task
    // to another line, so each line gets its data anew.
    const ids = sortTasks(sword.GetTaskIds(), (id) => sword.phaseOfTask(id));
    reuseLines(this.tasks, ids.length, DunshuTaskItem).forEach((line, index) => {
      line.data = { sword: sword.id, id: ids[index]! };
    });
    this.bar.maximum = sword.taskMap.size || 1;
    this.bar.value = sword.GetFinishNum();
  }

  private _showActivation(sword: DunshuInfo): void {
    UIHelper.SetGroupAttrs(this.attributes, sword.GetActAttr());
    // A sword won by tasks shows no cost. For others only the first entry is shown, though
    // DunshuPanel checks the whole cost before it sends the activation.
    this.step.show(sword.GetConfig()?.type === byTasks ? [] : sword.GetActCost()?.slice(0, 1));
    // With no cost at all nothing can be lacking, so the red point is shown without asking
    // ShowRed.
    this.step.btnUp.redPoint.visible = sword.GetActCost() === undefined || sword.ShowRed();
  }
}

export const swordUnlockView = part(SwordUnlockView);
