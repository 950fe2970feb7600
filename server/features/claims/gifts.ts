import { type Field, layoutOf } from '../../../src/net/schema';
import type { Feature, RequestBody, RequestName } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { itemsOf } from '../../goods/bag';
import type { TestClient } from '../../testing';
import { runs } from '../activities/calendar';
import { character } from '../character';
import { mailbox } from '../mail/box';

/** Left out: these change the player or lead him elsewhere. */
const leaving = /EnterGame|CreateActor|checkAccount|enter|fight|raid|map|guild_quit/i;

export type Goods = Map<string, number>;
export interface Gift {
  name: RequestName;
  body: RequestBody<RequestName>;
}

/** Money, and everything in the bag and in mails, but no experience. */
export function goodsOf(server: GameServer): Goods {
  const player = server.findPlayer('tester')!;
  const goods: Goods = new Map();
  const add = (kind: string, count: number) => goods.set(kind, (goods.get(kind) ?? 0) + count);
  for (const [id, count] of Object.entries(character(player).money)) add(`0.${id}`, count);
  for (const { id, count } of itemsOf(player)) add(`1.${id}`, count);
  const waiting = mailbox(player).mails.filter(({ isTaken }) => !isTaken);
  for (const { type, id, count } of waiting.flatMap(({ rewards }) => rewards)) add(`${type}.${id}`, count);
  goods.delete('0.0');
  return goods;
}

/** Bodies with small numbers, and the ids of the activities where one is asked for. */
function bodiesOf(server: GameServer, name: string): Record<string, number>[] {
  const numbers = Object.entries<Field>(layoutOf(`${name}_request`) ?? {}).filter(([, { kind }]) => kind === 'int');
  let bodies: Record<string, number>[] = [{}];
  for (const [member] of numbers.slice(0, 2)) {
    const values = member === 'id' && name.includes('activity') ? [...runs(server).keys()] : [0, 1, 2, 3];
    bodies = bodies.flatMap((body) => values.map((value) => ({ ...body, [member]: value })));
  }
  return bodies;
}

/** Whether he has more then, and has given nothing for it. */
export function gains(client: TestClient, { name, body }: Gift): boolean {
  const before = goodsOf(client.server);
  client.request(name, body);
  client.pushes.length = 0;
  const after = goodsOf(client.server);
  const hasPaid = [...before].some(([what, held]) => (after.get(what) ?? 0) < held);
  return !hasPaid && [...after].some(([what, held]) => held > (before.get(what) ?? 0));
}

/** Everything that may be a gift of these features, but for some requests. */
export const giftsOf = (some: readonly Feature[], { server }: TestClient, others: readonly string[]): Gift[] =>
  some
    .flatMap(({ requests = {} }) => Object.keys(requests) as RequestName[])
    .filter((name) => !leaving.test(name) && !others.includes(name))
    .flatMap((name) => bodiesOf(server, name).map((body) => ({ name, body }) as Gift));
