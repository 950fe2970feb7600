/*
 * Runs the row of joint skill buttons in a battle: it fills the list from the fight model, steps
 * the buttons every frame and turns a tap or an automatic trigger into a dispatched 'SkillJoint'.
 * Between show and hide it listens to fight news, the frame clock and taps, so the two calls have
 * to be paired. A change of skills rebuilds the entries through updateFightSkills, while onStep
 * just advances the buttons that are there. Both ways of use end in execSkill, which needs the ctl
 * set by updateCtl.
 */
import { FightResultType } from '../../../battle/constants/battle';
import { FightType } from '../../../battle/constants/FightType';
import type { FightCtrlInfo } from '../../../battle/engine/FightCtrlInfo';
import { currentFight } from '../../../battle/models/currentFight';
import { type FightListener, FightNotify } from '../../../battle/models/FightNotify';
import type { JointSkill } from '../../../battle/models/MapModelBase';
import { findSkillConfig, ThingSkillInfo } from '../../../battle/skills/ThingSkillInfo';
import { GG } from '../../../core/registry/GG';
import { clock } from '../../../engine/time/clock';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { CheckBox } from '../../../engine/ui/CheckBox';
import { type ListItemEvent, UIEvent } from '../../../engine/ui/events';
import type { Group } from '../../../engine/ui/Group';
import type { List } from '../../../engine/ui/List';
import { GeneralModelType } from '../../../general/constants/GeneralModelType';
import { features, type HandPointer } from '../../../ui/navigation/features';
import { GameConst } from '../../GameConst';
import { canUseSkills } from './canUseSkills';
import { FubenSkillItem } from './FubenSkillItem';

/** A last use so long ago that the skill is ready. */
const LONG_AGO = 3;

/** A skill that the player does not have yet, to make him curious. */
function offeredSkill(id: number): JointSkill[] {
  const config = findSkillConfig(id);
  if (!config) return [];
  const skill = new ThingSkillInfo(id, config);
  skill.cd = LONG_AGO;
  skill.unLock = false;
  return [{ handler: 0, skill }];
}

/** The skills that two use together, each with its button. They go off by a tap or, if the player likes, by themselves. */
export class FubenSkillView implements Partial<FightListener> {
  ctl: FightCtrlInfo | undefined;
  private readonly _entries = new ArrayCollection<JointSkill>();
  private _hand: HandPointer | undefined;

  constructor(
    readonly gp: Group,
    readonly skillList: List,
    readonly btn: CheckBox,
  ) {
    gp.visible = false;
    skillList.itemRenderer = FubenSkillItem;
    skillList.dataProvider = this._entries;
  }

  show(): void {
    FightNotify.n.register(this);
    this.updateFightSkills();
    clock.addFrame(this.onStep, this);
    this.skillList.addEventListener(UIEvent.ITEM_TAP, this._tap, this);
  }

  hide(): void {
    FightNotify.n.unregister(this);
    // The items are found among the list's children, so they give back their covers and clips
    // before the entries are removed.
    for (const item of this._items) item.destroy();
    this._entries.removeAll();
    clock.removeFrame(this.onStep, this);
    this.skillList.removeEventListener(UIEvent.ITEM_TAP, this._tap, this);
    this._hand?.OnClose();
    if (GG.ViewManager.isShow('GeneralNotActCombinPanel')) GG.ViewManager.close('GeneralNotActCombinPanel');
  }

  updateCtl(ctl: FightCtrlInfo | undefined): void {
    this.ctl = ctl;
  }

  /** The player has other skills now, or they cool. */
  updateFightSkills(): void {
    const fight = GG.getFightModel()!;
    if (fight.getFightState() > FightResultType.Fighting) return;
    const offered = GG.GeneralModel.GetModel(GeneralModelType.CombSkill).GetTempCombSkillId();
    this.gp.visible = fight.hasJoint() || offered !== undefined;
    this.btn.visible = fight.hasUnlockJoint();
    if (!this.gp.visible) return;
    // Covers and shines belong to the items, not to the entries, so they are released before new
    // entries are set.
    for (const item of this._items) item.destroy();
    const skills = [...fight.getSkillJoint().values()];
    // The offered skill appears only when there is no joint skill: two skills and an offer give
    // two buttons, no skill and an offer give one locked button.
    this._entries.replaceAll(skills.length || !offered ? skills : offeredSkill(offered));
    this._pointAtFirst();
  }

  /** A skill was used. */
  updateFightSkillID(handler: number, skillId: number): void {
    const fight = GG.getFightModel()!;
    if (!fight.isInMap() || fight.getMainGeneral() < 1) return;
    const thing = fight.findDataByID(handler);
    if (!thing) {
      console.error('Not find MainGeneral handler:', fight.getMainGeneral());
      return;
    }
    const skill = thing.skill?.findSkill(skillId);
    // A skill without a cooldown leaves the look of the buttons unchanged, so it causes no
    // rebuild.
    if (skill?.hasCD() && skill.isJointSkill) this.updateFightSkills();
  }

  onStep(): void {
    const fight = GG.getFightModel()!;
    const leader = fight.isFighting() ? fight.findDataByID(fight.getMainGeneral()) : undefined;
    if (!leader || leader.isLeave) return;
    for (const item of this._items) {
      // checkAndStep has to run for each item even with AutoJoint off, because it redraws the
      // cooldown. checkIsAutoSkill starts its pause with a true answer, so if isJointing holds the
      // use back, the next try comes at least 2500 ms later.
      const isDue = item.checkAndStep() && item.checkIsAutoSkill();
      if (isDue && !this.ctl?.stcl.isJointing && GameConst.AutoJoint) this.execSkill(item);
    }
  }

  execSkill(item: FubenSkillItem): void {
    const { handler, skill } = item.data ?? {};
    if (!skill) return;
    // Reached by a tap only: onStep passes on no locked skill, since checkAndStep answers false
    // for it.
    if (!skill.unLock) {
      GG.ViewManager.open('GeneralNotActCombinPanel', skill.id);
      return;
    }
    const owner = this.ctl?.atr.findEntity(handler ?? 0);
    if (!owner || !canUseSkills()) return;
    item.btnOnEft();
    // The first use ends the hint, and the flag keeps _pointAtFirst from showing it again.
    if (this._hand && !GG.GuideUtil.isOnlyOneTime) {
      GG.GuideUtil.isOnlyOneTime = true;
      this._hand.OnClose();
    }
    if (skill.isJointSkill) this.ctl?.dpc.dispatch('SkillJoint', skill, owner);
  }

  private get _items(): FubenSkillItem[] {
    // filter gives a new array, so a rebuild of the list during a loop over the items does not
    // shift that loop.
    return this.skillList.children.filter((child) => child instanceof FubenSkillItem);
  }

  private _tap({ itemRenderer }: ListItemEvent): void {
    this.execSkill(itemRenderer as FubenSkillItem);
  }

  /** Shows new players what to tap, once. */
  private _pointAtFirst(): void {
    const stage = GG.Config.GuideBaseConfig?.hejiskillShow;
    const isFirst = stage && GG.getFightModel()?.getFightType() === FightType.FBoss && stage === currentFight.fbId;
    if (!isFirst || !this._entries.length || GG.GuideUtil.isOnlyOneTime) return;
    // The list builds its buttons when it is validated, so right after replaceAll they may not
    // exist yet.
    this.skillList.validateNow();
    const [first] = this._items;
    if (!first) return;
    this._hand ??= new features.GuideHand();
    this._hand.ShowHandGuide(undefined, first, this);
  }
}
