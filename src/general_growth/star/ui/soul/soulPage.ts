import { column, row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { Component } from '../../../../ui/framework/Component';
import type { StarSoul } from '../../starSouls';
import { upMark } from './UpMark';

/** Of what a page shows. */
export const width = 596;

/** A page about the soul of a place. */
export abstract class SoulPage extends Component {
  /** Of the formation, from 1. */
  protected zhenPos = 0;

  showSoul(place: number, soul: StarSoul): void {
    this.zhenPos = place;
    this.fill(soul);
  }

  protected abstract fill(soul: StarSoul): void;
}

/** By how much a level raises the stars, and for which of them that holds. */
export const gainBlock = column(
  { gap: 16, align: 'center' },
  label({ text: '属性提升', look: 'heading' }),
  label('labLevel', { look: 'note' }),
  row({ gap: 10, align: 'center' }, label({ text: '将星属性提升' }), label('labGain', { look: 'title' }), upMark('up')),
  label('labNote', { look: 'note', width: width - 40, textAlign: 'center' }),
);

/** Hundredths of a percent. */
export const percent = (part = 0): string => `${part / 100}%`;
