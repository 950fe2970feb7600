import { expect, it } from 'vitest';
import { clipFiles } from '../figures';
import { featureNames, pictureNames } from './find';
import { drawPicture, drawSheet } from './picture';

const sizeOf = (svg: string) => /^<svg [^>]*width="(\d+)" height="(\d+)"/.exec(svg)!.slice(1, 3).map(Number);

it('draws the same picture for the same address and another one for another', () => {
  const item = drawPicture('resource/assets/image/item_single/102.png');
  expect(drawPicture('resource/assets/image/item_single/102.png')).toBe(item);
  expect(drawPicture('resource/assets/image/item_single/103.png')).not.toBe(item);
});

it('gives ground chunks of one map one colour and their full size', () => {
  const color = (url: string) => /<rect [^>]*fill="(#\w+)"/.exec(drawPicture(url))![1];
  expect(color('resource/assets/map/12/image/0_0.jpg')).toBe(color('resource/assets/map/12/image/3_1.jpg'));
  expect(sizeOf(drawPicture('resource/assets/map/12/image/0_0.png'))).toEqual([512, 512]);
});

it('never answers broken markup, whatever the name', () => {
  for (const url of ['ui_"<b>&', 'x', '', 'ui_A_', 'tyzy_DJK0', 'resource/assets/movie/a/b.png', 'ui_jx_']) {
    const svg = drawPicture(url);
    expect(svg).not.toMatch(/<b>|NaN|undefined/);
  }
});

it('draws the members of a sheet where its description puts them', () => {
  const svg = drawSheet('resource/assets/atlas/a.png', [
    { name: 'tyzy_red', x: 0, y: 0, w: 26, h: 26 },
    { name: '7', x: 30, y: 10, w: 20, h: 30 },
  ]);
  expect(sizeOf(svg)).toEqual([50, 40]);
  expect(svg).toContain('<svg x="30" y="10" width="20" height="30"><text');
});

it('describes a clip whose frames lie within its sheet', () => {
  const { mc, res } = clipFiles('resource/assets/movie/uiEffe/a').description;
  const [width, height] = sizeOf(drawPicture('resource/assets/movie/uiEffe/a.png'));
  for (const { res: region } of Object.values(mc)[0]!.frames) {
    const { x, y, w, h } = res[region]!;
    expect(x + w <= width! && y + h <= height!).toBe(true);
  }
});

it.each(pictureNames)('draws every picture that %s brings', (_, names) => {
  for (const name of names)
    expect(drawPicture(`resource/${name.replaceAll('*', '1')}`), name).not.toMatch(/NaN|undefined|<svg[^>]*><\/svg>/);
});

it('draws no name for two features', () => {
  const names = featureNames.flatMap(([, list]) => list);
  expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
});
