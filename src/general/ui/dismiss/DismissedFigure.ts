import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { Component } from '../../../ui/framework/Component';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import type { NewGeneralInfo } from '../../NewGeneralInfo';

const DismissedFigureSkin = skin(
  'DismissedFigureSkin',
  { width: 130, height: 172, touchEnabled: false },
  generalShowPanel('figure', { width: 1, height: 1, horizontalCenter: 0, bottom: 42, scaleX: 0.52, scaleY: 0.52 }),
  generalStarLevel('star', { horizontalCenter: 0, bottom: 24, scaleX: 0.8, scaleY: 0.8 }),
  label('labName', { look: 'number', horizontalCenter: 0, bottom: 0, wordWrap: false }),
);

/** A general on his way out. */
export class DismissedFigure extends skinned(Component, DismissedFigureSkin) {
  show(general: NewGeneralInfo | undefined): void {
    if (!general) {
      this.figure.CleanAvatar();
      return;
    }
    this.figure.ShowMyGeneral(general);
    this.star.StarLv = general.mstar;
    this.labName.text = general.mName;
  }
}
