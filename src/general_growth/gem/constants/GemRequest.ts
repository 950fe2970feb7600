/** What can be asked for a gem of a general. */
export enum GemRequest {
  /** With a gem of the bag to wear it; without one to take off what is worn. */
  Wear = 1,
  Level = 2,
  Star = 3,
  Carve = 4,
  CarvingLevel = 5,
  Layer = 6,
  Texture = 7,
  KeepCarving = 8,
}
