import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { part } from '../../../engine/ui/skin';

/** What is left of a castle, in percent. */
export class CastleBar extends ProgressBar {
  constructor() {
    super();
    this.maximum = 100;
    this.value = 100;
    this.labelFunction = (value) => `${value}%`;
  }
}

export const castleBar = part(CastleBar);
