/*
 * Draws one match as a row: both names and heads, the winner's mark, the round and, for bets, the
 * stake. Each change of data sets every changing part again, so a row can be used for another
 * match. The button opens the details by the match's id instead of passing the match itself.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { Match } from '../vlwsModel';

const name = { look: 'heading', size: 20, wordWrap: false, y: 18, maxWidth: 168 } as const;
const head = { width: 56, height: 56, y: 48 } as const;
const won = { source: 'ui_vlws_sheng', width: 88, height: 46, y: 54, visible: false } as const;

const vlwsGuessItemSkin = skin(
  'vlwsGuessItemSkin',
  { width: 616, height: 120 },
  image({ source: pictures.row, ...whole }),
  label('BlueName', { ...name, x: 16 }),
  image('BlueHead', { ...head, x: 16 }),
  image('BlueWin', { ...won, x: 82 }),
  label('Type', { look: 'note', x: 186, width: 140, y: 20, textAlign: 'center', wordWrap: false }),
  label({ text: 'VS', look: 'title', x: 186, width: 140, y: 56, textAlign: 'center', wordWrap: false }),
  label('RedName', { ...name, x: 330 }),
  image('RedHead', { ...head, x: 330 }),
  image('RedWin', { ...won, x: 396 }),
  group(
    'ScoreG',
    { right: 12, y: 14, width: 110, height: 36 },
    label('Score', { look: 'outlined', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  button('rePlay', {
    label: '查看',
    skinName: 'BlueButtonSkin',
    right: 12,
    y: 54,
    width: 110,
    minWidth: 0,
    height: 54,
  }),
);

/** A match of the tournament in a list. Heirs tell where its details come from. */
export class MatchRow extends skinned(ItemRenderer<Match>, vlwsGuessItemSkin) {
  /**
   * Decides whether the stake is shown, and goes along to vlwsDetailWin, which then searches the
   * bets before the player's own matches.
   */
  protected isBet = false;

  protected override dataChanged(): void {
    // Either side may be missing; its name is then empty and its head the one for sex 0.
    const { owner, enemy, result, type = 0, round = 0, money = 0 } = this.data;
    this.BlueName.text = owner?.name ?? '';
    this.RedName.text = enemy?.name ?? '';
    this.BlueHead.source = ResDataPath.GetRoundHeadImgName(owner?.sex ?? 0);
    this.RedHead.source = ResDataPath.GetRoundHeadImgName(enemy?.sex ?? 0);
    // 1 is a victory of the owner, 2 one of the enemy; without a result neither mark is visible.
    this.BlueWin.visible = result === 1;
    this.RedWin.visible = result === 2;
    this.Type.text = GG.vlwsModel.GetRoundName(type, round);
    this.ScoreG.visible = this.isBet;
    this.Score.text = `押${money}`;
  }

  protected override addEvents(): void {
    // The id is read at the click, so the button opens the match the row holds then.
    this.AddClick(this.rePlay, () => GG.ViewManager.open('vlwsDetailWin', this.data.matchid, this.isBet));
  }
}
