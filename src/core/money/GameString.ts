const yuan = (amount: number) => `${amount}元`;

/** Sums of real money. */
export const GameString = { GetCurrency: yuan, GetRecharge: yuan };
