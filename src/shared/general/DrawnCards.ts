import { MathUtils } from '../../core/helpers/MathUtils';
import type { RewardEntry } from '../../core/helpers/Util';
import { Tween } from '../../engine/time/tween';
import { Component } from '../../engine/ui/Component';
import { group } from '../../engine/ui/Group';
import { part, skin, skinned } from '../../engine/ui/skin';
import { createClip } from '../../ui/widgets/clips';
import { cardEffects, GeneralRecruitResItem } from './GeneralRecruitResItem';

const DrawnCardsSkin = skin(
  'DrawnCardsSkin',
  { width: 704, height: 760, touchEnabled: false },
  group('gpEffect', { horizontalCenter: 0, verticalCenter: -30, width: 1, height: 1, touchEnabled: false }),
  group('table', { width: 704, height: 760 }),
);

/** Cards in each row; a single one is larger. */
const rowsOfTen = [3, 4, 3];
const card = { width: 160, height: 232, gap: 14 } as const;
const large = 1.6;
/** When the first card is dealt, and how much later each further one opens. */
const [dealDelay, openTime, singleDelay] = [700, 100, 600];

/** Deals the cards that a draw has brought, one or ten, and turns them over. */
export class DrawnCards extends skinned(Component, DrawnCardsSkin) {
  deal(rewards: readonly RewardEntry[]): void {
    // Loaded before the portraits: on a slow line the cards would show their faces before they turn.
    for (const effect of cardEffects) createClip().loadUIEft(effect);
    const light = this.gpEffect.addChild(createClip());
    light.scaleX = light.scaleY = 2.5;
    light.loadUIEft('eff_ui_draw3');
    const cards = shuffle([...rewards]).map((reward) => {
      const item = new GeneralRecruitResItem();
      item.data = reward;
      return item;
    });
    if (cards.length === 1) this._deal(cards);
    else {
      Tween.get(this.table)
        .wait(dealDelay)
        .call(() => this._deal(cards));
    }
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    Tween.removeTweens(this.table);
  }

  private _deal(cards: readonly GeneralRecruitResItem[]): void {
    const isSingle = cards.length === 1;
    const places = isSingle ? [[0, 0] as const] : placesOf(rowsOfTen);
    const scale = isSingle ? large : 1;
    cards.forEach((item, index) => {
      const [x, y] = places[index] ?? [0, 0];
      item.scaleX = item.scaleY = scale;
      item.x = this.table.width / 2 + x - (card.width * scale) / 2;
      item.y = this.table.height / 2 + y - (card.height * scale) / 2;
      this.table.addChild(item);
      item.OpenCard(isSingle ? singleDelay : openTime * (index + 2));
    });
  }
}

/** Middles of cards in rows of these lengths, from the middle of all. */
function placesOf(rows: readonly number[]): (readonly [x: number, y: number])[] {
  return rows.flatMap((count, line) =>
    Array.from({ length: count }, (_, at) => {
      const x = (at - (count - 1) / 2) * (card.width + card.gap);
      return [x, (line - (rows.length - 1) / 2) * (card.height + card.gap)] as const;
    }),
  );
}

function shuffle<T>(list: T[]): T[] {
  for (let left = list.length; left > 1; left--) {
    const at = MathUtils.limitInteger(0, left - 1);
    [list[left - 1], list[at]] = [list[at]!, list[left - 1]!];
  }
  return list;
}

export const drawnCards = part(DrawnCards);
