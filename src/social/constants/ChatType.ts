/** Kinds of lines in the chat. */
export enum ChatType {
  Normal = 1,
  System = 2,
  Public = 3,
  Guild = 4,
  Kuafu = 5,
  NormalPublic = 10,
}
