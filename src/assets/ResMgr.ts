/** Steps that windows and start-up go through; pictures are released by their own count instead. */
export class ResMgr {
  static Init(): void {}

  static GmInit(): void {}

  static RefSkin(_name: string): void {}

  static UnrefSkin(_name: string): void {}
}
