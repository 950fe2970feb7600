/*
 * Checks how many labels FntResProxy counts for a font as one label changes its font and leaves.
 */
import { beforeEach, expect, it } from 'vitest';
import { HashObject } from '../engine/base/identity';
import { FntResProxy } from './FntResProxy';

let proxy: FntResProxy;
const label = new HashObject();
const users = (font: string) => proxy.caches.get(font)?.num;

beforeEach(() => {
  proxy = new FntResProxy();
});

it('counts the font that a label shows, until it shows another or leaves', () => {
  proxy.count(label, 'a_fnt');
  proxy.count(label, 'a_fnt');
  expect(users('a_fnt')).toBe(1);
  proxy.count(label, 'b_fnt');
  // A font without users keeps its entry, with a count of 0.
  expect([users('a_fnt'), users('b_fnt')]).toEqual([0, 1]);
  proxy.release(label);
  expect(users('b_fnt')).toBe(0);
});

it('goes on counting the font before one that always stays', () => {
  proxy.count(label, 'a_fnt');
  proxy.count(label, 'font_zhanli_fnt');
  // The font that always stays gets no entry, and the label's earlier font remains counted until
  // release.
  expect([users('a_fnt'), users('font_zhanli_fnt')]).toEqual([1, undefined]);
  proxy.release(label);
  expect(users('a_fnt')).toBe(0);
});
