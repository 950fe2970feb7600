import { expect, test } from 'vitest';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { createTestServer, TestClient } from '../testing';

const { question } = ActNoticeType;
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
