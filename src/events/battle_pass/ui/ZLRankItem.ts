/*
 * Draws places of the pass ranking in two shapes: a wide row for a list and an upright slot for
 * the podium. The row works out its place from its index in the list, while the slot is told its
 * place and may be told that nobody holds it. Both put default values where a record lacks a
 * field.
 */
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { Component } from '../../../ui/framework/Component';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { pageWidth } from './PassHeader';

type Ranked = Sproto['rank_data_list'];

const line = { verticalCenter: 0, wordWrap: false } as const;

/**
 * The bottom inset follows the spread, so it wins over the one in whole. The gap between rows thus
 * lies inside the height of 103 and the list needs none.
 */
const ZLRankItemSkin = skin(
  'ZLRankItemSkin',
  { width: pageWidth, height: 103 },
  image({ source: pictures.row, ...whole, bottom: 5 }),
  label('lbPlace', { look: 'heading', x: 18, ...line }),
  playerHeadItem('head', { x: 112, y: 12, scaleX: 0.75, scaleY: 0.75 }),
  label('lbName', { x: 200, maxWidth: 210, ...line }),
  label('lbLevel', { right: 20, ...line }),
);

/** Whoever comes after the first three. */
export class ZLRankItem extends skinned(ItemRenderer<Ranked>, ZLRankItemSkin) {
  protected override dataChanged(): void {
    const { name = '', lv = 0, sex = 0 } = this.data;
    // The list starts after the podium and itemIndex counts from 0, so index 0 is place 4 and
    // index 6 is place 10.
    this.lbPlace.text = `第${this.itemIndex + 4}名`;
    this.lbName.text = name;
    this.lbLevel.text = `战令等级：${lv}`;
    this.head.SetHeadInfo(sex);
  }
}

const centred = { left: 0, right: 0, textAlign: 'center', wordWrap: false } as const;

const ZLTopThreeItemSkin = skin(
  'ZLTopThreeItemSkin',
  { width: 196, height: 210 },
  playerHeadItem('head', { horizontalCenter: 0, y: 0 }),
  label('lbPlace', { look: 'heading', y: 104, ...centred }),
  label('lbName', { size: 19, y: 140, ...centred }),
  label('lbLevel', { look: 'note', y: 174, ...centred }),
);

/** One of the first three; blank while nobody has the place. */
export class ZLTopThreeItem extends skinned(Component, ZLTopThreeItemSkin) {
  /**
   * The place counts from 1. Without a record every text is emptied and the head hidden, so a slot
   * can be shown again after its holder is gone.
   */
  show(place: number, ranked: Ranked | undefined): void {
    this.head.visible = ranked !== undefined;
    this.lbPlace.text = ranked ? `第${place}名` : '';
    this.lbName.text = ranked?.name ?? '';
    this.lbLevel.text = ranked ? `${ranked.lv ?? 0}级` : '';
    if (ranked) this.head.SetHeadInfo(ranked.sex ?? 0);
  }
}

export const zlTopThreeItem = part(ZLTopThreeItem);
