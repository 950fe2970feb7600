import { headFrames } from '../../sample/headFrames';

const [highestVip, levelsOfVip] = [12, 15];

/** VIP level, nobility and the frame of his head, as a player of that level may have them; not everybody pays. */
export function honoursOf(level: number, number: number) {
  const vip = number % 3 ? Math.min(highestVip, Math.floor(level / levelsOfVip)) : 0;
  const reached: Readonly<Record<string, number>> = { level, vip };
  const owned = headFrames.flatMap(({ merit, least = 0 }, id) => (!merit || (reached[merit] ?? 0) >= least ? id : []));
  return { vip, nobility: Math.floor(vip / 2), headFrames: { worn: owned[number % owned.length]!, owned } };
}
