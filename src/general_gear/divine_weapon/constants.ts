/** The modes of a request to forge. */
export enum Forging {
  OneMaterial = 0,
  /** As many as there are, until the grade is full. */
  AllMaterials = 1,
  /** To the next level, once all grades are full. */
  Breakthrough = 2,
}
