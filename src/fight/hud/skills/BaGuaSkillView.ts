/*
 * Shows one skill with a charging bar, and casts it on a tap or by itself while the bound check
 * box is ticked. A timer polls the skill every 100 ms, but only once the view is open and a skill
 * is set, in whichever order these happen. Both ways of casting meet in `_cast`, which makes the
 * last checks before it dispatches to the controller from `bindCtl`.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import type { FightCtrlInfo } from '../../../battle/engine/FightCtrlInfo';
import type { ThingSkillInfo } from '../../../battle/skills/ThingSkillInfo';
import { GG } from '../../../core/registry/GG';
import { serverClock } from '../../../core/time/serverClock';
import { TimerManager } from '../../../core/timer/TimerManager';
import type { CheckBox } from '../../../engine/ui/CheckBox';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { canUseSkills } from './canUseSkills';

const STEP = 100;

const BaguaSkillSkin = skin(
  'BaguaSkillSkin',
  { width: 100, height: 116, touchEnabled: true },
  image({ source: 'ui_zd_jinengkuang', left: 0, right: 0, top: 0, height: 100 }),
  image('imgBagua', { left: 8, top: 8, width: 84, height: 84 }),
  progressBar('progress', { minWidth: 0, left: 0, right: 0, bottom: 0, height: 16, labelFunction: () => '' }),
);

/** The skill of the player's bagua card, with its rage. */
export class BaGuaSkillView extends skinned(BaseView, BaguaSkillSkin) {
  skillInfo: ThingSkillInfo | undefined;
  private ctl: FightCtrlInfo | undefined;
  private checkBox: CheckBox | undefined;

  bindCtl(ctl: FightCtrlInfo | undefined): void {
    this.ctl = ctl;
  }

  bindCheckBox(box: CheckBox): void {
    this.checkBox = box;
  }

  override OnOpen(): void {
    this.AddClick(this, this._tap);
    if (this.skillInfo) this.AddLoopTimer(STEP, this._step);
  }

  UpdateSkillData(skill: ThingSkillInfo | undefined): void {
    this.skillInfo = skill;
    // Removed before it may be added again, so a change of skill leaves no second timer, and
    // losing the skill stops it.
    TimerManager.ins().remove(this._step, this);
    if (!skill) return;
    const icon = GG.BaGuaPModel.GetSkillResIcon(skill.id);
    this.imgBagua.source = icon && ResDataPath.GetSkillImgPath(icon);
    if (this.m_IsOpen) this.AddLoopTimer(STEP, this._step);
  }

  private _step(): void {
    const { skillInfo: skill, progress, checkBox } = this;
    if (!skill) return;
    // A `cdTime` of 0 would leave the bar without a range, hence the 1. With 10 000, a moment 3000
    // ms after `cd` fills three tenths.
    progress.maximum = skill.cdTime || 1;
    progress.value = serverClock.milliseconds - skill.cd;
    // Tried again at each step, so a cast that `_cast` turns down now can succeed 100 ms later.
    if (checkBox?.selected && !skill.isCoolCD) this._cast(skill);
  }

  private _tap(): void {
    const { skillInfo: skill } = this;
    if (!skill) return;
    if (skill.isCoolCD) GG.UserTips.InfoTip('怒气未满');
    else this._cast(skill);
  }

  private _cast(skill: ThingSkillInfo): void {
    const { ctl } = this;
    // Turned down without a tip, since the automatic cast may come here ten times a second.
    if (!ctl || ctl.stcl.isBagua || !canUseSkills()) return;
    const player = ctl.atr.findEntity(ctl.dataCache.getMainPlayer());
    // In battles where players take turns, the current one may be someone else.
    if (player?.data?.isSelf) ctl.dpc.dispatch('SkillBagua', skill, player);
  }
}

export const baGuaSkillView = part(BaGuaSkillView);
