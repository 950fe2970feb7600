/*
 * Writes a general's name in a bitmap font, with his camp before it and his rank after it. The
 * public methods differ in where the general comes from and in what picks the font, stars or
 * quality. All of them end in `_write`, which sets name, font and rank. The camp's picture is set
 * by its callers, since an owned general and a table row name their camp differently.
 */
import { GG } from '../../core/registry/GG';
import { bitmapLabel } from '../../engine/ui/BitmapLabel';
import { Component } from '../../engine/ui/Component';
import { row } from '../../engine/ui/Group';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { GeneralConst } from '../../general/constants/GeneralConst';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import type { PetBiographyRow } from '../../general/tables';

const GeneralTitleCompSkin = skin(
  'GeneralTitleCompSkin',
  { height: 56, touchEnabled: false, touchThrough: true },
  row(
    { gap: 10, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
    image('imgCamp', { width: 48, height: 48 }),
    bitmapLabel('labName'),
    image('imgTitle', { height: 40 }),
  ),
);

/** The name of a general in large letters, between the mark of his camp and his rank. */
export class GeneralTitleComp extends skinned(Component, GeneralTitleCompSkin) {
  OnUpdate(general: NewGeneralInfo): void {
    this._show(general, GeneralConst.GetGeneralNameFntByStarLv(general.mstar));
  }

  /** For the record of famous generals, where stars do not count. */
  OnUpdateMJL(general: NewGeneralInfo): void {
    this._show(general, GeneralConst.GetGeneralNameFntByQuality(general.GetQuality()));
  }

  /** A kind of general with so many stars. */
  UpdateView(kind: (PetBiographyRow & { id: number }) | undefined, star: number): void {
    // Without a kind, the title keeps what it showed before.
    if (!kind) return;
    const { id, name = '', atttype, quality = 0 } = kind;
    // The stars choose only the font; the rank follows the row's quality, or 0 where it has none.
    this._write(name, GeneralConst.GetGeneralNameFntByStarLv(star), quality);
    this.imgCamp.source = GG.GeneralModel.GetGeneralCampSource(atttype, id);
  }

  private _show(general: NewGeneralInfo, font: string): void {
    this._write(general.mName, font, general.GetQuality());
    this.imgCamp.source = GG.GeneralModel.GetGeneralCampSource(general.GetCampType(), general.mPetId);
  }

  private _write(name: string, font: string, quality: number): void {
    this.labName.font = font;
    this.labName.text = name;
    // Spacing depends on length: a name of three characters is drawn together by -12, one of two
    // is spread by 6.
    this.labName.letterSpacing = name.length > 2 ? -12 : 6;
    this.imgTitle.source = GeneralConst.GENERAL_TITLE_STR[quality] ?? '';
  }
}

export const generalTitleComp = part(GeneralTitleComp);
