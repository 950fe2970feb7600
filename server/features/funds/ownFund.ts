import { slice } from '../../game/Player';

/** The growth fund, with the rewards that were taken: for levels, and for the number of buyers. */
export const growthFund = slice('growthFund', () => ({
  isBought: false,
  byLevel: [] as number[],
  byBuyers: [] as number[],
}));
