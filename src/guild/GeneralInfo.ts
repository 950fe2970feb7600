/** The remaining life of a player's fighter. */
export class GeneralInfo {
  constructor(
    readonly id = 0,
    readonly hp = 0,
    readonly maxHp = 0,
  ) {}

  static ToGeneralData({ id, hp, maxHp }: Partial<GeneralInfo>): GeneralInfo {
    // Missing fields arrive as undefined and take the constructor's zeros, so an entry without
    // `hp` counts as dead.
    return new GeneralInfo(id, hp, maxHp);
  }

  static ToGeneralDatas(entries: readonly Partial<GeneralInfo>[] = []): GeneralInfo[] {
    // Works unbound because `ToGeneralData` doesn't use `this`.
    return entries.map(GeneralInfo.ToGeneralData);
  }

  get isDea(): boolean {
    return this.hp < 1;
  }
}
