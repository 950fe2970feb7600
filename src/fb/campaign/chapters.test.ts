/*
 * Checks how chapters and stages map to counties, regions and places while the campaign repeats
 * its 107 counties. The first tests are pure arithmetic; the last one needs a config and a current
 * chapter in `GG`.
 */
import { expect, test } from 'vitest';
import { ChapteresRewardConfig } from '../../../sample/tables/world';
import { plainStore } from '../../config/testing';
import { type GameParts, GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { chaptersOf, countyOf, placeInChapter, regionOf } from './chapters';

// The rows sit on the edges: 107 leaves no remainder and must give 107 rather than 0, and 108
// starts over at 1.
test.each([
  [1, 1, 1],
  [7, 7, 1],
  [8, 8, 2],
  [100, 100, 12],
  [101, 101, 13],
  [107, 107, 13],
  [108, 1, 1],
  [214, 107, 13],
  [321, 107, 13],
])('chapter %i is played in county %i of region %i', (chapter, county, region) => {
  expect([countyOf(chapter), regionOf(countyOf(chapter))]).toEqual([county, region]);
});

test('a chapter has five stages, also where the campaign begins anew', () => {
  expect([1, 5, 6, 535, 536, 540].map(placeInChapter)).toEqual([1, 5, 1, 5, 1, 5]);
});

test('the last chapter of each time around belongs to no region', () => {
  startKernel();
  // A second round is made from the sample rows by adding 107 to their ids; their region stays the
  // same.
  const again = Object.values(ChapteresRewardConfig).map((row) => ({ ...row!, countyid: row!.countyid + 107 }));
  const all = Object.fromEntries(
    [...Object.values(ChapteresRewardConfig), ...again].map((row) => [row!.countyid, row]),
  );
  GG.initModule({ createModules() {}, config: plainStore({ ChapteresRewardConfig: all }) } as unknown as GameParts);
  const ofRegion = (region: number, chapterId: number) => {
    Object.assign(GG, { UserFb: { chapterId } });
    return chaptersOf(region).map(({ countyid }) => countyid);
  };
  expect(ofRegion(13, 107)).toEqual([101, 102, 103, 104, 105, 106]);
  // Chapter 0, as before any stage is known, counts as chapter 1.
  expect(ofRegion(1, 0)).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect(ofRegion(1, 108)).toEqual([109, 110, 111, 112, 113, 114]);
});
