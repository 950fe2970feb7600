/*
 * Answers the requests for guards and god soldiers, which differ only in the kind that is handed
 * on. The shared functions from steps do the work and return the new state of the system; the
 * helpers here pick the fields that changed and rename them for the reply. No handler pushes a
 * message of its own.
 */
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { growFar, raiseSkill, step, useElixirs, wearPiece } from './steps';

/** Guards and god soldiers: their new state goes into the reply. */

type Kind = 'guard' | 'weapon';

/**
 * The names shift on the way out: the stage is sent as steps, and the steps within it as stepnum.
 */
function stepOf(player: Player, kind: Kind, autoBuy?: number) {
  const { stage: steps, progress: stepnum, skills: skillList } = step(player, kind, autoBuy);
  return { steps, stepnum, skillList };
}
/**
 * A request that names no skill, piece or count is passed on as 0.
 */
const skillsOf = (player: Player, kind: Kind, skill = 0) => ({ skillList: raiseSkill(player, kind, skill).skills });
const piecesOf = (player: Player, kind: Kind, handle = 0) => ({ equipList: wearPiece(player, kind, handle).pieces });
const elixirsOf = (player: Player, kind: Kind, count = 0) => ({ drugNum: useElixirs(player, kind, count).elixirs });

export const guard: Feature = {
  requests: {
    cs_guardianship_upStep: (player, { autoBuy }) => stepOf(player, 'guard', autoBuy),
    cs_guardianship_upSkillLevel: (player, { skillIndex }) => skillsOf(player, 'guard', skillIndex),
    cs_guardianship_changeEquip: (player, { itemHandle }) => piecesOf(player, 'guard', itemHandle),
    cs_guardianship_UseDrug: (player, { useNum }) => elixirsOf(player, 'guard', useNum),
  },

  veteran: (player) => growFar(player, 'guard', 4),
};

export const godSoldier: Feature = {
  requests: {
    cs_roleGodSo_upStep: (player, { autoBuy }) => stepOf(player, 'weapon', autoBuy),
    cs_roleGodSo_upSkillLevel: (player, { skillIndex }) => skillsOf(player, 'weapon', skillIndex),
    cs_roleGodSo_changeEquip: (player, { itemHandle }) => piecesOf(player, 'weapon', itemHandle),
    cs_roleGodSo_UseDrug: (player, { useNum }) => elixirsOf(player, 'weapon', useNum),
  },

  veteran: (player) => growFar(player, 'weapon', 4),
};
