import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { group } from '../../../../engine/ui/Group';
import type { Label } from '../../../../engine/ui/Label';
import { type List, rowList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { FullView } from '../../../../ui/framework/FullView';
import { HelpType } from '../../../../ui/framework/HelpType';
import { panel } from '../../../../ui/widgets/small/panel';
import type { FbKind } from '../../MaterialFbModel';
import type { MaterialKindRow } from '../../tables';
import { MaterialFbKindItem } from './MaterialFbKindItem';
import { triesText } from './useDifficulty';

/** The place of everything in such a window. */
export const page = { width: 720, top: 92, bottom: 118, horizontalCenter: 0 } as const;

/** The dungeons to choose from, and the tries that the chosen one has left. */
export const kindControls = group(
  { left: 0, right: 0, top: 0, bottom: 0 },
  panel({ x: 10, y: 8, width: 700, height: 130 }),
  scroller(
    { x: 20, y: 14, width: 680, height: 118 },
    rowList('kindList', { itemRenderer: MaterialFbKindItem, gap: 8 }),
  ),
  label('lbTries', { look: 'heading', horizontalCenter: 0, bottom: 14, wordWrap: false }),
);

/** A window with one list of dungeons. It may be told at which of them to open. */
export abstract class KindWindow extends FullView {
  static override TITLE = '副本';
  static override HELP = HelpType.FbLayer;

  override readonly resumes = true;

  declare readonly kindList: List;
  declare readonly lbTries: Label;
  private _position = 0;

  protected abstract readonly kind: FbKind;
  /** The difficulties of the chosen dungeon. */
  protected abstract showDifficulties(): void;
  protected abstract firstButton(): DisplayObject | undefined;

  /** The chosen dungeon. */
  protected get fbid(): number {
    return this._kinds[this._position]?.id ?? 0;
  }

  override OnOpen(): void {
    this.commonWindowBg.setHelp(this.panelClass.HELP);
    super.OnOpen();
    this.AddItemClick(this.kindList, this._tapped);
    this.kindList.dataProvider = this._kinds;
    this.follow(this._showTries);
  }

  override OnResume(position = 0): void {
    super.OnResume();
    this.choose(position);
  }

  UpdateContent(): void {
    this.follow(this._showTries);
    this.showDifficulties();
  }

  protected choose(position: number): void {
    this._position = this.kindList.selectedIndex = position;
    this.UpdateContent();
  }

  /** Targets of the tutorial: the first button and two dungeons, the first of which it selects beforehand. */
  protected guideTo(step: number, firstKind: number): Record<number, DisplayObject | undefined> {
    if (step > 1 && this._kinds[firstKind + step - 2]) this.choose(firstKind + step - 2);
    this.kindList.validateNow();
    return {
      1: this.firstButton(),
      2: this.kindList.getElementAt(firstKind),
      3: this.kindList.getElementAt(firstKind + 1),
    };
  }

  private _showTries(): void {
    this.lbTries.text = triesText(this.fbid);
  }

  private get _kinds(): MaterialKindRow[] {
    return GG.MaterialFbModel.kindsOf(this.kind);
  }

  /** The list has already selected the tapped dungeon, so the selection is set back if that is locked. */
  private _tapped({ item, itemIndex }: ListItemEvent<MaterialKindRow>): void {
    if (itemIndex === this._position) return;
    if (GG.MaterialFbModel.isOpen(item.id)) {
      this.choose(itemIndex);
      return;
    }
    GG.UserTips.InfoTip(`主角达到${item.open.lv}级开启`);
    this.kindList.selectedIndex = this._position;
  }
}
