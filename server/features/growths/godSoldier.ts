/*
 * Handles the requests for god soldiers on top of the shared growth steps. Each result goes into
 * the reply, except that of a pill, which is pushed as a message. Climbing and pills run inside
 * withWeapon, because a new stage can change the weapon that is worn.
 */
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { wardrobe } from '../wardrobe';
import { growFar, raiseSkill, step, useElixirs, usePill, wearPiece } from './steps';

/** The weapon that the player carries may have changed with the stage. */
function withWeapon<Result>(player: Player, change: () => Result): Result {
  // This must be read before the change runs, as the old look cannot be found afterwards. If the
  // change is refused, nothing is pushed.
  const before = wardrobe(player).weapon.worn;
  const result = change();
  const { worn } = wardrobe(player).weapon;
  if (worn !== before) player.push('sc_roleGodSo_skin_adorn', { skinId: worn });
  return result;
}

/** God soldiers rise stage by stage. Their steps are answered where those of mounts are told. */
export const godSoldier: Feature = {
  requests: {
    cs_roleGodSo_upStep(player, { autoBuy }) {
      const { stage, progress, skills } = withWeapon(player, () => step(player, 'weapon', autoBuy));
      return { steps: stage, stepnum: progress, skillList: skills };
    },
    cs_roleGodSo_upSkillLevel: (player, { skillIndex = 0 }) => ({
      skillList: raiseSkill(player, 'weapon', skillIndex).skills,
    }),
    cs_roleGodSo_changeEquip: (player, { itemHandle = 0 }) => ({
      equipList: wearPiece(player, 'weapon', itemHandle).pieces,
    }),
    cs_roleGodSo_UseDrug: (player, { useNum = 0 }) => ({ drugNum: useElixirs(player, 'weapon', useNum).elixirs }),
    cs_roleGodSo_useZhishengDan(player, { danId = 0 }) {
      const own = withWeapon(player, () => usePill(player, 'weapon', danId));
      // Without a returned state there is no new stage to tell.
      if (!own) return;
      const { stage, progress, skills } = own;
      player.push('sc_roleGodSo_useZhishengDan', { level: stage, levelupnum: progress, skillList: skills });
    },
  },

  veteran: (player) => growFar(player, 'weapon', 4),
};
