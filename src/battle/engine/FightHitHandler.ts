/*
 * Turns the events of one battle into actions of its figures and moves those figures frame by
 * frame. An event arrives at onFightEvent, which settles battle-wide types itself, passes leaving
 * figures to the dea handler and looks up the rest by type in a table of small functions. Where an
 * action is reported, the outside flag goes along, so a replayed action can be told from a new
 * one. Movement runs apart from the events, in a frame callback that addEvents attaches and
 * delEvents detaches, and it scales with the play speed.
 */
import { Output, OutputType } from '../../core/helpers/Output';
import { clock } from '../../engine/time/clock';
import { FightActionType, FightPlayerDirection } from '../constants/actions';
import { EntityAction } from '../constants/battle';
import { DeaType } from '../constants/things';
import { moveThing } from '../motion/movement';
import { replayAction } from '../reports/ActionReplay';
import type { SCEntityAction } from '../reports/SCEntityAction';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { ActionFlow } from './ActionFlow';
import { FightDispatcher } from './FightDispatcher';
import type { AnyFightEvent, FightEventData, FightEventFloatingData, FightEventType } from './FightEventData';
import { countFrames } from './frames';

const UNBROKEN: ReadonlySet<FightActionType> = new Set([FightActionType.Joint, FightActionType.SoulEvo]);

/**
 * A lookup by type loses the link between an event's type and its data, so onFightEvent casts the
 * entry to the general form; the typing of the table keeps each pair matched.
 */
type Act<Type extends FightEventType = FightEventType> = (
  thing: FightAvatarViewBase,
  event: FightEventData<Type>,
) => unknown;

/** Moves the things of one map and acts on every event of its battle. */
export class FightHitHandler extends ActionFlow {
  isPause = false;
  /** The skills whose picture is shown: they follow it, and a second tap does not use them again. */
  private readonly _shown = new Set<ThingSkillInfo>();
  /**
   * Engine time up to which the figures have been moved.
   */
  private _prevTime = 0;
  /**
   * A type without an entry, such as PlayerState, is dropped without a message.
   */
  private readonly _acts: { readonly [Type in FightEventType]?: Act<Type> } = {
    Run: (thing, event) => this._go(thing, event),
    Steady: (thing, event) => this._go(thing, event),
    Sprint: (thing) => thing.isLock || thing.sprint(),
    Attack: (thing, event) => this.attack(thing, event),
    SkillJoint: (thing, event) => this._splash(thing, event, 'joint'),
    SkillBagua: (thing, event) => this._splash(thing, event, 'bagua'),
    SkillThrow: (thing, { data, outside }) => {
      thing.throwSkill(data);
      this.report(thing, data.id, outside);
    },
    SkillSoulEvo: (thing, { data, outside }) => {
      thing.soulEvoSkill(data);
      this.report(thing, data.id, outside);
    },
    Taunt: (thing) => thing.taunt(),
    Advance: (thing, { outside }) => this.ctl.ptl.actionChange(thing, undefined, EntityAction.Advance, outside),
    Beating: (thing, event) => this._beat(thing, event),
    Floating: (thing, { data, outside }) => this._float(thing, data, outside),
    PlayerActionStart: (thing) => this._begin(thing),
    PlayerActionComplete: (thing, { outside }) => this.complete(thing, outside),
    PlayerAttackCheck: (thing, { data }) => this.checkEvent(thing, data),
    PlayerEffect: ({ data: record }, { data }) => record && this.ctl.atr.addEffects(record.handler, data),
    PlayerEffectToEft: ({ data: record }, { data }) => record && this.ctl.atr.addEftToEft(record.handler, ...data),
    PlayerSoundEft: (_, { data }) => data?.forEach((sound) => void this.ctl.playFightSoundEffect(sound)),
    ChildsReset: (_, { data }) => this.ctl.atr.delChildren(data),
  };

  /** Once, when the map view is made. */
  init(): void {
    // Unlike the frame callback, this listener is not removed by delEvents, so events are still
    // acted on while no frames are handled.
    this.ctl.dpc.addEventListener(FightDispatcher.EventCall, this.onFightEvent, this);
    this.updatePlaySpeed();
  }

  /**
   * During a pause the animation clock runs at scale 1 whatever PlaySpeed says; resume brings the
   * speed of the battle back.
   */
  updatePlaySpeed(isPaused = false): void {
    this.ctl.clock.timeScale = isPaused ? 1 : this.ctl.stcl.PlaySpeed;
  }

  override addEvents(): void {
    this.updatePlaySpeed();
    // Without this the first frame would move everyone for the whole time since frames were last
    // handled.
    this._prevTime = this.ctl.now;
    clock.addFrame(this.onFrame, this);
  }

  override delEvents(): void {
    clock.removeFrame(this.onFrame, this);
  }

  pause(): void {
    this.isPause = true;
    this.updatePlaySpeed(true);
  }

  resume(): void {
    this.isPause = false;
    this._prevTime = this.ctl.now;
    this.updatePlaySpeed();
  }

