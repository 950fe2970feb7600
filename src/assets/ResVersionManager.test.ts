/*
 * Checks the URLs that a ResVersionManager makes from a small version tree. Each case builds a
 * fresh host page, runs Init, and calls the mapUrl that the constructor left on the shared
 * resources.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { launcher } from '../core/host/launcher';
import type { HostPage } from '../core/host/page';
import { startTestHost } from '../core/host/testLauncher';
import { resources } from '../engine/res/ResourceManager';
import { serveFiles } from '../engine/res/testing';
import { ResVersionManager } from './ResVersionManager';

const verData = {
  resource: {
    assets: { image: { 'bg.png': 7 }, map: { 1001: { 'small.png': 9, 'tile.jpg': 3 } }, 'x.y': { 'a.png': 5 } },
    'a.zz': 4,
  },
};

/**
 * Fields of the given page replace the defaults, since they are spread last.
 */
function start(page: HostPage): (url: string) => string {
  startTestHost({ __CONFIG__: { __GAME_ID__: 19, __CLIENT_CONFIG_PARAM__: { useCache: 1 } }, verData, ...page });
  launcher().WindowData._GetResAddr = () => 'cdn/';
  ResVersionManager.Init();
  return resources.mapUrl;
}

beforeEach(() => {
  serveFiles({});
});

// A pack has the version of its picture, 7, and a map's tile that of small.png, 9 and not its own
// 3. Paths outside the tree get 1, even "constructor", which a plain property lookup would find.
describe('versions of resources', () => {
  it.each([
    ['resource/assets/image/bg.png', 'cdn/7/resource/assets/image/bg_19_7.png'],
    ['resource/ktxassets_e/image/bg.pngk', 'cdn/7/resource/ktxassets_e/image/bg_19_7.pngk'],
    ['resource/assets/map/1001/tile.jpg', 'cdn/9/resource/assets/map/1001/tile_19_9.jpg'],
    ['resource/assets/image', 'cdn/1/resource/assets/image_19_1'],
    ['resource/assets/constructor', 'cdn/1/resource/assets/constructor_19_1'],
    ['resource/assets/x.y/a.png', 'cdn/5/resource/assets/x_19_5.y/a.png'],
    ['resource/a.zz', 'cdn/4/resource/a_19_4.zz'],
    ['https://other/a.png', 'https://other/a.png'],
  ])('%s', (url, expected) => {
    expect(start({ __GAME_VER__: 3 })(url)).toBe(expected);
  });

  it('takes archives of the installed game from the device', () => {
    expect(start({ __GAME_VER__: '4' })('resource/a.zz')).toBe('configs/a.zip');
    expect(start({ __GAME_VER__: 4, __CONFIG__: {} })('resource/a.zz')).toBe('cdn/4/resource/a_999999_4.zz');
  });

  it('knows no versions when all resources lie beside the page', () => {
    expect(start({ __LOCAL_RES__: '1' })('a.png')).toBe('cdn/a.png');
    // With 2 the constructor assigns no mapUrl, so the one from the line above must be cleared
    // first.
    serveFiles({});
    expect(start({ __LOCAL_RES__: 2 })('a.png')).toBe('a.png');
  });
});
