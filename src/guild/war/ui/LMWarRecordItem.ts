/*
 * Tells one fight of the war in a row whose height depends on its texts. `dataChanged` writes the
 * sentence about the attack, and for a win `_gains` adds a second one about stars and score. The
 * star badges are components of their own that lie over the text, so `_placeStars` measures the
 * finished text before it can position them and answer the height.
 */
import { GG } from '../../../core/registry/GG';
import { DateFormats } from '../../../core/time/DateFormats';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { WarRecord } from '../GuildWarModel';
import { lmWarStarItem2 } from './LMWarStarItem2';
import { fromServer, inColor, inGreen } from './warTexts';

export const width = 600;
const textLeft = 16;
const { YellowColor } = Color;

const LMWarRecordItemSkin = skin(
  'LMWarRecordItemSkin',
  { width },
  image({ source: pictures.row, ...whole }),
  label('timeInfo', { look: 'note', x: textLeft, y: 10, wordWrap: false }),
  label('text1', { x: textLeft, y: 38, width: width - 2 * textLeft, size: 20 }),
  label('text2', { x: textLeft, width: width - 2 * textLeft, size: 20, lineSpacing: 10 }),
  // Behind "获得[".
  lmWarStarItem2('getStar', { x: textLeft + 48 }),
  lmWarStarItem2('sumStar'),
);

/** A fight of the war. Stars are badges between the words. */
export class LMWarRecordItem extends skinned(ItemRenderer<WarRecord>, LMWarRecordItemSkin) {
  protected override dataChanged(): void {
    const { recordtime = 0, offguildid, offserverid, offname, defserverid, defname, iswin } = this.data;
    // Decides between the words for our side and the enemy's; it is the attacker's guild that
    // counts, not the defender's.
    const isOwn = offguildid === GG.actorModel.guildID;
    this.timeInfo.text = DateFormats.getFormatBySecond(recordtime, DateFormats.TIME_FORMAT_2);
    this.text1.textFlow = [
      { text: `${isOwn ? '我' : '敌'}方联盟成员` },
      inColor(fromServer(offserverid, offname), YellowColor),
      { text: '挑战' },
      inColor(fromServer(defserverid, defname), YellowColor),
      { text: `据点${iswin ? '成功' : '失败'}` },
    ];
    // A row can be given new data, so badges from an earlier win must be hidden again when the
    // next fight was lost.
    this.getStar.visible = this.sumStar.visible = iswin === true;
    this.text2.textFlow = iswin ? this._gains(isOwn) : [];
    // The first text may wrap, so its height is read after its words are set. With a text height
    // of 20 the second text starts at 38 + 20 + 6 = 64, and a lost fight makes the row 68 high.
    const end = this.text1.y + this.text1.textHeight + 6;
    this.text2.y = end;
    this.height = iswin ? this._placeStars() : end + 4;
  }

  private _gains(isOwn: boolean) {
    const { offserverid, offguildname, winstar = 0, offstar = 0, winscore = 0 } = this.data;
    this.getStar.Star = winstar;
    this.sumStar.Star = offstar;
    // The spaces between the brackets keep room for `getStar`; changing the words before them
    // means moving its x in the skin too.
    return [
      { text: '获得[        ]和战绩' },
      inGreen(`${winscore}点`),
      { text: `，${isOwn ? '我方联盟' : '敌方联盟'}` },
      inColor(fromServer(offserverid, offguildname), YellowColor),
      { text: '当前星数为' },
    ];
  }

  /** One in its gap, the other behind the last word, or beneath it where there is no room. Answers the row's height. */
  private _placeStars(): number {
    const { text2, getStar, sumStar } = this;
    const { lines, height } = text2.textLayout;
    // The brackets open the text, so their gap is on the first line.
    const gap = lines[0]!;
    getStar.y = text2.y + gap.y + (gap.height - getStar.height) / 2;
    const end = lines.at(-1)!.width + 2;
    // The text is 568 wide and the badge 44, so a last line of up to 522 leaves room, with 2
    // between them.
    const hasRoom = end + sumStar.width <= text2.width;
    sumStar.x = textLeft + (hasRoom ? end : 0);
    // For a text at 64 that is 50 high, a badge beside the last word gets y 92 and the row 126;
    // one beneath gets y 118 and the row 152.
    sumStar.y = text2.y + height + 4 - (hasRoom ? sumStar.height : 0);
    return sumStar.y + sumStar.height + 8;
  }
}