  /**
   * A long gap is split into equal steps that together cover it: 100 ms at speed 0.5, split in
   * two, moves each figure twice by 25 ms. Everyone takes one step before anyone takes the next.
   */
  onFrame(): void {
    if (this.isPause) return;
    const { now, stcl, atr } = this.ctl;
    const steps = countFrames(now - this._prevTime);
    const elapsed = ((now - this._prevTime) * stcl.PlaySpeed) / steps;
    this._prevTime = now;
    const things = atr.mapElements.list;
    for (let step = 0; step < steps; step++) {
      for (let i = 0; i < things.length; i++) if (!things[i].isClean) moveThing(this.ctl, things[i], elapsed);
    }
  }

  /** Plays again what someone did elsewhere. */
  actionHandler(action: SCEntityAction): void {
    replayAction(this.ctl, action);
  }

  /**
   * The battle-wide types are tested before the figure, so they work even with no sender and no
   * centre avatar. The table is reached only by a figure that exists, is not clean and is not
   * leaving.
   */
  onFightEvent({ data: event }: { readonly data: AnyFightEvent }): void {
    const thing = (event.send ?? this.ctl.atr.centerAvatar) as FightAvatarViewBase | undefined;
    // These events concern no single thing.
    if (event.type === 'PlaySpeed') this.updatePlaySpeed();
    else if (event.type === 'Shake') this.ctl.screen?.shake();
    else if (event.type === 'BlackScreen') this.ctl.screen?.toBlackScreen(event.data);
    else if (event.type === 'FlopDown' || event.type === 'Gravitation' || event.type === 'DieFlown') return;
    else if (!thing) Output.print(OutputType.Error, '主角尚未生成!!!!!');
    else if (thing.isClean) return;
    else if (thing.data?.isLeave) this.ctl.dea.fightEvent(event, thing);
    else (this._acts[event.type] as Act | undefined)?.(thing, event);
  }

  private _go(thing: FightAvatarViewBase, event: FightEventData<'Run'> | FightEventData<'Steady'>): void {
    if (thing.isLock) return;
    if (event.type === 'Steady' || event.supplyParam === 'Send_Run_Inside') thing.cleanMovePaths();
    // Steady carries no data, and a Run may come without a side; both leave the figure facing as
    // it did.
    if (event.data) thing.setToRight(event.data === FightPlayerDirection.Right);
    this.toRunOrSteady(thing, event.outside);
  }

  /** Plays the skill once its picture has left the screen, or at once when that of another skill is shown already. */
  private _splash(
    thing: FightAvatarViewBase,
    { data: skill, outside }: { readonly data: ThingSkillInfo; readonly outside: boolean },
    kind: 'joint' | 'bagua',
  ): void {
    const { screen, stcl, dataCache } = this.ctl;
    if (this._shown.has(skill)) return;
    // Kept for play to compare: if the figure carries other data by the time the picture goes, the
    // skill is dropped.
    const { data } = thing;
    const flag = kind === 'joint' ? 'isJointing' : 'isBagua';
    const play = () => {
      // The battle may be over by then.
      if (thing.isClean || thing.data !== data || !dataCache.isFighting()) return;
      // Bagua skills go this way too; the kind decides only the picture and the flag.
      thing.jointSkill(skill);
      this.report(thing, skill.id, outside);
    };
    // Without a screen the answer is undefined, and the skill plays at once.
    const isShown = screen?.showSplash(kind, skill.id, () => {
      stcl[flag] = false;
      this._shown.delete(skill);
      play();
    });
    if (!isShown) play();
    else {
      // Set after showSplash has answered, so the callback must not run within that call: it would
      // clear flag and skill first, and both would then stay set.
      stcl[flag] = true;
      this._shown.add(skill);
    }
  }

  /**
   * When hasToBeatTime answers true the hit has no effect here: the path stays and nothing is
   * reported.
   */
  private _beat(thing: FightAvatarViewBase, { data, outside }: FightEventData<'Beating'>): void {
    if (thing.hasToBeatTime()) return;
    thing.dropPath();
    this.ctl.eft.toHitClean(thing);
    thing.beating(data.act, data.key);
    const action = data.isBeatBack ? EntityAction.BeatBack : EntityAction.Beating;
    this.ctl.ptl.actionChange(thing, data.act, action, outside);
  }

  private _float(thing: FightAvatarViewBase, data: FightEventFloatingData, outside: boolean): void {
    thing.dropPath();
    // Joint skills and transformations that began in the air are not interrupted by the landing.
    if (data.isConversely && !data.isOver && UNBROKEN.has(thing.actionType)) return;
    // Once landed, a figure whose action is complete runs or stands at once; otherwise only
    // unLockAotuSteady is set, and its action goes on.
    if (!data.isOver) {
      thing.floating(data.act, data);
      this.ctl.ptl.actionChange(thing, data.act, EntityAction.Floating, outside);
    } else if (thing.currActionComplete) this.toRunOrSteady(thing, outside);
    else thing.unLockAotuSteady = true;
  }

  /** A new run of an action hits everyone anew, and the effects of the last one go. */
  private _begin(thing: FightAvatarViewBase): void {
    const { data, curActionInfo } = thing;
    if (thing.deaType === DeaType.None && data) this.ctl.hh.changeAction(data.handler, curActionInfo?.key ?? '');
    // A child without data goes as well; only isFollowParentVitro lets one outlive the start of an
    // action.
    for (const child of thing.getChildEntitys()) if (!child.data?.isFollowParentVitro) this.delEffectEntity(child);
  }
}
