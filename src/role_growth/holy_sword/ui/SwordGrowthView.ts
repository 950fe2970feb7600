/*
 * The part of the page for a sword that the player owns: the choice of track, the attributes now
 * and after the next step, the progress and the box for that step. It keeps no state and binds no
 * taps; DunshuPanel does both and calls show with what is to be drawn. Whatever differs between
 * the tracks is asked of swordTracks.
 */
import { Component } from '../../../engine/ui/Component';
import { grid, row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { stepBox } from '../../../shared/growth/StepBox';
import { showSteps } from '../../../shared/items/attributeSteps';
import { panel } from '../../../ui/widgets/small/panel';
import { sideButton } from '../../../ui/widgets/small/sideButton';
import type { DunshuInfo } from '../DunshuInfo';
import { type SwordTrack, swordTracks } from './swordTracks';

const SwordGrowthSkin = skin(
  'SwordGrowthSkin',
  { width: 696, height: 506, touchThrough: true },
  row(
    { gap: 12, horizontalCenter: 0, y: 0 },
    sideButton('btnLevel', { label: '升级' }),
    sideButton('btnGrade', { label: '进阶' }),
    sideButton('btnInject', { label: '注灵' }),
  ),
  panel(
    { left: 0, right: 0, y: 72, height: 212 },
    label('lbTitle', { look: 'heading', horizontalCenter: 0, y: 14, wordWrap: false }),
    grid('attributes', { columns: 2, horizontalGap: 40, verticalGap: 0, horizontalCenter: 0, y: 52 }),
    progressBar('bar', { width: 600, height: 30, horizontalCenter: 0, y: 158 }),
  ),
  stepBox('step', { x: 0, y: 300 }),
);

/** The three ways in which a sword rises. */
export class SwordGrowthView extends skinned(Component, SwordGrowthSkin) {
  /** By number of the way, from 1. */
  get buttons() {
    // The order must match SwordTrack, because show and DunshuPanel both take index + 1 as the
    // track.
    return [this.btnLevel, this.btnGrade, this.btnInject];
  }

  show(sword: DunshuInfo, track: SwordTrack, isRunning: boolean): void {
    this.buttons.forEach((button, index) => {
      const own = (index + 1) as SwordTrack;
      // The current track cannot be chosen again, but its red point is still set like those of the
      // others.
      button.enabled = own !== track;
      button.redPoint.visible = swordTracks[own].canRise(sword);
    });
    const view = swordTracks[track];
    const hasNext = view.hasNext(sword);
    this.lbTitle.text = view.title;
    showSteps(this.attributes, view.now(sword), hasNext ? view.next(sword) : []);
    // Hidden after the last step, and for Inject, which defines no bar.
    this.bar.visible = hasNext && view.bar !== undefined;
    if (view.bar) Object.assign(this.bar, view.bar(sword));
    this.step.imgMax.source = view.full;
    // An undefined cost tells the box that the track is complete, so a next step without a cost
    // has to be passed as an empty list.
    this.step.show(hasNext ? (view.cost(sword) ?? []) : undefined);
    this.step.text = isRunning ? '停 止' : view.action(sword);
    this.step.btnUp.redPoint.visible = view.canRise(sword);
  }
}

export const swordGrowthView = part(SwordGrowthView);
