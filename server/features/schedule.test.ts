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
  expect(Object.fromEntries(news)).toEqual({ '12:27': waiting, '12:30': running, '12:57': waiting, '13:00': running });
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
