import { Output, OutputType } from '../../core/helpers/Output';
import type { PointLike } from '../../engine/display/geometry';
import { FightActionType, FightPlayerDirection } from '../constants/actions';
import { SCFightType } from '../constants/kinds';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { leadTo } from '../motion/movement';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { DirectionUtil } from './DirectionUtil';
import type { SCEntityAction } from './SCEntityAction';
import { hearSite, TRUST, type Word } from './sites';

/** By `FightPlayerDirection`. */
const signs = [0, -1, 1, -1, 1] as const;

/** Lets a thing do what it did elsewhere. Nothing of it is reported again. */
export function replayAction(ctl: FightCtrlInfo, action: SCEntityAction): void {
  const thing = ctl.atr.findFighter(action.handler);
  if (!thing) {
    Output.print(OutputType.Error, '未识别的Entity handler:', action.handler);
    return;
  }
  if (action.type === SCFightType.Run) run(ctl, thing, action);
  else if (action.type === SCFightType.Attack) attack(ctl, thing, action);
  else if (action.type !== SCFightType.Skill) {
    stand(thing, action);
    if (action.type === SCFightType.Steady) {
      thing.playerLeftOrRight = thing.playerUpOrDown = FightPlayerDirection.None;
      ctl.dpc.dispatch('Steady', undefined, thing, true);
    } else if (action.type === SCFightType.Joint) {
      ctl.dpc.dispatch('SkillJoint', action.param as ThingSkillInfo, thing, true);
    } else ctl.dpc.dispatch('Taunt', action.param, thing, true);
  }
}

function stand(thing: FightAvatarViewBase, action: SCEntityAction): void {
  hearSite(thing, action);
  thing.setToRight(action.isRight);
}

/**
 * The player's own fighters and walkers in the city are not moved to the reported place, since they would jump back.
 * Someone who stops in the city first finishes his path.
 */
function run(ctl: FightCtrlInfo, thing: FightAvatarViewBase, action: SCEntityAction): void {
  const isFollowed = ctl.isBattle && !thing.data?.isSelf;
  const last = isFollowed ? hearSite(thing, action) : undefined;
  DirectionUtil.updateThingDir(action.param as number, thing);
  if (thing.IsRun()) {
    ctl.dpc.dispatch('Run', undefined, thing, true, 'Send_Run_Inside');
    if (isFollowed) follow(thing, action, last);
  } else {
    ctl.dpc.dispatch('Steady', undefined, thing, true);
    if (!ctl.isBattle && !thing.data?.isSelf) leadTo(thing, action);
  }
}

/**
 * Walks on in the direction between the last two reported places, which is finer than the eight directions, but only a
 * short distance in case no further report comes.
 */
function follow(thing: FightAvatarViewBase, { x, y }: PointLike, last: Word | undefined): void {
  const { ctl, data } = thing;
  if (!data) return;
  const isFresh = last && ctl.now - last.time < TRUST && (last.x !== x || last.y !== y);
  const dx = isFresh ? x - last.x : signs[thing.playerLeftOrRight];
  const dy = isFresh ? y - last.y : signs[thing.playerUpOrDown];
  const part = data.getHorizonSpeed(TRUST) / Math.hypot(dx, dy);
  const goal = { x: Math.round(x + dx * part), y: Math.round(y + dy * part) };
  thing.movePaths([ctl.mapData?.checkWalkableByPix(goal.x, goal.y) === false ? { x, y } : goal]);
}

function attack(ctl: FightCtrlInfo, thing: FightAvatarViewBase, action: SCEntityAction): void {
  const skill = thing.data?.skill?.findSkill(action.param as number);
  if (!skill) {
    const { handler, param } = action;
    Output.print(OutputType.Error, handler, ' avatarID ', thing.data?.avatarId, ' not find skill id ', param);
    return;
  }
  stand(thing, action);
  // The attack was already over on the other client.
  if (thing.actionType === FightActionType.Attack && !thing.checkInsideNextAction(skill.actionKey)) thing.steady();
  ctl.dpc.dispatch('Attack', skill, thing, true, skill.isNorAttack ? 'Attack_Nor_Auto' : undefined);
}
