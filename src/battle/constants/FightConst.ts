/** Tuning of the fight. Milliseconds, but for `HangHurtNum`. `FightBaseConfig` may replace all but `HangHurtTime`. */
export const FightConst = {
  /** A fighter that was kept in reactions for `ForceProtectCheckTime` of the last so much time ... */
  ForceProtectCheckTimeSum: 5000,
  ForceProtectCheckTime: 4000,
  /** ... takes hits without reacting for so long. */
  ForceProtectTime: 3000,
  /** The life of a wave's first monster through this is what a hit takes on the idle field. */
  HangHurtNum: 12,
  HangHurtTime: 1000,
  /** A body that is thrown up hangs still for so long. */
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
