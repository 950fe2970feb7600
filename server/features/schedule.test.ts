import { expect, test } from 'vitest';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { createTestServer, TestClient } from '../testing';

const { question, escort, wszb } = ActNoticeType;
const [waiting, running] = [0, 1];

test('events of the timetable are announced some minutes before, begin in time, and come again', () => {
  let now = new Date(2027, 0, 4, 12, 20).getTime();
  const server = createTestServer({ now: () => now, timetable: true });
  const client = TestClient.enter(server);
  const news = new Map<string, number | undefined>();
  for (let minute = 20; minute <= 62; minute++, now += 60_000) {
    client.pushes.length = 0;
    server.tick();
    const event = client.last('sc_announce_update');
    if (event?.noticeid === question) news.set(new Date(now).toTimeString().slice(0, 5), event.type);
  }
  expect(Object.fromEntries(news)).toEqual({ '12:31': waiting, '12:34': running, '13:01': waiting });
});

const second = (...time: [day: number, hour: number, minute: number]) => new Date(2027, 0, ...time).getTime() / 1000;

test.each([
  ['soon convoys bring twice as much', escort, second(4, 18, 58), { type: waiting, starttime: second(4, 19, 0) }],
  ['they still do after midnight', escort, second(5, 0, 10), { type: running, endtime: second(5, 0, 31) }],
  ['the season ends today', wszb, second(10, 12, 0), { type: running, endtime: second(11, 0, 0) }],
])('everybody hears that %s', (_what, noticeid, time, event) => {
  const server = createTestServer({ now: () => 1000 * time, timetable: true });
  const client = TestClient.enter(server);
  server.tick();
  const told = client.pushes.filter(({ name }) => name === 'sc_announce_update').map(({ body }) => body);
  expect(told).toContainEqual(expect.objectContaining({ noticeid, ...event }));
});

test('where clocks change, a day of 25 hours ends at midnight, too: until then nobody is called again', () => {
  const zone = process.env['TZ'];
  process.env['TZ'] = 'Europe/Berlin';
  try {
    const server = createTestServer({ now: () => new Date(2027, 9, 31, 23, 30).getTime(), timetable: true });
    server.tick();
    const client = TestClient.enter(server);
    server.tick();
    expect(client.last('sc_announce_init')!.list).toContainEqual(
      expect.objectContaining({ noticeid: wszb, endtime: new Date(2027, 10, 1).getTime() / 1000 }),
    );
    expect(client.last('sc_announce_start')).toBeUndefined();
  } finally {
    if (zone === undefined) delete process.env['TZ'];
    else process.env['TZ'] = zone;
  }
});

/** What somebody has done who has done everything today. */
const done = { quiz: { times: 1 }, escortsToday: { escorts: 99, robs: 0 }, guildBonfire: { count: 99 } };

test.each([
  ['in the morning', new Date(2027, 0, 8, 9)],
  ['while guilds rob each other', new Date(2027, 0, 8, 12, 30)],
  ['in the last hour of a day', new Date(2027, 0, 8, 23, 10)],
])('a server that was started %s calls everybody to what he can take part in, each day again', (_when, start) => {
  let now = start.getTime();
  const server = createTestServer({ now: () => now, timetable: true, masters: ['member', 'tired'] });
  server.tick();
  const people = ['loner', 'member', 'tired'].map((name) => TestClient.enter(server, name));
  for (const member of people.slice(1)) for (const command of ['level 60', 'guild']) member.command(command);
  const week = [8, 9, 10].flatMap((day): [day: number, hour: number, minute: number, ...calls: string[]][] => [
    [day, 0, 0, ...Array(3).fill(day === 10 ? 'wszb' : '')],
    [day, 6, 0, '', 'guildWar', 'guildWar'],
    [day, 10, 0, 'tjBox', 'tjBox', 'tjBox'],
    [day, 11, 0, 'escort', 'escort', ''],
    [day, 12, 0, '', 'guildDL', 'guildDL'],
    [day, 12, 4, 'question', 'question', ''],
    [day, 12, 10, 'worldBoss', 'worldBoss', 'worldBoss'],
    [day, 19, 0, 'escort', 'escort', ''],
    [day, 20, 0, '', 'lmgh', ''],
    [day, 23, 34, 'question', 'question', ''],
  ]);
  const coming = week.filter(([day, hour, minute]) => new Date(2027, 0, day, hour, minute) > start);
  const called = coming.map(([day, hour, minute]) => {
    const moment = new Date(2027, 0, day, hour, minute).getTime();
    now = moment - 60_000;
    server.tick();
    now = moment;
    const { slices } = server.findPlayer('tired')!.actor;
    for (const [name, own] of Object.entries(done)) slices[name] = { day: server.openDay, own };
    for (const { pushes } of people) pushes.length = 0;
    server.tick();
    const calls = people.map(({ pushes }) =>
      pushes
        .filter(({ name }) => name === 'sc_announce_start')
        .map(({ body }) => ActNoticeType[(body as { noticeid: number }).noticeid])
        .join(),
    );
    return [day, hour, minute, ...calls];
  });
  expect(called).toEqual(coming);
});
