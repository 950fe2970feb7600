/*
 * Writes a general's title, level, stars and aptitude badge as a caption that lets touches through
 * to what lies beneath. It keeps no reference to the general, so show() has to be called again
 * after his level or stars change.
 */
import { Component } from '../../engine/ui/Component';
import { row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import { away } from '../../ui/framework/skinParts';
import { generalStarLevel } from '../../ui/widgets/heads/GeneralStarLevel';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { generalTitleComp } from './GeneralTitleComp';

const GeneralCaptionSkin = skin(
  'GeneralCaptionSkin',
  { width: 340, height: 104, touchEnabled: false, touchThrough: true },
  generalTitleComp('title', { horizontalCenter: 0, top: 0 }),
  row(
    { gap: 12, align: 'center', horizontalCenter: 0, top: 56, height: 46 },
    label('labLevel', { look: 'outlined' }),
    generalStarLevel('star', { mGap: 0 }),
    image('imgTab', { width: 46, height: 46, ...away }),
  ),
);

/** What is written over the figure of a general: his name, his level and his stars. */
export class GeneralCaption extends skinned(Component, GeneralCaptionSkin) {
  show(general: NewGeneralInfo): void {
    this.title.OnUpdate(general);
    this.labLevel.text = `Lv.${general.mLevel}`;
    this.star.StarLv = general.mstar;
    this.imgTab.source = general.GetZiZhiSource();
    // An empty source means he has no badge. Visibility is set on each call, so a badge left from
    // the previous general disappears.
    UIHelper.SetVisible(this.imgTab, general.GetZiZhiSource() !== '');
  }
}

export const generalCaption = part(GeneralCaption);
