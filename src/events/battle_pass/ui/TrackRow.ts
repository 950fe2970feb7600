/*
 * Lays out one step of a pass as a level label and two columns of rewards, and leaves the rules to
 * its subclasses. They fill the columns through showRewards when their data changes, and decide in
 * claimFree and claimForBuyers whether a tap sends anything.
 */
import type { Cost } from '../../../core/checks/Checker';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { group } from '../../../engine/ui/Group';
import { type List, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { pageWidth } from './PassHeader';
import { type PassReward, type PassRewardState, ZLRewwardItem } from './ZLRewwardItem';

/**
 * The page multiplies this by the steps to skip when it scrolls, so it must match the real height
 * of a row: step 4 starts at 3 × 102 = 306.
 */
export const rowHeight = 102;
/** Where the two columns of rewards stand. */
export const freeColumn = { x: 84, width: 222 } as const;
/**
 * 310 + 286 reaches the full page width of 596. The free column ends at 306, which leaves a gap of
 * 4.
 */
export const buyersColumn = { x: 310, width: 286 } as const;

const side = { touchEnabled: true, top: 2, bottom: 2 } as const;
const rewards = { itemRenderer: ZLRewwardItem, gap: 8, horizontalCenter: 0, verticalCenter: 0 } as const;

const ZLRewShowItemSkin = skin(
  'ZLRewShowItemSkin',
  { width: pageWidth, height: rowHeight },
  image({ source: pictures.row, left: 0, right: 0, top: 2, bottom: 2 }),
  label('lbLevel', { look: 'heading', width: 80, textAlign: 'center', verticalCenter: 0, wordWrap: false }),
  group('gpFree', { ...freeColumn, ...side }, rowList('free', rewards)),
  group('gpBuyers', { ...buyersColumn, ...side }, rowList('buyers', rewards)),
);

/** A step of a pass: what it gives to all, and to buyers. A tap on what waits takes everything that does. */
export abstract class TrackRow extends skinned(ItemRenderer, ZLRewShowItemSkin) {
  protected abstract claimFree(): void;
  protected abstract claimForBuyers(): void;

  /**
   * The listeners sit on the whole columns, so a tap beside the icons counts too.
   */
  protected override addEvents(): void {
    this.AddClick(this.gpFree, this.claimFree);
    this.AddClick(this.gpBuyers, this.claimForBuyers);
  }

  /**
   * All entries of one side share one state. Missing rewards become an empty list, which clears
   * what the row showed before.
   */
  protected showRewards(list: List, entries: readonly Cost[] = [], state: PassRewardState): void {
    const shown = entries.map((reward): PassReward => ({ reward, state }));
    // An existing collection is kept and only its content replaced; the first call has none and
    // assigns the array.
    if (list.dataProvider instanceof ArrayCollection) list.dataProvider.replaceAll(shown);
    else list.dataProvider = shown;
  }
}
