/**
 * Words how long a member or an applicant has been offline, with all times in seconds.
 */
const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

type Units = readonly (readonly [seconds: number, name: string])[];

const upToHours: Units = [
  [hour, '小时'],
  [minute, '分钟'],
];
const upToMonths: Units = [[30 * day, '月'], [day, '天'], ...upToHours];

const absence = (logoutTime: number, now: number, units: Units): string => {
  if (!logoutTime) return '在线';
  const elapsed = now - logoutTime;
  // The first match wins, so units must run from largest to smallest. An absence of 90000 seconds
  // gives 1天 for a member and 25小时 for an applicant.
  const unit = units.find(([seconds]) => elapsed >= seconds);
  return unit ? `离线${Math.floor(elapsed / unit[0])}${unit[1]}` : '离线少于1分钟';
};

/** Since when a member is away, in server seconds; 0 while he is online. */
export const memberPresence = (logoutTime: number, now: number): string => absence(logoutTime, now, upToMonths);

export const applicantPresence = (logoutTime: number, now: number): string => absence(logoutTime, now, upToHours);
