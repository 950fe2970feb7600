/** The ways in which deity equipment grows: the pages of its window. */
export enum NewDeityEquipType {
  Awake = 0,
  Quenching = 1,
  NoteSpirit = 2,
  SoldiersSoul = 3,
  Suit = 4,
}
