/*
 * Checks that the first folder prefix that fits a picture's address decides its format code, and
 * that unknown folders give undefined.
 */
import { expect, it } from 'vitest';
import { ImageFormat } from './ImageFormat';

it.each([
  ['cdn/7/resource/assets/movie/uiEffe/a.png', 0],
  ['resource/assets/movie/monster/a.png', 3],
  ['resource/assets/atlas_ui/chenghao_image/a.png', 3],
  ['resource/assets/atlas_ui/a.png', undefined],
  ['resource/assets/map/1/small.png', 4],
  ['ui_button', undefined],
])('%s is kept in format %s', (address, code) => {
  expect(ImageFormat.codeOf(address)).toBe(code);
});
