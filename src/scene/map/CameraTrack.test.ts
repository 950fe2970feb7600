/*
 * Steps a CameraTrack over drawn maps and checks where its rectangle comes to lie. The first step
 * after creation jumps and takes the pace along; later steps with a time walk at that pace, so
 * most tests begin with a step that fixes both.
 */
import { describe, expect, it } from 'vitest';
import { drawMap } from '../../battle/map/testing';
import { CameraTrack } from './CameraTrack';

const map = drawMap(Array(25).fill('.'.repeat(60)));
const FRAME = 16;

function track(width = 720, height = 1280): CameraTrack {
  const camera = new CameraTrack();
  camera.rect.set(0, 0, width, height);
  return camera;
}

describe('camera', () => {
  it('keeps a figure in the middle, and the screen on the map', () => {
    const camera = track();
    const lefts = [100, 1000, 3800].map((x) => {
      camera.step(map, x, 800, undefined);
      return camera.rect.x;
    });
    // Half the screen is 360. 100 - 360 is below 0 and becomes 0, 1000 - 360 is 640, and 3440 is
    // held at the right edge.
    expect(lefts).toEqual([0, 640, 3840 - 720]);
    expect(camera.rect.y).toBe(0);
  });

  it('moves up and down on vertical maps only', () => {
    const tall = drawMap(Array(40).fill('.'.repeat(60)));
    tall.isVertical = true;
    const camera = track();
    camera.step(tall, 400, 1500, undefined);
    expect(camera.rect.y).toBe(1500 - 640);
  });

  it('walks after a fighter at his pace, and hurries when he is far away', () => {
    const camera = track();
    camera.step(map, 400, 0, FRAME, 0.3);
    expect(camera.rect.x).toBe(40);
    camera.step(map, 2400, 0, FRAME);
    // A stride is 16 * 0.3 = 4.8. The way of 2000 is 416 whole strides, more than 10, so the step
    // is 4.8 * 416 / 3 = 665.6, cut to 665.
    expect(camera.rect.x).toBe(40 + 665);
  });

  it('keeps a fighter who walks on the same pixel of the screen, also when it is a little behind', () => {
    const camera = track();
    camera.step(map, 400, 0, FRAME, 0.3);
    const places = [430, 435, 440, 444, 449, 454].map((x) => {
      camera.step(map, x, 0, FRAME);
      return x - camera.rect.x;
    });
    // The first step makes up ground at the camera's own stride. From then on the goal moves by 4
    // or 5, and the camera copies that, 26 pixels behind.
    expect(new Set(places.slice(1)).size).toBe(1);
    for (let i = 0; i < 9; i++) camera.step(map, 454, 0, FRAME);
    expect(camera.rect.x).toBe(454 - 360);
  });

  it('stays where it is when no time has passed', () => {
    const camera = track();
    camera.step(map, 400, 0, FRAME, 0.3);
    camera.step(map, 2400, 0, 0);
    expect(camera.rect.x).toBe(40);
  });

  it('shows one end of a map that is narrower than the screen', () => {
    const narrow = drawMap(['.'.repeat(10)]);
    const camera = track();
    camera.step(narrow, 500, 0, undefined);
    // The most that is allowed is 640 - 720 = -80, and the goal of 140 is cut to it. A goal below
    // 0 gives 0 instead.
    expect(camera.rect.x).toBe(640 - 720);
    camera.step(narrow, 100, 0, undefined);
    expect(camera.rect.x).toBe(0);
  });
});
