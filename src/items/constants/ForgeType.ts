/** What the forge does with equipment. */
export enum ForgeType {
  BOOST = 0,
  REFINE = 1,
  GEM = 2,
}
