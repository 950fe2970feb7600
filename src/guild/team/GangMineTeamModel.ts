import { FightType } from '../../battle/constants/FightType';
import { TeamBaseModel } from '../../pvp/team/TeamBaseModel';

/** Teams for the guild mine, which is open to everybody. */
export class GangMineTeamModel extends TeamBaseModel {
  constructor() {
    super(FightType.AnimalFb);
  }

  override CheckEnter(_level: number): boolean {
    return true;
  }
}
