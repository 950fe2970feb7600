/*
 * Runs the resource manager against files held in memory and a clock that the tests move by hand,
 * so that neither network nor real time is involved. Before each test a new manager reads the
 * catalogue and starts an empty log of its events. The tests then compare three things: what the
 * promises give, which addresses the loader was asked for, and in which order events came.
 */
import { zipSync } from 'fflate';
import { beforeEach, describe, expect, it } from 'vitest';
import type { GameEvent } from '../base/events';
import type { Texture } from '../display/texture';
import { clock } from '../time/clock';
import type { BitmapFont } from './BitmapFont';
import { type ItemFailure, ResourceEvent, ResourceManager } from './ResourceManager';
import { MemoryLoader, settle } from './testing';

/**
 * Keys are full addresses, root and URL joined. A picture is written as its size, so "3x4" loads
 * as a texture 3 wide and 4 high.
 */
const files = {
  'res/list.json': JSON.stringify({
    groups: [
      { name: 'start', keys: 'a,b' },
      { name: 'all', keys: ['start', 'c', 'nobody', 'a'] },
    ],
    resources: [
      { name: 'a', type: 'text', url: 'a.txt' },
      { name: 'b', type: 'json', url: 'b.json' },
      { name: 'c', type: 'bin', url: 'c.bin' },
      { name: 'digits', type: 'font', url: 'fonts/digits.fnt', subkeys: '0,1' },
    ],
  }),
  'res/a.txt': 'text 文',
  'res/b.json': '{"b":1}',
  'res/c.bin': 'xyz',
  'res/fonts/digits.fnt': '{"file":"digits.png","frames":{"0":{"x":0,"y":0,"w":8,"h":10,"sourceH":12,"offY":2}}}',
  'res/fonts/digits.png': '16x12',
  'other/pic.png': '3x4',
};

let loader: MemoryLoader;
let manager: ResourceManager;
let log: string[];

beforeEach(async () => {
  // A copy, because some tests add, replace or delete files.
  loader = new MemoryLoader({ ...files });
  manager = new ResourceManager(loader);
  log = [];
  for (const type of Object.values(ResourceEvent)) {
    // Group events are logged with the group's name, item events with the item's URL without its
    // root: "c.bin", not "res/c.bin".
    manager.addEventListener(type, ({ data }: GameEvent<Partial<ItemFailure> & { group?: string }>) =>
      log.push(`${type} ${data?.group ?? data?.item?.url}`),
    );
  }
  expect(await manager.loadCatalogue('res/list.json', 'res/')).toBe(true);
  // The catalogue was itself a request; forgetting it leaves each test only its own.
  loader.requests.length = 0;
});

