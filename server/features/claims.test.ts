import { expect, test } from 'vitest';
import { type Field, layoutOf } from '../../src/net/schema';
import type { RequestName } from '../game/feature';
import { daySeconds } from '../game/times';
import { itemsOf } from '../goods/bag';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { runs } from './activities/calendar';
import { amountOf } from './actor';
import { features } from './index';
import { mailbox } from './mail/box';

/** Some free turns a day, and a second signature for whoever has recharged. */
const repeatable = ['cs_cashCow_shake', 'cs_welfare_signin_req'];
/** Left out: these change the player or lead him elsewhere. */
const leaving = /EnterGame|CreateActor|checkAccount|enter|fight|raid|map/i;

test('whatever a player asks for without paying, he is given at most once, and not by mail as well', () => {
  let now = mondayNoon;
  const server = createTestServer({ masters: ['tester'], now: () => now });
  const client = TestClient.enter(server);
  client.command('level 120', 'day 3', 'recharge 100');
  Object.assign(server.options, { masters: [] });
  const player = server.findPlayer('tester')!;
  const activities = [...runs(server).keys()];

  /** Bodies with small numbers, and the ids of the activities where one is asked for. */
  const bodiesOf = (name: string) => {
    const numbers = Object.entries<Field>(layoutOf(`${name}_request`) ?? {}).filter(([, { kind }]) => kind === 'int');
    let bodies: Record<string, number>[] = [{}];
    for (const [member] of numbers.slice(0, 2)) {
      const values = member === 'id' && name.includes('activity') ? activities : [0, 1, 2, 3];
      bodies = bodies.flatMap((body) => values.map((value) => ({ ...body, [member]: value })));
    }
    return bodies;
  };
  /** Gold, ingots, and everything in the bag by its handle. */
  const count = () =>
    new Map([
      ['gold', amountOf(player, 1)],
      ['ingots', amountOf(player, 2)],
      ...itemsOf(player).map(({ handle, count: held = 1 }) => [`${handle}`, held] as const),
    ]);
  /** Whether he has more then, and has given nothing for it. */
  const gains = (name: RequestName, body: object) => {
    const before = count();
    client.request(name, body);
    client.pushes.length = 0;
    const after = count();
    const hasPaid = [...before].some(([what, held]) => (after.get(what) ?? 0) < held);
    return !hasPaid && [...after].some(([what, held]) => held > (before.get(what) ?? 0));
  };

  const requests = features.flatMap(({ requests: all = {} }) => Object.keys(all) as RequestName[]);
  const given: string[] = [];
  const twice = new Set<string>();
  for (const name of requests.filter((one) => !leaving.test(one) && !repeatable.includes(one))) {
    for (const body of bodiesOf(name)) {
      if (!gains(name, body)) continue;
      given.push(name);
      if (gains(name, body)) twice.add(`${name} ${JSON.stringify(body)}`);
    }
  }
  expect([...twice]).toEqual([]);
  expect(given.length).toBeGreaterThan(30);

  const { mails } = mailbox(player);
  const before = mails.length;
  now += 1000 * daySeconds;
  server.tick();
  expect(mails.slice(0, mails.length - before).map(({ title, rewards }) => [title, rewards])).toEqual([]);
});
