/** The growth systems, as their elixirs are counted. */
export enum DANTYPE {
  Ride = 0,
  RoleGS = 1,
  Guard = 2,
  Halo = 3,
  ZhenFa = 4,
}
