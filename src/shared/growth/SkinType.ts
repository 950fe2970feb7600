/** The appearance systems. */
export enum SkinType {
  Ride = 0,
  Halo = 1,
  Guard = 2,
  GodWeapon = 3,
  roleCloth = 4,
  ZhenFa = 5,
}
