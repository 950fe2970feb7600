import { SCFightType } from '../constants/kinds';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';

export interface EntityActionMessage {
  handler?: number;
  type?: number;
  param?: number;
  x?: number;
  y?: number;
  dir?: number;
}

export interface EntityMoveMessage {
  playerid?: number;
  dir?: number;
  x?: number;
  y?: number;
}

/** What someone did elsewhere, to be done again here. */
export class SCEntityAction {
  constructor(
    readonly handler: number,
    public type: SCFightType,
    /** A direction for Run, the id of the skill for Attack, the skill itself for Joint. */
    public param: number | ThingSkillInfo,
    readonly x: number,
    readonly y: number,
    readonly isRight: boolean,
  ) {}

  static create({ handler = 0, type = 0, param = 0, x = 0, y = 0, dir = 0 }: EntityActionMessage): SCEntityAction {
    return new SCEntityAction(handler, type, param, x, y, dir === 1);
  }

  /** A step of a player in the main city or on an activity map. */
  static createCity({ playerid = 0, dir = 0, x = 0, y = 0 }: EntityMoveMessage): SCEntityAction {
    return new SCEntityAction(playerid, SCFightType.Run, dir, x, y, dir === 1);
  }
}
