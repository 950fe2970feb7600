/** The places of the pages about the guild itself. */
export enum GangType {
  GangInfo = 0,
  GangPanTao = 1,
  GangMember = 2,
  GangApply = 3,
  GangList = 4,
}
