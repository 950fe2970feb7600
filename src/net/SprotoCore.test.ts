/*
 * Tests the client's end of the protocol with whole packages and no connection. A test makes
 * requests with `core.sender.Pack`, writes the server's replies and pushes with the helpers from
 * `./testing`, and feeds them to `core.Dispatch`. The hooks give each test a new core, so session
 * numbers start at 1 and no handler is left over. Reported errors gather in `errors` and console
 * lines in `written`, which the tests compare along with what the handlers saw.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setErrorReporter } from '../engine/base/report';
import { fromHex, toHex } from './codec/testing';
import { C2sProtocol } from './ids/c2s';
import { S2cProtocol } from './ids/s2c';
import { SprotoCore } from './SprotoCore';
import { readRequest, writePush, writeReply } from './testing';

let core: SprotoCore;
let errors: unknown[];
let written: string[];

beforeEach(() => {
  core = new SprotoCore();
  errors = [];
  written = [];
  setErrorReporter((error) => errors.push(error));
  // Each call becomes one string with its parts joined by a blank, so a message and its id can be
  // compared as a single line.
  for (const method of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, method).mockImplementation((...parts) => void written.push(parts.join(' ')));
  }
});
afterEach(() => vi.restoreAllMocks());

/**
 * Opens a session for the reply. The first call in a test gets number 1, hence the `answer(1)`
 * further down.
 */
const ask = (handler: (reply: object) => void) => core.sender.Pack(C2sProtocol.RandName, { sex: 1 }, handler)!;
const answer = (session: number) => writeReply(C2sProtocol.RandName, session, { result: 0, actorname: 'Ann' });

test('a request without body or reply is the header alone', () => {
  const bytes = core.sender.Pack(C2sProtocol.cs_base_get_game_time)!;
  // Unpacked, this is `01 00 00 00 04 00 00 00 06 00 00 00`. Packing leaves out the zeros and puts
  // a mark before each group of eight bytes, whose bits tell which bytes are kept: `11` for bytes
  // 0 and 4, then `01` for the 6.
  expect(toHex(bytes)).toBe('11 01 04 01 06');
  expect(readRequest(bytes)).toEqual({ id: 6 });
});

test('each reply finds the one who asked, once, in whatever order they come', () => {
  const owner = { names: [] as string[] };
  function keep(this: typeof owner, reply: { actorname?: string }) {
    this.names.push(`${reply.actorname}`);
  }
  const first = core.sender.Pack(C2sProtocol.RandName, { sex: 0 }, keep, owner)!;
  // Without a handler no session number is used up, so the next request gets 2 and not 3.
  core.sender.Pack(C2sProtocol.cs_base_get_game_time);
  const second = core.sender.Pack(C2sProtocol.RandName, {}, keep, owner)!;
  expect(readRequest(first)).toEqual({ id: 5, session: 1, record: { sex: 0 } });
  expect(readRequest(second)).toEqual({ id: 5, session: 2, record: {} });

  core.Dispatch(writeReply(C2sProtocol.RandName, 2, { actorname: '赵云' }));
  core.Dispatch(writeReply(C2sProtocol.RandName, 1, { actorname: 'Ann' }));
  // The earlier reply has closed session 1, so this one leads to a warning only.
  core.Dispatch(writeReply(C2sProtocol.RandName, 1, { actorname: 'again' }));
  expect(owner.names).toEqual(['赵云', 'Ann']);
  expect(written).toEqual(['SprotoSender.Handler not found => 1']);
});

test('a handler that throws is reported and its session is over', () => {
  ask(() => {
    throw new Error('spoilt');
  });
  core.Dispatch(answer(1));
  // `HandlerSession` forgets the session before it calls the handler, so a second reply finds
  // nobody even though the handler threw.
  core.Dispatch(answer(1));
  expect(errors).toEqual([new Error('spoilt')]);
  expect(written).toEqual(['SprotoSender.Handler not found => 1']);
});

