import type { Player } from '../../game/Player';
import { type Skins, wardrobe } from '../wardrobe';
import { type GrowthKind, growths } from './own';

/** How far growth systems have come, in the words in which their messages tell it. */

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

/** What most of them say alike. */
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

/** Of guards and god soldiers; their skins each tells by itself. */
export function stepState(player: Player, kind: 'guard' | 'weapon') {
  const { stage: steps, progress: stepnum } = growths(player)[kind];
  return { steps, stepnum, ...levelsOf(player, kind) };
}

export function haloState(player: Player) {
  const { stage: steps, progress: stepsNum } = growths(player).halo;
  const { halo } = wardrobe(player);
  return { steps, stepsNum, ...levelsOf(player, 'halo'), ringList: skinIds(halo), skinData: skinRecords(halo) };
}
