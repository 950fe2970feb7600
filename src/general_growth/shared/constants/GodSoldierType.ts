/** What the attributes of a growth system come from. */
export enum GodSoldierType {
  GodSoldierUpStage = 0,
  GodSoldierUpStar = 1,
  GodSoldierCallSpirit = 2,
  ExclusiveGodSoldier = 3,
}
