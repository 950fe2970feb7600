/** A guild in the war across servers. */
export class CrossGuildInfo {
  name!: string;
  power!: number;
  score!: number;
  /** 0 to 3. */
  state!: number;
  /** The guild fights now. */
  isWaring!: boolean;
  /** The guild is on the player's side. */
  isMySide!: boolean;

  constructor() {
    this.reset();
  }

  reset(): void {
    Object.assign(this, { name: '', power: 0, score: 0, state: 3, isWaring: false, isMySide: true });
  }

  /** Empty, since the server has no messages for this war yet. */
  updateInfo(_data: unknown): void {}
}