test('a handler for a reply that could not be read is refused during development', () => {
  expect(() => core.sender.Pack(C2sProtocol.cs_base_get_game_time, null, () => {})).toThrow('no response record');
});

test('pushes reach their only handler or all that joined, in order and with one record', () => {
  const seen: [string, object | undefined][] = [];
  const { receiver } = core;
  // Registered first on purpose: if its error were not caught separately, the two handlers after
  // it would miss the push.
  receiver.AddHandlers(S2cProtocol.sc_arena_pk_result, () => {
    throw new Error('spoilt');
  });
  receiver.AddHandlers(S2cProtocol.sc_arena_pk_result, (push) => seen.push(['first', push]));
  receiver.AddHandlers(S2cProtocol.sc_arena_pk_result, (push) => seen.push(['second', push]));
  const push = writePush(S2cProtocol.sc_kfarena_status, { isScore: true, isFinal: false });
  core.Dispatch(writePush(S2cProtocol.sc_arena_pk_result, {}));
  expect(seen.map(([name]) => name)).toEqual(['first', 'second']);
  // `toBe` asks for the very same object: the push is read once, so a handler that changed it
  // would change it for those after it.
  expect(seen[0][1]).toBe(seen[1][1]);
  expect(errors).toHaveLength(1);

  core.Dispatch(push);
  expect(written).toEqual([`无法处理消息 ${S2cProtocol.sc_kfarena_status}`]);
  // Does not run, as the next `AddHandler` takes its place.
  receiver.AddHandler(S2cProtocol.sc_kfarena_status, () => seen.push(['replaced', undefined]));
  receiver.AddHandler(S2cProtocol.sc_kfarena_status, (record) => seen.push(['status', record]));
  core.Dispatch(push);
  expect(seen.slice(2)).toEqual([['status', { isScore: true, isFinal: false }]]);
});

test('a package that the server would refuse is not made, and its session is not kept', () => {
  // The codes range from 33 to 122, so each character takes one byte and none is zero. Packing
  // therefore cannot shrink the text below the limit.
  const text = (length: number) =>
    Array.from({ length }, () => String.fromCharCode(33 + Math.floor(Math.random() * 90))).join('');
  const pack = (length: number) => core.sender.Pack(C2sProtocol.EnterGame, { mac: text(length) }, () => {});
  // 24 bytes of header, lengths and run marks come on top.
  const sizes = [65400, 65600].map((length) => pack(length)?.length);
  expect(sizes).toEqual([expect.any(Number), undefined]);
  expect(written[0]).toMatch(/^data\.Length > 65535 => 65\d\d\d$/);
  // The refused request had already drawn number 2, but `Pack` keeps a handler only if there are
  // bytes to send.
  core.Dispatch(writeReply(C2sProtocol.EnterGame, 2, { result: 0 }));
  expect(written[1]).toBe('SprotoSender.Handler not found => 2');
});

test.each(['', 'ff', 'ff ff 00', '11 ff ff', '01 02'])('after the bad package "%s" the next one works', (hex) => {
  const names: object[] = [];
  ask((reply) => names.push(reply));
  core.Dispatch(fromHex(hex));
  expect(written).not.toEqual([]);
  // Session 1 must still be open: a package that cannot be read must not use up the reply of
  // another request.
  core.Dispatch(answer(1));
  expect(names).toEqual([{ result: 0, actorname: 'Ann' }]);
});

test('a package that ends early arrives as far as it goes', () => {
  const seen: object[] = [];
  core.receiver.AddHandler(S2cProtocol.sc_activity_rewards, (push) => seen.push(push!));
  const rewards = [1001, 1002, 1003].map((id) => ({ type: 1, id, count: 5000 }));
  const whole = writePush(S2cProtocol.sc_activity_rewards, { id: 7, rewards });
  core.Dispatch(whole.slice(0, -8));
  // The third reward keeps the member that could still be read, and the handler gets the push in
  // spite of the fault.
  expect(seen).toMatchObject([{ id: 7, rewards: [rewards[0], rewards[1], { type: 1 }] }]);
  expect(written).toContain('invalid pos.');
});
