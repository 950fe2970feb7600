/*
 * Builds a popup with a line of headings, a scrolling list of players and a fixed row for the
 * player himself. Subclasses feed it in two independent calls: `showPlayers` hands the list its
 * data, and `showOwn` fills the bottom row, taking name and power from `GG.actorModel`. The bottom
 * row lies outside the scroller, so it stays in sight however long the list is.
 */
import { CommonUtils } from '../../core/helpers/CommonUtils';
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { list } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { column, width } from '../../shared/ranks/RankRow';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { whole } from '../../ui/framework/skinParts';

/**
 * Spread last wherever it is used, so values from `column` win over those written before it.
 */
const heading = { look: 'note', ...column } as const;

/**
 * `lbPlace` and `lbNoPlace` share one cell, 90 wide, so `showOwn` has to keep just one of them
 * visible.
 */
const GuaQiaRankSkin = popupSkin(
  'GuaQiaRankSkin',
  { title: '排行榜', width: 644, gap: 10 },
  group(
    { width, height: 30 },
    group({ left: 0, width: 90, top: 0, bottom: 0 }, label({ text: '名次', horizontalCenter: 0, ...heading })),
    label({ text: '玩家', x: 100, ...heading }),
    label('lbScoreName', { horizontalCenter: 60, ...heading }),
    label({ text: '战斗力', right: 20, ...heading }),
  ),
  scroller({ width, height: 620 }, list('list', { gap: 4, whenEmpty: '暂无排名' })),
  group(
    { width, height: 76 },
    image({ source: pictures.rowChosen, ...whole }),
    group(
      { left: 0, width: 90, top: 0, bottom: 0 },
      label('lbPlace', { look: 'title', horizontalCenter: 0, ...column }),
      label('lbNoPlace', { text: '未上榜', look: 'heading', size: 22, horizontalCenter: 0, ...column }),
    ),
    label('lbName', { look: 'heading', x: 100, maxWidth: 190, ...column }),
    label('lbScore', { look: 'outlined', horizontalCenter: 60, ...column }),
    label('lbPower', { right: 20, ...column }),
  ),
);

/** How far players have come, and the player himself beneath them. */
export class RankWindow extends skinned(PopupView, GuaQiaRankSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
  }

  protected showPlayers(players: readonly object[]): void {
    this.list.dataProvider = players;
  }

  /** 0 as `place` for a player who is not among them. */
  protected showOwn(place: number, score: string): void {
    const { name, power } = GG.actorModel;
    this.lbPlace.text = String(place);
    // For whole numbers this test and the next exclude each other: 3 shows the number, 0 shows the
    // text for a player without a place.
    this.lbPlace.visible = place > 0;
    this.lbNoPlace.visible = place < 1;
    this.lbName.text = name;
    this.lbScore.text = score;
    this.lbPower.text = `战斗力：${CommonUtils.overLengthTwo(power)}`;
  }
}
