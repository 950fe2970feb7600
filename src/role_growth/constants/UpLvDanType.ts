/** The growth systems, as their pills are asked for. */
export enum UpLvDanType {
  ride = 1,
  halo = 2,
  guard = 3,
  roleGS = 4,
  zhenFa = 5,
}

/** The same, as the table of pills numbers them. */
export const pillTypes: Readonly<Record<UpLvDanType, number>> = {
  [UpLvDanType.ride]: 1,
  [UpLvDanType.guard]: 2,
  [UpLvDanType.halo]: 3,
  [UpLvDanType.roleGS]: 4,
  [UpLvDanType.zhenFa]: 5,
};
