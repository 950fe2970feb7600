/** Kinds of things that players show in the chat. */
export enum ChatHyperlinkType {
  PLAYER = 0,
  /** A general. */
  PET = 1,
  TREASURE = 2,
  RIDE = 3,
  /** A team that looks for others. */
  BATTLE = 4,
  EQUIP = 5,
}

/** Kinds of further links in a line. */
export enum ChatLinkType {
  Normal = 100001,
  DunShu = 100002,
}
