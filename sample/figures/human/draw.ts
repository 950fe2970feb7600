/*
 * Gathers the pieces that make up one person into a record, where far limbs are asked for with
 * true to get their darker tone.
 */
import type { Drawing } from '../drawing';
import { drawCape, drawFoot, drawForearm, drawShin, drawSkirt, drawSleeve, drawThigh, drawTorso } from './body';
import { drawHead, drawLids, drawTail } from './head';
import type { HumanLook } from './look';
import { drawTrail, drawWeapon } from './weapons';

/** The pictures of a person by the slots that show them. */
export function drawHuman(look: HumanLook): Record<string, Drawing> {
  // Without a cape the key is missing altogether, rather than holding an empty drawing. Both
  // trails are drawn whatever the weapon.
  return {
    ...(look.hasCape ? { cape: drawCape(look) } : {}),
    tail: drawTail(look),
    head: drawHead(look),
    torso: drawTorso(look),
    skirt: drawSkirt(look),
    farArm: drawSleeve(look, true),
    farForearm: drawForearm(look, true),
    farThigh: drawThigh(look, true),
    farShin: drawShin(look, true),
    thigh: drawThigh(look, false),
    shin: drawShin(look, false),
    farFoot: drawFoot(look, true),
    foot: drawFoot(look, false),
    lids: drawLids(look),
    arc: drawTrail('arc'),
    streak: drawTrail('streak'),
    weapon: drawWeapon(look),
    forearm: drawForearm(look, false),
    arm: drawSleeve(look, false),
  };
}
