/** What the last change did to a record. */
export enum MJLActStatus {
  normal,
  act,
  uplevel,
}
