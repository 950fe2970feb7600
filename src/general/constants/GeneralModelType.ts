/** The parts of the general model. */
export enum GeneralModelType {
  BASE = 0,
  HANDBOOK = 1,
  CombSkill = 2,
  Compound = 3,
}
