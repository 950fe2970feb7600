/** On which devices something is sold for money. */
export enum PlatformType {
  ANDROID = 1,
  IOS = 2,
  BOTH = 3,
}
