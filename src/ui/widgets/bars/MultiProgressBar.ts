/*
 * Lays two progress bars over each other, so that the longer one behind sticks out past the
 * shorter one in front. SetProgSource changes their pictures, SetValue their numbers, and
 * SetProgData does both for a change from one value to another.
 */
import { Component } from '../../../engine/ui/Component';
import { Image } from '../../../engine/ui/Image';
import { type ProgressBar, progressBar } from '../../../engine/ui/ProgressBar';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../framework/skinParts';

const BackSkin = skin(
  'MultiProgressBackSkin',
  {},
  image('background', { ...whole, source: pictures.barTrack }),
  image('thumb', { source: pictures.barGreen, left: 3, right: 3, top: 3, bottom: 3 }),
);
/**
 * Has no background, or it would hide the bar behind.
 */
const FrontSkin = skin(
  'MultiProgressFrontSkin',
  {},
  image('thumb', { source: pictures.barYellow, left: 3, right: 3, top: 3, bottom: 3 }),
);

const MultiProgressSkin = skin(
  'MultiProgressSkin',
  { width: 300, height: 28 },
  progressBar('bgProg', { ...whole, skinName: BackSkin.name }),
  progressBar('prog', { ...whole, skinName: FrontSkin.name }),
);

/** A value, and behind it what it would become. */
export class MultiProgressBar extends skinned(Component, MultiProgressSkin) {
  SetProgSource(background?: string, backThumb?: string, frontThumb?: string): void {
    // The background is the first part of BackSkin and is reached by its place, so it must stay
    // first there.
    const ground = this.bgProg.getChildAt(0);
    if (background && ground instanceof Image) ground.source = background;
    setThumb(this.bgProg, backThumb);
    setThumb(this.prog, frontThumb);
  }

  SetValue(maximum: number, back: number, front: number): void {
    // Both bars need the same scale, or their lengths could not be compared.
    this.bgProg.maximum = this.prog.maximum = maximum;
    this.bgProg.value = back;
    this.prog.value = front;
  }

  /** Shows two values over each other, the larger one in the colour of a gain or a loss from the first. */
  SetProgData(maximum: number, from: number, to: number): void {
    this.SetProgSource('tyzy_jindutiao', to >= from ? 'tyzy_jindutiao3' : 'tyzy_jindutiao1', 'tyzy_jdtiao');
    // From 40 to 70 the back shows 70 and the front 40; from 40 to 30 the back shows 40 and the
    // front 30. Equal values take the colour of a gain.
    this.SetValue(maximum, Math.max(from, to), Math.min(from, to));
  }
}

/**
 * An empty or missing source leaves the present picture.
 */
function setThumb(bar: ProgressBar, source: string | undefined): void {
  if (source && bar.thumb) bar.thumb.source = source;
}

export const multiProgressBar = part(MultiProgressBar);
