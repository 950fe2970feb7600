/*
 * Packs rows into chunks, zips them in memory and reads them back through `ConfigProvider`, so the
 * stored form and the record getters are checked together. All tests share the one
 * `ConfigZlibMgr`, which each call of `provide` fills again. A row looks for its chunk there at
 * its first field read, so rows are read before the next `provide`.
 */
import { zipSync } from 'fflate';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { packRecords } from '../../sample/records';
import { ConfigZlibMgr } from './chunks';
import type { RecordTable } from './layouts';
import { ConfigProvider } from './provider';
import type { EnhanceAttrConfig, ItemConfig, MonstersConfig, RefineAttrConfig } from './records';

/**
 * Packing fills `chunks` and returns the record number of each id. `leaveOut` is a chunk name such
 * as `ItemConfig/0`; it is deleted after packing, so the numbers still point at it.
 */
function provide<Row>(name: RecordTable, rows: Record<string, object>, leaveOut?: string): ConfigProvider<Row> {
  const chunks: Record<string, Uint8Array> = {};
  const numbers = packRecords(name, rows as Record<string, unknown>, chunks) as Record<string, number>;
  if (leaveOut) delete chunks[leaveOut];
  ConfigZlibMgr.Init(zipSync(chunks));
  return new ConfigProvider<Row>(numbers, name);
}

afterEach(() => {
  vi.restoreAllMocks();
});

describe('binary records', () => {
  it('reads every kind of field as it was stored', () => {
    const useArg = { count: 30, relatetype: 'jianghun' };
    const items = provide<ItemConfig>('ItemConfig', {
      7: { id: 7, type: -1, name: '粮草 A', useArg, relationcount: { type: 1, id: 70000, count: -3 }, desc: 'é😀' },
    });
    const item = items.Get(7)!;
    expect([item.id, item.type, item.name, item.desc]).toEqual([7, -1, '粮草 A', 'é😀']);
    // Compared member by member because `relationcount` is a view whose getters read the chunk,
    // not a plain object.
    expect([item.relationcount!.type, item.relationcount!.id, item.relationcount!.count]).toEqual([1, 70000, -3]);
    // The first read stores the view as the record's own property, which hides the getter. JSON
    // fields below are parsed at every read instead.
    expect(item.relationcount).toBe(item.relationcount);
    expect(item.useArg).toEqual(useArg);
    expect(item.useArg).not.toBe(item.useArg);

    // 2 ** 53 - 1 is the largest safe integer and needs more than 32 bits.
    const monster = provide<MonstersConfig>('MonstersConfig', { 1: { hp: 2 ** 53 - 1, skill: [1] } }).Get(1)!;
    expect([monster.hp, monster.skill]).toEqual([2 ** 53 - 1, [1]]);
  });

  it('gives defaults for what a record does not store, never a neighbour', () => {
    // Rows 1 and 3 hold values on both sides of the empty row, so a read that strays shows up as
    // 9, 8 or a name.
    const rows = { 1: { id: 9, name: 'x', view: [{ type: 1, id: 2, count: 3 }] }, 2: {}, 3: { id: 8, name: 'y' } };
    const item = provide<ItemConfig>('ItemConfig', rows).Get(2)!;
    expect([item.id, item.name, item.view, item.relationcount]).toEqual([0, undefined, undefined, undefined]);
    expect(provide<EnhanceAttrConfig>('EnhanceAttrConfig', { 1: {} }).Get(1)!.attr).toEqual([]);
  });

  it('keeps the list of attributes and reads positions in the width of their table', () => {
    const attr = [
      { type: 1, value: 100 },
      { type: 2, value: -200 },
    ];
    // `posId` is an int here: read as a signed short, 40000 would become -25536. In
    // `RefineAttrConfig` it is a short.
    const row = provide<EnhanceAttrConfig>('EnhanceAttrConfig', { 1: { posId: 40000, attr } }).Get(1)!;
    expect(row.posId).toBe(40000);
    expect(row.attr.map(({ type, value }) => ({ type, value }))).toEqual(attr);
    expect(row.attr).toBe(row.attr);
    expect(row.attrLength()).toBe(2);
    expect(provide<RefineAttrConfig>('RefineAttrConfig', { 1: { posId: -1 } }).Get(1)!.posId).toBe(-1);
  });

  it('finds records on both sides of a chunk border and unpacks a chunk at most once', () => {
    // Each stored id is one more than its key, so record 0 reads 1 and can't be mistaken for the
    // default 0.
    const rows = Object.fromEntries(Array.from({ length: 600 }, (_, id) => [id, { id: id + 1 }]));
    const items = provide<ItemConfig>('ItemConfig', rows);
    const first = items.Get(0)!;
    expect(items.Get('0')).toBe(first);
    // `Get` only makes the row; nothing is unpacked until a field is read.
    expect(ConfigZlibMgr.Z_DATA.size).toBe(0);
    expect([0, 255, 256, 511, 512].map((id) => items.Get(id)!.id)).toEqual([1, 256, 257, 512, 513]);
    expect([...ConfigZlibMgr.Z_DATA.keys()]).toEqual(['ItemConfig/0', 'ItemConfig/1', 'ItemConfig/2']);
    expect(ConfigZlibMgr.zip.size).toBe(0);
    expect(items.Keys()).toHaveLength(600);
  });

  it('reports a record whose chunk is missing and reads it as empty', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const item = provide<ItemConfig>('ItemConfig', { 1: { id: 1, name: 'x' } }, 'ItemConfig/0').Get(1)!;
    expect([item.id, item.name]).toEqual([0, undefined]);
    // Two fields were read but one error is logged, because the place is bound only once.
    expect(log).toHaveBeenCalledOnce();
  });

  it('has no row for an unknown id, whatever the id', () => {
    const items = provide<ItemConfig>('ItemConfig', { 1: {} });
    // The provider removes the prototype of its table, so inherited names find nothing.
    expect([items.Get(2), items.Get('constructor'), items.Get('__proto__')]).toEqual([undefined, undefined, undefined]);
  });
});
