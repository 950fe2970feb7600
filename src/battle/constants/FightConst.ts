/** Tuning of the fight. Milliseconds, but for `HangHurtNum`. `FightBaseConfig` may replace all but `HangHurtTime`. */
export const FightConst = {
  /** A fighter that spent `ForceProtectCheckTime` of this time reacting to hits ... */
  ForceProtectCheckTimeSum: 5000,
  ForceProtectCheckTime: 4000,
  /** ... takes hits without reacting for this time. */
  ForceProtectTime: 3000,
  /** On the idle field a hit takes the life of the wave's first monster divided by this. */
  HangHurtNum: 12,
  HangHurtTime: 1000,
  /** How long a body that is thrown up hangs still in the air. */
  FightFrameTime: 200,
  /** Added to the cooldown of a joint skill before it goes off by itself. */
  FightJointTime: 2500,
  /** From the beginning of a battle until the first joint skill goes off by itself. */
  FightFirstJointTime: 10_000,
};

/** The ones that the table may replace. */
export const tunable = [
  'ForceProtectCheckTimeSum',
  'ForceProtectCheckTime',
  'ForceProtectTime',
  'HangHurtNum',
  'FightFrameTime',
  'FightJointTime',
] as const;
