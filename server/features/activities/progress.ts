import { GuideIndexDef } from '../../../src/ui/navigation/constants/GuideIndexDef';
import type { Player } from '../../game/Player';
import { countDeeds } from '../deeds';
import { countOf } from '../quests';
import { recharges } from '../recharges';

/** What a target may ask for: yuan that were paid, or any goal of the quests. */
export const recharged = 1005;
export const { GUIDE_1052: recruits, GUIDE_60040: arenaFights, GUIDE_30010: stages } = GuideIndexDef;

/** The count from which progress starts: what the player did before does not count, but what he has reached does. */
export const countBefore = (player: Player, type: number): number =>
  type === recharged ? recharges(player).total : countDeeds(player, type);

export const countNow = (player: Player, type: number): number =>
  type === recharged ? recharges(player).total : countOf(player, type);

/** What was done since; `before` is what `countBefore` told then. */
export const progressSince = (player: Player, type: number, before = 0): number =>
  Math.max(0, countNow(player, type) - before);
