/** Hooks that windows and start-up still call. They are empty: pictures are released by counting their users. */
export class ResMgr {
  static Init(): void {}

  static GmInit(): void {}

  static RefSkin(_name: string): void {}

  static UnrefSkin(_name: string): void {}
}
