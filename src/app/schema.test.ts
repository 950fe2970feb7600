/*
 * Checks the registered record names against the message ids of both directions. Importing
 * ./schema registers the records as a side effect, so the names can be read as soon as the imports
 * are done.
 */
import { expect, test } from 'vitest';
import { recordCodec } from '../net/codec/RecordCodec';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { recordNames } from '../net/schema';
import './schema';

const names = recordNames();

test('every record has tags of its own and names record types that exist', () => {
  // Creating a codec resolves all record types that it refers to. Only a request may say nothing but its name.
  const empty = names.filter((name) => !recordCodec(name).plan.members.length);
  expect(empty.filter((name) => !/^cs_.*_request$/.test(name))).toEqual([]);
});

test('every message body belongs to a message', () => {
  // A client message may have a request and a response body, a server message only a request.
  const bodies = new Set([
    ...Object.keys(C2sProtocol).flatMap((name) => [`${name}_request`, `${name}_response`]),
    ...Object.keys(S2cProtocol).map((name) => `${name}_request`),
  ]);
  const strays = names.filter((name) => /_(request|response)$/.test(name) && !bodies.has(name));
  expect(strays).toEqual([]);
});

test('ids occur once in each direction', () => {
  // Each direction is checked alone, so both may use the same number.
  for (const ids of [C2sProtocol, S2cProtocol]) {
    expect(new Set(Object.values(ids)).size).toBe(Object.keys(ids).length);
  }
});
