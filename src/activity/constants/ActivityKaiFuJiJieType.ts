/** What the players of a new server race in. */
export enum ActivityKaiFuJiJieType {
  ride = 2,
  Guard = 8,
  halo = 9,
  roleWeapon = 10,
  newZhenFa = 11,
}
