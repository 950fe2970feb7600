import { GG } from '../../core/registry/GG';

/** Challenges of the castle battle that the player has left. */
export function challengesLeft(): number {
  const { hastimesLmzb, buytimesLmzb } = GG.GangModel;
  return GG.Config.GuildCastleBaseConfig.challengecnt + buytimesLmzb - hastimesLmzb;
}

/** What the next one costs, in ingots: prices rise up to the last of the list. */
export function challengePrice(): number {
  const { buycost } = GG.Config.GuildCastleBaseConfig;
  return buycost[GG.GangModel.buytimesLmzb] ?? buycost.at(-1) ?? 0;
}

/** Hundredths of a percent as the percent that players see. */
export const percentOf = (hundredths = 0): number => hundredths / 100;
