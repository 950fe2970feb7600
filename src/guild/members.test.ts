/*
 * Tests the guild's pure ordering and wording helpers: members, time since logout, and activity
 * tasks. Only the task test needs the kernel and a config table, which it sets up itself.
 */
import { expect, test } from 'vitest';
import { setTables } from '../config/testing';
import { startKernel } from '../core/testing';
import { activityTasks } from './activityTasks';
import { GangMemberInfo } from './GangMemberInfo';
import { orderMembers } from './memberOrder';
import { applicantPresence, memberPresence } from './presence';

test('members stand by their power or what they have done, officers before equals, and those who are there first', () => {
  const member = (name: string, power: number, contribute: number, office = 0, logouttime = 0) => {
    const info = new GangMemberInfo();
    info.UpdateInfo({ playername: name, power, contribute, office, logouttime });
    return info;
  };
  // The strongest member has a logout time, so he still comes last. The other two tie at 500
  // power, where office 2 beats 0; by contribution 30 beats 20, and office is not consulted.
  const members = [member('away', 900, 10, 0, 5), member('plain', 500, 30), member('leader', 500, 20, 2)];
  const namesBy = (by: 'mPower' | 'mContribute') => orderMembers(members, by).map(({ mPlayerName }) => mPlayerName);
  expect(namesBy('mPower')).toEqual(['leader', 'plain', 'away']);
  expect(namesBy('mContribute')).toEqual(['plain', 'leader', 'away']);
});

// Members' times go on to days and months, while applicants' stay in hours: 61 days are 61 × 24 =
// 1464.
test.each([
  [0, '在线', '在线'],
  [59, '离线少于1分钟', '离线少于1分钟'],
  [90, '离线1分钟', '离线1分钟'],
  [3600, '离线1小时', '离线1小时'],
  [2 * 86_400, '离线2天', '离线48小时'],
  [61 * 86_400, '离线2月', '离线1464小时'],
])('who left %i seconds ago', (elapsed, asMember, asApplicant) => {
  const now = 1_000_000_000;
  // An elapsed time of 0 stays 0, the mark for being online, instead of becoming the current
  // second.
  const left = elapsed && now - elapsed;
  expect([memberPresence(left, now), applicantPresence(left, now)]).toEqual([asMember, asApplicant]);
});

test('what is left to do for the guild comes first, of that the higher type', () => {
  startKernel();
  const task = (taskid: number, type: number) => ({ taskid, name: '', num: 3, exp: 1, type, gotoindex: 0 });
  setTables({ GuildTaskConfig: { 1: task(1, 2), 2: task(2, 1), 3: task(3, 2), 4: task(4, 3) } });
  const tasks = activityTasks([
    { taskId: 1, count: 3 },
    { taskId: 3, count: 1 },
    { taskId: 3, count: 2 },
  ]);
  // Task 1 has its 3 of 3 and goes last. Task 3 was reported twice and the later count, 2, holds;
  // tasks 2 and 4 were not reported and start at 0. The open ones follow their types 3, 2, 1.
  expect(tasks.map(({ taskid, curCount }) => [taskid, curCount])).toEqual([
    [4, 0],
    [3, 2],
    [2, 0],
    [1, 3],
  ]);
});
