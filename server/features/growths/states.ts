import type { Player } from '../../game/Player';
import { type Skins, wardrobe } from '../wardrobe';
import { type GrowthKind, growths } from './own';

/** The states of growth systems, in the fields that their messages have. */

export const skinRecords = ({ stars }: Skins) =>
  Object.entries(stars).map(([id, star]) => ({ skinId: Number(id), star }));
export const skinIds = ({ stars }: Skins) => Object.keys(stars).map(Number);

/** Tells what the player shows of a system. */
export function tellWorn(player: Player, kind: GrowthKind): void {
  const { worn: adornId } = wardrobe(player)[kind];
  if (kind === 'weapon') player.push('sc_roleGodSo_skin_adorn', { skinId: adornId });
  else player.push(wornPushes[kind], { adornId });
}

const wornPushes = {
  ride: 'sc_ride_adornskin',
  formation: 'sc_zhenfa_adornskin',
  halo: 'sc_lightRing_adornskin',
  guard: 'sc_guardianship_skin_adorn',
} as const;

/** The fields that most of them share. */
function levelsOf(player: Player, kind: GrowthKind) {
  const { skills: skillList, pieces: equipList, elixirs: drugNum } = growths(player)[kind];
  return { skillList, equipList, drugNum, adornId: wardrobe(player)[kind].worn };
}

/** Of mounts and formations. */
export function steedState(player: Player, kind: 'ride' | 'formation') {
  const { stage: level, progress: levelupnum } = growths(player)[kind];
  const own = wardrobe(player)[kind];
  return { level, levelupnum, ...levelsOf(player, kind), skinList: skinIds(own), skinData: skinRecords(own) };
}

/** Of guards and god soldiers. Their skins are sent separately. */
export function stepState(player: Player, kind: 'guard' | 'weapon') {
  const { stage: steps, progress: stepnum } = growths(player)[kind];
  return { steps, stepnum, ...levelsOf(player, kind) };
}

export function haloState(player: Player) {
  const { stage: steps, progress: stepsNum } = growths(player).halo;
  const { halo } = wardrobe(player);
  return { steps, stepsNum, ...levelsOf(player, 'halo'), ringList: skinIds(halo), skinData: skinRecords(halo) };
}