describe('resource manager', () => {
  it('loads by name and by URL, one request for all who ask, never answering within the call', async () => {
    let isDone = false;
    const first = manager.loadRes('a').then(() => {
      isDone = true;
    });
    expect(isDone).toBe(false);
    const [, text, json, picture] = await Promise.all([
      first,
      manager.loadRes('a'),
      manager.loadRes('b'),
      manager.loadUrl('other/pic.png'),
    ]);
    expect([text, json]).toEqual(['text 文', { b: 1 }]);
    expect([(picture as Texture).width, (picture as Texture).height]).toEqual([3, 4]);
    expect(manager.getRes('other/pic.png')).toBe(picture);
    // "a" was asked for twice but appears once, since the second caller joined the running load.
    expect(loader.requests).toEqual(['res/a.txt', 'res/b.json', 'other/pic.png']);
  });

  it('releases what it holds, and only that', async () => {
    const picture = (await manager.loadUrl('other/pic.png')) as Texture;
    // The second call finds no data and answers false. The catalogue still knows the item, so it
    // can be loaded anew below.
    expect([manager.destroyRes('other/pic.png'), manager.destroyRes('other/pic.png')]).toEqual([true, false]);
    expect(picture.isAlive).toBe(false);
    expect(manager.getRes('other/pic.png')).toBeUndefined();
    expect(((await manager.loadUrl('other/pic.png')) as Texture).isAlive).toBe(true);
  });

  it('gives nothing for what does not exist, after telling so', async () => {
    const order: unknown[] = [];
    manager.addEventListener(ResourceEvent.ITEM_LOAD_ERROR, () => order.push('event'));
    order.push(await manager.loadUrl('no/such.png'));
    expect(order).toEqual(['event', undefined]);
    expect(log).toEqual(['itemFirstFailure no/such.png', 'itemLoadError no/such.png']);
    // A missing file is not tried again. A retry would wait for the clock, which stands still
    // here, and the promise would never settle.
    expect(loader.requests).toEqual(['no/such.png']);
    expect(await manager.loadRes('nobody')).toBeUndefined();
  });

  it('loads a group with the groups in it, and ends it when something is missing', async () => {
    await manager.loadGroup('all');
    // "start" opens into a and b, the second "a" is dropped, and "nobody" is neither item nor
    // group: three items remain.
    expect(loader.requests).toEqual(['res/a.txt', 'res/b.json', 'res/c.bin']);
    expect(log).toEqual(['groupProgress all', 'groupProgress all', 'groupProgress all', 'groupComplete all']);

    log = [];
    manager.destroyRes('c');
    delete loader.files['res/c.bin'];
    await manager.loadGroup('all');
    // Only c is requested again, as a and b are still held. Its failure still counts as progress,
    // so the group ends.
    expect(log.slice(-3)).toEqual(['itemLoadError c.bin', 'groupProgress all', 'groupLoadError all']);

    log = [];
    manager.catalogue.defineGroup('empty', []);
    const done = manager.loadGroup('empty');
    expect(log).toEqual([]);
    await done;
    expect(log).toEqual(['groupComplete empty']);
  });

  it('tries again after a passing failure, more slowly each time, up to the limit', async () => {
    loader.failures.set('res/a.txt', 2).set('res/b.json', 9);
    manager.maxRetries = 3;
    const text = manager.loadRes('a');
    const json = manager.loadRes('b');
    await settle();
    expect(loader.requests).toHaveLength(2);
    expect(log).toEqual(['itemFirstFailure a.txt', 'itemFirstFailure b.json']);
    // The pauses are 200, 400 and 800 ms, 1400 in all, and the loop covers 2000. Settling after
    // each step lets a failed request set its next timer before the clock moves on.
    for (let i = 0; i < 40; i++) {
      clock.advance(50);
      await settle();
    }
    expect([await text, await json]).toEqual(['text 文', undefined]);
    // One first try and three retries. "a" fails only twice, so its third request succeeds.
    expect(loader.requests.filter((url) => url === 'res/b.json')).toHaveLength(4);
    expect(log.slice(2)).toEqual(['itemLoadError b.json']);
  });

  it('asks again for an archive when something else came in its place', async () => {
    loader.files['maps.zip'] = '<html>';
    const archive = manager.loadUrl('maps.zip', 'bin');
    // The first answer must be refused and its retry timer set before the clock is advanced.
    await settle();
    loader.files['maps.zip'] = zipSync({ a: new Uint8Array(9) });
    clock.advance(2000);
    expect(await archive).toEqual(loader.files['maps.zip']);
  });

  it('keeps to its threads, the urgent first, and never waits for a part of a running load', async () => {
    manager.maxThreads = 1;
    const all = [manager.loadRes('a'), manager.loadRes('b'), manager.loadRes('c', 1), manager.loadRes('digits', 2)];
    expect(loader.requests).toEqual(['res/a.txt']);
    await Promise.all(all);
    // The font holds the only thread while it needs its picture, which therefore starts beyond the
    // limit. Afterwards priority 1 goes before 0.
    expect(loader.requests).toEqual([
      'res/a.txt',
      'res/fonts/digits.fnt',
      'res/fonts/digits.png',
      'res/c.bin',
      'res/b.json',
    ]);
  });

  it('cuts a font from its picture, which goes with it', async () => {
    const font = (await manager.loadRes('digits')) as BitmapFont;
    expect(font.lineHeight).toBe(12);
    // The height is the uncut 12, while the frame on the sheet has 10 rows, drawn 2 lower.
    expect(font.getTexture('0')).toMatchObject({ offsetY: 2, width: 8, height: 12, frame: { height: 10 } });
    expect(font.getTexture('constructor')).toBeNull();
    manager.destroyRes('digits');
    expect(font.texture.isAlive).toBe(false);
    expect(((await manager.loadRes('digits')) as BitmapFont).texture.isAlive).toBe(true);
  });

  it('passes every URL through the mapping', async () => {
    manager.mapUrl = (url) => url.replace('res/', 'other/').replace('a.txt', 'pic.png');
    // "res/a.txt" becomes "other/pic.png", but the item keeps its type, so the picture's content
    // arrives as text.
    expect(await manager.loadRes('a')).toBe('3x4');
  });
});
