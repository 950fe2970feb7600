/*
 * Lists the results of several sweeps and, on closing, leads on to the chest if it is open. The
 * sweeps come in as the argument of OnOpen and are set once, with no follow, as they are a
 * finished record. Each row numbers itself by its position, so the order of the array is the order
 * on display.
 */
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import type { Sproto } from '../../../../net/schema';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';

type Sweep = Sproto['sweepPoint'];

const width = 520;
const word = { verticalCenter: 0, wordWrap: false } as const;

const RedCliffSweepItemSkin = skin(
  'RedCliffSweepItemSkin',
  { width, height: 60 },
  image({ source: pictures.row, ...whole }),
  label('lbNumber', { look: 'note', x: 18, ...word }),
  label('lbName', { x: 120, maxWidth: 220, ...word }),
  label('lbSouls', { look: 'heading', size: 22, right: 20, ...word }),
);

/** One of several sweeps. */
export class RedCliffSweepItem extends skinned(ItemRenderer<Sweep>, RedCliffSweepItemSkin) {
  protected override dataChanged(): void {
    const { playerName = '', monsterSoul = 0 } = this.data;
    // itemIndex starts at 0, so the first row reads 第1次.
    this.lbNumber.text = `第${this.itemIndex + 1}次`;
    this.lbName.text = playerName;
    this.lbSouls.text = monsterSoul;
  }
}

/**
 * The height is capped and not fixed. Eight rows need 8 × 60 + 7 × 6 = 522 and fit; nine need 588,
 * more than 560, and have to scroll.
 */
const RedCliffSweepResultSkin = popupSkin(
  'RedCliffSweepResultSkin',
  { title: '扫荡结果', width: 584, gap: 16 },
  scroller({ width, maxHeight: 560 }, list('list', { itemRenderer: RedCliffSweepItem, gap: 6 })),
  button('btnClose', { label: '确定', minWidth: 200 }),
);

/** Whom the player met on his sweeps, and the souls that each brought. */
export class RedCliffSweepResultPanel extends skinned(PopupView, RedCliffSweepResultSkin) {
  override readonly showsGains = true;

  override OnOpen(sweeps: readonly Sweep[] = []): void {
    super.OnOpen();
    // Opened without an argument, the panel shows an empty list.
    this.list.dataProvider = sweeps;
    this.AddClick(this.btnClose, this._leave);
  }

  private _leave(): void {
    // The sweeps may have opened the chest, so this is asked when the player leaves, not when the
    // panel opens.
    if (GG.RedCliffModel.IsOpen()) GG.ViewManager.open('RedCliffSecretPanel');
    this.CloseSelf();
  }
}
