/** Second argument of the events about private chats: why the conversations changed. */
export enum DetailsType {
  /** One was closed; the first of the others takes its place. */
  normal = 0,
  /** What was said before has arrived. */
  initData = 1,
  newMsg = 2,
}
