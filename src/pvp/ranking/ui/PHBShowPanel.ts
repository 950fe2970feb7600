/*
 * Draws one podium place of a ranking: badge, figure, name and VIP level. `show` is called again
 * for each change of ranking or data, so it sets every part anew. It chooses between an empty
 * place, a figure built from the pet fields and a player's figure, which `_showPlayer` puts
 * together.
 */
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { RankingModel } from '../RankingModel';
import type { RankEntry } from '../rankKinds';

const line = { look: 'outlined', wordWrap: false } as const;

const ShowPanelSkin = skin(
  'ShowPanelSkin',
  { width: 180, height: 300 },
  image({ source: 'ui_jjc_tai', horizontalCenter: 0, y: 190, width: 176, height: 48 }),
  generalShowPanel('figure', { x: 90, y: 214, scaleX: 0.56, scaleY: 0.56 }),
  image('imgPlace', { x: 4, y: 14, width: 56, height: 56 }),
  column(
    { left: 0, right: 0, y: 238, gap: 0, align: 'center' },
    label('lbName', { ...line, look: 'heading', size: 20, maxWidth: 176 }),
    label('lbVip', { ...line, look: 'number' }),
  ),
);

const [guards, halos] = [25, 26];

/** One of the first three of a ranking, as he looks. */
export class PHBShowPanel extends skinned(Component, ShowPanelSkin) {
  show(place: number, entry: RankEntry | undefined, type: number): void {
    const { name = '', vip = 0, outpet = 0, outwing, outweapon, count } = entry ?? {};
    this.imgPlace.source = `ui_jj_pmicon_${place}`;
    // An empty place keeps its badge; the figure and VIP text are hidden, and the name becomes
    // empty.
    this.figure.visible = this.lbVip.visible = entry !== undefined;
    this.lbName.text = name;
    this.lbVip.text = `VIP${vip}`;
    // The same panel serves one ranking after another, so an empty place has to drop the figure of
    // whoever stood there before.
    if (!entry) this.figure.CleanAvatar();
    else if (type === RankingModel.RANK_TYPE_CW) this.figure.SetUpdateGeneralId2(outpet, outwing, outweapon, count);
    else this._showPlayer(entry, type);
  }

  private _showPlayer({ sex = 0, skin = 0, outtiannv = 0, outride, lv = 0 }: RankEntry, type: number): void {
    // `lv` is used as a row key only in the ranking that matches the table. Elsewhere the halo and
    // the guard are 0, and a missing row gives undefined instead of an error.
    const halo = type === halos ? GG.Config.HaloAttrsConfig[lv]?.skinid : 0;
    const guard = type === guards ? GG.Config.GuardAttrsConfig[lv]?.pid : 0;
    this.figure.SetUpdateAvatarId2(sex, skin, outtiannv, 0, outride, -1, halo, guard);
  }
}

export const phbShowPanel = part(PHBShowPanel);
