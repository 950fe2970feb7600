/*
 * Draws one row of the robbery targets: place, name, power, alliance and total score, beside a
 * button that robs. The row's index in the list decides the background, the medal or number, and
 * the position that is sent when the button is tapped. Missing fields of the data fall back to an
 * empty name or 0.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { ArenaRanktemPanle } from '../../../../shared/ranks/ArenaRanktemPanle';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';

/**
 * Places 1 to 3 get a picture, the later ones a plain number.
 */
const medals = 3;
const word = { wordWrap: false } as const;

const NightAttackRobRenderSkin = skin(
  'NightAttackRobRenderSkin',
  { width: 616, height: 118 },
  image('imgBg', whole),
  group(
    { left: 0, width: 90, top: 0, bottom: 0 },
    image('imgPlace', { width: 58, height: 58, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { look: 'heading', horizontalCenter: 0, verticalCenter: 0, ...word }),
  ),
  label('lbName', { look: 'heading', x: 100, y: 14, maxWidth: 340, ...word }),
  label('lbPower', { x: 100, y: 48, ...word }),
  label('lbScore', { x: 270, y: 48, ...word }),
  label('lbAlly', { look: 'note', x: 100, y: 80, maxWidth: 370, ...word }),
  button('btnRob', { label: '抢夺', right: 16, verticalCenter: 0, minWidth: 120 }),
);

/** Somebody who has points to lose. */
export class NightAttackRobRender extends skinned(
  ItemRenderer<Sproto['nightattackwc_target']>,
  NightAttackRobRenderSkin,
) {
  /**
   * The index is read at the tap, not when the handler is added, so a row that has come to show
   * another target sends its present position. The first row sends 1.
   */
  protected override addEvents(): void {
    this.AddClick(this.btnRob, () => GG.nightAttackModel.sendRob(this.itemIndex + 1));
  }

  protected override dataChanged(): void {
    const { name = '', allyname = '', power = 0, score = 0 } = this.data;
    const place = this.itemIndex + 1;
    this.imgBg.source = ArenaRanktemPanle.GetRankBg(this.itemIndex);
    // Index 2 is place 3 and shows ui_jj_pmicon_3 without a number; index 3 shows the number 4
    // instead. Both parts are set on every change, so nothing remains of an earlier place.
    this.imgPlace.source = place <= medals ? `ui_jj_pmicon_${place}` : '';
    this.lbPlace.text = place <= medals ? '' : place;
    this.lbName.text = name;
    this.lbPower.text = `战力：${CommonUtils.overLength(power)}`;
    this.lbAlly.text = `联盟：${allyname}`;
    this.lbScore.text = `总积分：${score}`;
  }
}
