import { GG } from '../../../../core/registry/GG';
import { ProgressBar } from '../../../../engine/ui/ProgressBar';

/** What is left of a general's life, at the lower edge of his head. */
export class LifeBar extends ProgressBar {
  constructor() {
    super();
    this.slides = false;
    this.labelDisplay!.visible = false;
    Object.assign(this, { left: 4, right: 4, bottom: -7, height: 14, minWidth: 0 });
  }

  show(dbid: number): void {
    this.value = GG.JianMenGuanModel.lifeOf(dbid);
  }
}
