/** The first battle after start-up. */
export class FightGuideConfig {
  /** Whether the player has just created the role. */
  static isFirstRegister = false;

  /** Turns the flag on, never off. */
  static setFirstRegister(isFirst: boolean): void {
    if (isFirst) FightGuideConfig.isFirstRegister = true;
  }
}
