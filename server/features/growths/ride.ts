/*
 * Answers the requests about mounts: each goes to a shared growth step, which checks, charges and
 * changes the state, and the result goes back in the mount's own fields. A new stage can also
 * change the worn skin, so the two requests that may raise it compare the skin before and after.
 */
import type { Feature } from '../../game/feature';
import { wardrobe } from '../wardrobe';
import { growFar, raiseSkill, step, useElixirs, usePill, wearPiece } from './steps';

/** Mounts rise stage by stage; their skins stand with those of all systems. */
export const ride: Feature = {
  requests: {
    cs_ride_upLevel(player, { autoBuy }) {
      // Read before `step`, which may put on the looks of a new stage. An unchanged skin is sent
      // as `adornId` 0, not as its id.
      const before = wardrobe(player).ride.worn;
      const { stage, progress, skills } = step(player, 'ride', autoBuy);
      const { worn } = wardrobe(player).ride;
      const adornId = worn === before ? 0 : worn;
      player.push('sc_ride_upLevel', { level: stage, levelupnum: progress, skillList: skills, adornId });
    },
    cs_ride_upSkillLevel(player, { skillIndex = 0 }) {
      player.push('sc_ride_upSkillLevel', { skillList: raiseSkill(player, 'ride', skillIndex).skills });
    },
    cs_ride_changeEquip(player, { itemHandle = 0 }) {
      player.push('sc_ride_changeEquip', { equipList: wearPiece(player, 'ride', itemHandle).pieces });
    },
    cs_ride_usedrug: (player, { useNum = 0 }) => ({ drugNum: useElixirs(player, 'ride', useNum).elixirs }),
    cs_ride_useZhishengDan(player, { danId = 0 }) {
      const before = wardrobe(player).ride.worn;
      const own = usePill(player, 'ride', danId);
      // No stage was gained, as the pill became material, so neither message is due.
      if (!own) return;
      const { stage, progress, skills } = own;
      player.push('sc_ride_useZhishengDan', { level: stage, levelupnum: progress, skillList: skills });
      const { worn: adornId } = wardrobe(player).ride;
      if (adornId !== before) player.push('sc_ride_adornskin', { adornId });
    },
  },

  veteran: (player) => growFar(player, 'ride', 5),
};
