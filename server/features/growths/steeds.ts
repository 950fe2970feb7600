/*
 * Serves mounts and formations through the same shared growth steps, with message names and the
 * kind as the differences. Each step checks, charges and changes the player's state before it
 * returns it, and the handlers here pick the fields that the message carries.
 */
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { growFar, raiseSkill, step, useElixirs, wearPiece } from './steps';

/** Mounts and formations: their messages have the same fields. */

function stepOf(player: Player, kind: 'ride' | 'formation', autoBuy?: number) {
  // Renames the state's fields to those of the messages. `step` has already handled a rise, so
  // after one `level` is the new stage and `levelupnum` is 0.
  const { stage: level, progress: levelupnum, skills: skillList } = step(player, kind, autoBuy);
  return { level, levelupnum, skillList };
}

export const ride: Feature = {
  requests: {
    cs_ride_upLevel: (player, { autoBuy }) => player.push('sc_ride_upLevel', stepOf(player, 'ride', autoBuy)),
    cs_ride_upSkillLevel(player, { skillIndex = 0 }) {
      player.push('sc_ride_upSkillLevel', { skillList: raiseSkill(player, 'ride', skillIndex).skills });
    },
    cs_ride_changeEquip(player, { itemHandle = 0 }) {
      player.push('sc_ride_changeEquip', { equipList: wearPiece(player, 'ride', itemHandle).pieces });
    },
    // The count is returned as the answer instead of being pushed. It is the total used so far,
    // not the number used now.
    cs_ride_usedrug: (player, { useNum = 0 }) => ({ drugNum: useElixirs(player, 'ride', useNum).elixirs }),
  },

  veteran: (player) => growFar(player, 'ride', 5),
};

export const formation: Feature = {
  requests: {
    cs_zhenfa_upLevel: (player, { autoBuy }) => player.push('sc_zhenfa_upLevel', stepOf(player, 'formation', autoBuy)),
    cs_zhenfa_upSkillLevel(player, { skillIndex = 0 }) {
      player.push('sc_zhenfa_upSkillLevel', { skillList: raiseSkill(player, 'formation', skillIndex).skills });
    },
    cs_zhenfa_changeEquip(player, { itemHandle = 0 }) {
      player.push('sc_zhenfa_changeEquip', { equipList: wearPiece(player, 'formation', itemHandle).pieces });
    },
    cs_zhenfa_usedrug: (player, { useNum = 0 }) => ({ drugNum: useElixirs(player, 'formation', useNum).elixirs }),
  },

  // Sets the stage outright, without price or conditions; a veteran's formation stands at stage 3,
  // his mount at 5.
  veteran: (player) => growFar(player, 'formation', 3),
};
