import type { Cost } from '../../core/checks/Checker';
import { TeamBaseModel } from './TeamBaseModel';

/** A level of a team dungeon, as all windows of such dungeons show it. */
export interface TeamLevel {
  key: number;
  title: string;
  /** Row of the monsters' table; 0 where no figure is shown. */
  bossid: number;
  firstRewards: readonly Cost[];
  rewards: readonly Cost[];
  /** What may be found there besides. */
  drops: readonly Cost[];
  /** The power that is enough for it; 0 where nothing is said. */
  suggest: number;
}

/** Teams for a dungeon with levels of which the player chooses one. */
export abstract class CrossTeamBaseModel extends TeamBaseModel {
  /** The place of the level that the player has chosen, -1 for none. */
  index = -1;

  /** From the lowest level on. */
  abstract GetConfig(): readonly TeamLevel[];

  /** The place of the level to show: a room keeps the one for which it was made, whatever was chosen meanwhile. */
  placeToShow(chosen: number): number {
    const { mTeamInfo: team } = this;
    const ofRoom = team.HasTeam() ? this.GetConfig().findIndex(({ key }) => key === team.level) : -1;
    return ofRoom < 0 ? chosen : ofRoom;
  }

  /** Whether the player has yet to pass the level for the first time. */
  IsFirst(_level: number): boolean {
    return true;
  }

  /** What the level waits for; empty when it is open. */
  IsNotEnter(_level: number): string {
    return '';
  }
}
