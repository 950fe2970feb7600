import type { ActivityType5Data } from '../types/redPackets/ActivityType5Data';

const lastDay = 7;

/** Why cash cannot be paid out today; undefined if it can. */
export function refusalOf(data: ActivityType5Data): string | undefined {
  const day = data.GetRunday();
  const isEarly = day === lastDay && data.loginNum < lastDay;
  if (!data.ShowCash(day) || isEarly) return '条件不满足，不可提现';
  return data.recordList[day - 1]?.count ? undefined : '请先开启红包';
}
