import type { SkinSystem } from './skinSystems';

type Asked = Pick<SkinSystem, 'isActivated' | 'canActivate' | 'powerOf'>;

/**
 * The order of the strip: activated skins first, then those that can be activated now, both beginning with the
 * strongest. The others begin with the weakest, which is the next goal.
 */
export function sortSkins(skins: readonly number[], system: Asked): number[] {
  const keys = new Map(
    skins.map((skin) => {
      const rank = system.isActivated(skin) ? 0 : system.canActivate(skin) ? 1 : 2;
      const power = system.powerOf(skin);
      return [skin, [rank, rank === 2 ? power : -power, skin]] as const;
    }),
  );
  return [...skins].sort((a, b) => {
    const [first, second] = [keys.get(a)!, keys.get(b)!];
    return first[0]! - second[0]! || first[1]! - second[1]! || first[2]! - second[2]!;
  });
}
