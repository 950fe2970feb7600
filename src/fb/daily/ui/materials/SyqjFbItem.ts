/*
 * Draws one difficulty of the flood as a card with picture, grade and, for players who are too
 * weak, the power it asks for. It handles no taps; SyqjFbPanel listens to the list and passes the
 * choice back in the data.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { MaterialFbRow } from '../../tables';

const [gold, gray] = [0xe5ab47, 0xa8a8a9];

/**
 * Each entry carries the choice along with its row, so moving the highlight takes a new set of
 * entries, which SyqjFbPanel builds on every update.
 */
export interface FloodDifficulty {
  cfg: MaterialFbRow;
  /** Position of the chosen one. */
  chooseIdx: number;
}

const line = { horizontalCenter: 0, wordWrap: false } as const;

const SyqjFBItemSkin = skin(
  'SyqjFBItemSkin',
  { width: 148, height: 190 },
  image({ source: pictures.row, ...whole }),
  image('imgChosen', { source: pictures.rowChosen, ...whole }),
  image('imgIcon', { width: 100, height: 112, horizontalCenter: 0, y: 12 }),
  label('lbGrade', { look: 'heading', size: 22, y: 126, ...line }),
  label('lbPower', { look: 'number', y: 158, ...line }),
);

/** A difficulty of the flood. */
export class SyqjFbItem extends skinned(ItemRenderer<FloodDifficulty>, SyqjFBItemSkin) {
  protected override dataChanged(): void {
    const { cfg, chooseIdx } = this.data;
    const isStrong = GG.actorModel.power >= cfg.power;
    // Rows count from 1 and positions from 0: the row with index 3 is highlighted when chooseIdx
    // is 2.
    this.imgChosen.visible = cfg.index - 1 === chooseIdx;
    this.imgIcon.source = cfg.icon;
    // Grey speaks of power alone. A card whose predecessor has not been passed looks normal, and
    // SyqjFbPanel refuses it only on use.
    UIHelper.SetGrayFilter(this.imgIcon, !isStrong);
    this.lbGrade.text = `难度${StringUtils.numTenToChinese(cfg.index)}`;
    this.lbGrade.textColor = isStrong ? gold : gray;
    this.lbPower.visible = !isStrong;
    this.lbPower.text = `需战力${CommonUtils.overLength(cfg.power)}`;
  }
}
