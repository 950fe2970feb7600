/*
 * Checks the generated sounds by reading their samples back and measuring loudness, clipping and
 * the jump from the end to the beginning. An address outside the folder of music must give no
 * sound.
 */
import { expect, it } from 'vitest';
import { findSound } from './sounds';

const read = (url: string) => {
  const { buffer } = findSound(url)!;
  // The samples follow the 44 bytes of the header; a view of 16-bit numbers needs an even offset.
  return new Int16Array(buffer, 44);
};

it('has a tune and a short sound for every name, neither silent nor too loud', () => {
  for (const name of ['city', 'war', 'efts/ui/esc', 'efts/ui/paging', 'efts/fight/any']) {
    const samples = read(`resource/assets/music/${name}.mp3`);
    const loudest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
    expect(loudest, name).toBeGreaterThan(6000);
    const clipped = samples.filter((value) => Math.abs(value) >= 32767).length;
    expect(clipped / samples.length, name).toBeLessThan(0.001);
    // The end leads on to the beginning without a crack.
    expect(Math.abs(samples[0]! - samples.at(-1)!), name).toBeLessThan(20000);
  }
  expect(findSound('resource/assets/image/a.png')).toBeUndefined();
});
