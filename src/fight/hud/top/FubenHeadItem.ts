/*
 * Draws one fighter of a list: picture, job mark, life bar, and a cover with a mark once his life
 * is gone. dataChanged sets each of these anew from the record it is given.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { Image } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { headRing, lifeBar } from './headParts';
import { jobPicture } from './headPicture';

/** A player by his sex, a general in a look of its own, or any general by its kind. */
export interface FighterLife {
  /**
   * Missing life counts as 0, so such a fighter is shown as fallen.
   */
  hp?: number;
  maxHp?: number;
  /**
   * Its mere presence makes the entry a player, even when it is 0.
   */
  sex?: number;
  atttype?: number;
  head?: string | number;
  /**
   * Finds a general's picture and job when atttype is missing.
   */
  id?: number;
}

const FubenHeadItemSkin = skin(
  'FubenHeadItemSkin',
  { width: 100, height: 122 },
  image('imHeadIcon', { x: 13, y: 16, width: 74, height: 74 }),
  headRing({ left: 3, top: 6 }),
  image('imJob', { x: 64, y: 64, width: 30, height: 30 }),
  image('imDead', { source: 'ui_zd_zhenwang', x: 22, y: 36, visible: false }),
  lifeBar('barHP', { left: 4, right: 4, bottom: 0, height: 24 }),
  label('lbCD', { look: 'outlined', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
);

/** The head of a fighter, and how much life he has left. */
export class FubenHeadItem extends skinned(ItemRenderer<FighterLife>, FubenHeadItemSkin) {
  private readonly _cover = new Image('ui_tyzy_hd');

  constructor() {
    super();
    Object.assign(this._cover, { alpha: 0.6, x: 13, y: 16, width: 74, height: 74 });
    // The order matters: the cover goes above the text, and imDead above the cover.
    for (const part of [this.lbCD, this._cover, this.imDead]) this.addChild(part);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { hp = 0, maxHp = 0, sex, atttype, head, id = 0 } = this.data;
    this.barHP.maximum = maxHp;
    this.barHP.value = hp;
    this.imDead.visible = this._cover.visible = hp <= 0;
    const { playerBiographyConfig, petBiographyConfig } = GG.Config;
    const general = petBiographyConfig[id];
    const isPlayer = sex !== undefined;
    // A player has the icon of his sex. A general with atttype brings his picture in head; { id: 5
    // } alone takes the icon configured for 5. Without a match the name is empty.
    const icon = isPlayer ? playerBiographyConfig[sex]?.icon : atttype === undefined ? general?.icon : head;
    this.imHeadIcon.source = ResDataPath.GetPetHeadImgPath(icon ?? '');
    this.imJob.visible = !isPlayer;
    this.imJob.source = jobPicture(atttype ?? general?.atttype);
  }
}
