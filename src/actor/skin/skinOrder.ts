import type { GrowthSkins } from '../../shared/growth/GrowthSkins';

type Asked = Pick<GrowthSkins, 'isOwned' | 'canActivate' | 'powerOf'>;

/**
 * The order of the strip: activated skins first, then those that can be activated now, both beginning with the
 * strongest. The others begin with the weakest, which is the next goal.
 */
export function sortSkins(ids: readonly number[], skins: Asked): number[] {
  const keys = new Map(
    ids.map((skin) => {
      const rank = skins.isOwned(skin) ? 0 : skins.canActivate(skin) ? 1 : 2;
      const power = skins.powerOf(skin);
      return [skin, [rank, rank === 2 ? power : -power, skin]] as const;
    }),
  );
  return [...ids].sort((a, b) => {
    const [first, second] = [keys.get(a)!, keys.get(b)!];
    return first[0]! - second[0]! || first[1]! - second[1]! || first[2]! - second[2]!;
  });
}
