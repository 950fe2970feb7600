/** What young players may pay at once and in a month. */
const limits = [
  { below: 16, once: 50, monthly: 200 },
  { below: 18, once: 100, monthly: 400 },
];
const youngest = 8;

/** Why a player of that age may not pay so much, with what he has paid this month; nothing if he may. */
export function ageRefusal(age: number, amount: number, paid: number): string | undefined {
  if (age < youngest) return '由于您是未满8周岁的未成年玩家,不能进行充值!';
  const limit = limits.find(({ below }) => age < below);
  if (!limit) return undefined;
  const { below, once, monthly } = limit;
  const reason = `由于您是未满${below}周岁的未成年玩家,`;
  if (amount > once) return `${reason}单次充值不能超过${once}元!`;
  if (amount + paid <= monthly) return undefined;
  return `${reason}每月充值金额累计不得超过${monthly}元人民币,本月已充值${paid}元,本次将无法充值.`;
}
