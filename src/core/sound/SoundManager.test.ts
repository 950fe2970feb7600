import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Sound } from '../../engine/audio/Sound';
import { resources } from '../../engine/res/ResourceManager';
import { type Kernel, startKernel } from '../testing';
import { SoundManager } from './SoundManager';

let kernel: Kernel;
let sounds: SoundManager;
/** What began and ended, in order. */
let heard: string[];
let loads: Map<string, (sound: unknown) => void>;
let loaded: Map<string, Sound>;

function makeSound(name: string, length = 0.3): Sound {
  return new Sound({
    length,
    start(volume, isEndless) {
      heard.push(`${name} ${volume}${isEndless ? ' endless' : ''}`);
      return { setVolume: (next) => void heard.push(`${name} ${next}`), stop: () => void heard.push(`${name} ends`) };
    },
  });
}

beforeEach(() => {
  kernel = startKernel();
  heard = [];
  loads = new Map();
  loaded = new Map(['city', 'war'].map((name) => [name, makeSound(name)]));
  const load = (name: string) => new Promise((finish) => loads.set(name, finish));
  vi.spyOn(resources, 'getRes').mockImplementation((name) => loaded.get(name));
  vi.spyOn(resources, 'loadRes').mockImplementation(load);
  vi.spyOn(resources, 'loadUrl').mockImplementation(load);
  sounds = new SoundManager();
});

afterEach(() => vi.restoreAllMocks());

test('the first music begins late, with the track asked for last', () => {
  sounds.PlayBg('city');
  kernel.advance(3000);
  sounds.SetBgOn(true);
  sounds.PlayBg('war');
  kernel.advance(2400);
  expect(heard).toEqual([]);
  kernel.advance(200);
  expect(heard).toEqual(['war 0.5 endless']);
});

test('music changes on the next frame, and comes back with the sound', () => {
  sounds.SetBgOn(true);
  sounds.PlayBg('city');
  kernel.advance(2600);
  sounds.PlayBg('city');
  sounds.SetBgVolume(1.5);
  sounds.PlayBg('war');
  kernel.advance(50);
  sounds.SetBgOn(false);
  sounds.SetBgOn(true);
  kernel.advance(50);
  expect(heard).toEqual(['city 0.5 endless', 'city 1', 'city ends', 'war 1 endless', 'war ends', 'war 1 endless']);
});

test('a track that comes too late is not heard', async () => {
  sounds.SetBgOn(true);
  sounds.PlayBg('slow');
  kernel.advance(2600);
  sounds.PlayBg('city');
  kernel.advance(50);
  loads.get('slow')!(makeSound('slow'));
  await Promise.resolve();
  expect(heard).toEqual(['city 0.5 endless']);
});

test('effects are heard one at a time', async () => {
  const path = 'resource/assets/music/efts/ui/esc.mp3';
  sounds.PlayEffect('esc');
  expect(loads.size).toBe(0);
  sounds.SetBgOn(true);
  sounds.PlayEffect('esc');
  sounds.PlayEffect('esc');
  loaded.set(path, makeSound('esc'));
  loads.get(path)!(loaded.get(path));
  await Promise.resolve();
  kernel.advance(100);
  sounds.PlayEffect('esc');
  expect(heard).toEqual(['esc 0.5']);
  kernel.advance(250);
  sounds.PlayEffect('esc');
  expect(heard).toHaveLength(2);
});
