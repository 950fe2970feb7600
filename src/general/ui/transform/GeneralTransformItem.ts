/*
 * A card that shows a general with title and figure, or a picture for nobody. The transform panel
 * uses two of them, and UpdateItem can switch a card between both states at any time. The text at
 * the bottom is separate: it comes through the caption setter, and UpdateItem leaves it alone.
 */
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { generalCaption } from '../../../shared/general/GeneralCaption';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { Component } from '../../../ui/framework/Component';
import { whole } from '../../../ui/framework/skinParts';
import type { NewGeneralInfo } from '../../NewGeneralInfo';

const GeneralTransformItemSkin = skin(
  'GeneralTransformItemSkin',
  { width: 320, height: 420, touchEnabled: false },
  image({ source: 'ui_wjzh_kapai', ...whole }),
  image('imgNobody', { source: 'ui_wjhc_wztxztx', width: 180, height: 180, horizontalCenter: 0, verticalCenter: 0 }),
  label('lbCaption', { look: 'note', horizontalCenter: 0, bottom: 14 }),
  generalCaption('title', { horizontalCenter: 0, top: 12 }),
  generalShowPanel('figure', { width: 1, height: 1, horizontalCenter: 0, y: 362, scaleX: 1.05, scaleY: 1.05 }),
);

/** The general who is changed, or the one who he becomes. */
export class GeneralTransformItem extends skinned(Component, GeneralTransformItemSkin) {
  set caption(text: string) {
    this.lbCaption.text = text;
  }

  /**
   * Undefined is the empty state: the title is hidden and the figure cleaned, so nothing of an
   * earlier general remains. GeneralTransformPanel empties both cards this way when it closes.
   */
  UpdateItem(general: NewGeneralInfo | undefined): void {
    this.imgNobody.visible = !general;
    this.title.visible = general !== undefined;
    if (general) {
      this.title.show(general);
      this.figure.ShowMyGeneral(general);
    } else this.figure.CleanAvatar();
  }
}

export const generalTransformItem = part(GeneralTransformItem);
