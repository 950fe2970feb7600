/** The passes for clearing the tower. The second takes the place of the first. */
export enum CommonZhanLingType {
  GGZJ1 = 1,
  GGZJ2 = 2,
}
