/*
 * Shows the player's robberies in a popup list. Opening it asks GangModel for the records, and a
 * followed method hands the model's list to the rows. A row turns its record into a time, a
 * coloured sentence and an amount of grain. The wording and the sign are worked out by two
 * exported functions that depend on nothing but the record.
 */
import { GG } from '../../../core/registry/GG';
import { escapeMarkup } from '../../../core/text/escapeMarkup';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { GuildPopup } from '../../ui/GuildPopup';

type RobRecord = Sproto['teamrob_record'];

/**
 * The robtype of a robbery that the player committed. Any other value, a missing one included, is
 * worded as a robbery that he suffered.
 */
const robbed = 1;
/**
 * The popup's body is 16 wider, so the scroller's margins of 8 on both sides leave exactly these
 * 600 for a row.
 */
const width = 600;
/** Written on parchment. */
const ink = { textColor: 0x84400f, size: 20 } as const;
const line = { ...ink, wordWrap: false, verticalCenter: 0 } as const;
/**
 * Rows and column captions share these positions. They line up because the header and the scroller
 * both start 8 from the left.
 */
const [timeAt, textAt] = [16, 124];

const CropsRecordListItemSkin = skin(
  'CropsRecordListItemSkin',
  { width, height: 68 },
  image('imgBg', { source: 'ui_dl_jiludi', ...whole }),
  label('lbTime', { x: timeAt, ...line }),
  label('lbText', { x: textAt, width: 390, verticalCenter: 0, lineSpacing: 4, ...ink }),
  label('lbGrain', { right: 16, ...line }),
);

/** What became of a robbery, as rich text. */
export function recordText({ robtype, win = false, name }: RobRecord): string {
  // A name can contain characters that mean something in the markup, so it is escaped before it is
  // put between the colour codes.
  const player = `|C:0xba4213&T:${escapeMarkup(name)}`;
  const outcome = win ? '|C:0xd22626&T:,大获全胜' : '|C:0x2a5ad3&T:,不幸落败';
  return robtype === robbed ? `您抢夺玩家 ${player}${outcome}` : `您受到玩家 ${player}|C:0x84400F&T: 的抢夺${outcome}`;
}

/** Whoever lost as a robber has lost no grain. */
export function grainText({ robtype, win = false, score = 0 }: RobRecord): string {
  const amount = Math.abs(score);
  // The sign comes from the outcome, not from the score: a score of -30 reads +30 after a win, 30
  // after a failed attempt to rob, and -30 after being robbed.
  if (win) return `+${amount}`;
  return robtype === robbed ? String(amount) : `-${amount}`;
}

/** The player has robbed somebody, or was robbed. */
export class CropsItem extends skinned(ItemRenderer<RobRecord>, CropsRecordListItemSkin) {
  protected override dataChanged(): void {
    this.imgBg.visible = this.itemIndex % 2 === 0;
    // The record counts in seconds, the formatter is given milliseconds.
    this.lbTime.text = DateUtils.format_6(1000 * (this.data.robtime ?? 0));
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(recordText(this.data));
    this.lbGrain.text = grainText(this.data);
  }
}

const CropsRecordListSkin = popupSkin(
  'CropsRecordListSkin',
  { title: '记录', width: 680 },
  group(
    { width: width + 16, height: 720 },
    image({ source: 'ui_dl_jilu', ...whole }),
    group(
      'header',
      { left: 8, right: 8, top: 8, height: 44 },
      label({ text: '时间', x: timeAt, ...line }),
      label({ text: '战况', x: textAt, ...line }),
      label({ text: '粮草', right: 16, ...line }),
    ),
    scroller({ left: 8, right: 8, top: 56, bottom: 8 }, list('list', { itemRenderer: CropsItem, gap: 2 })),
    label('lbNone', { text: '暂无抢夺记录', horizontalCenter: 0, ...line }),
  ),
);

/** All robberies in which the player had a part. */
export class CropsRecordPanel extends skinned(GuildPopup, CropsRecordListSkin) {
  override OnOpen(): void {
    super.OnOpen();
    GG.GangModel.SendGetCropsRecord();
    // Runs _show at once with the list that the model already has, and again when the answer
    // changes it.
    this.follow(this._show);
  }

  private _show(): void {
    const { recordList } = GG.GangModel;
    this.header.visible = recordList.length > 0;
    this.lbNone.visible = !recordList.length;
    this.list.dataProvider = recordList;
  }
}
