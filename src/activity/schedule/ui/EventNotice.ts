/*
 * Lays out and times a notice about an event, leaving the wording and the button's action to
 * subclasses. `OnOpen` looks up the row by `noticeid`, fills the parts from it and from the
 * subclass's `headline`, `action` and `textOf`, then starts the countdown. The notice ends by
 * either button, by the start of a fight or when `_count` runs out, though a subclass may change
 * what `go` does.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager, ViewLayerLevel } from '../../../ui/framework/LayerManager';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { panel } from '../../../ui/widgets/small/panel';
import type { EventNoticeRow } from '../../tables';

/** Seconds after which a notice that nobody taps goes by itself. */
const patience = 600;
const [width, height] = [600, 168];
const icon = { x: 28, y: 30, width: 108, height: 108 } as const;

/** The player can go on with what he does beneath a notice. */
const ActivityStartTipsSkin = skin(
  'ActivityStartTipsSkin',
  {},
  panel(
    { width, height, horizontalCenter: 0, verticalCenter: -190 },
    group(icon, loopingEffect('effect', { horizontalCenter: 0, verticalCenter: -5 })),
    image('imgIcon', icon),
    label('lbHead', { look: 'heading', x: 158, y: 26, wordWrap: false }),
    label('lbTitle', { x: 158, y: 62, width: 236, height: 84, size: 20 }),
    button('btnGo', { right: 24, bottom: 30, width: 160 }),
    button('btnClose', { skinName: 'CloseButtonSkin', right: -12, top: -12 }),
  ),
);

/** Calls the player to a timed event. */
export abstract class EventNotice extends skinned(BaseEuiView, ActivityStartTipsSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.TOP;

  noticeid = 0;
  protected row: EventNoticeRow = {};
  private _left = patience;

  protected abstract readonly headline: string;
  /** What stands on the button. */
  protected abstract readonly action: string;

  protected abstract textOf(row: EventNoticeRow): string | undefined;

  override OnOpen({ noticeid = 0 } = {}): void {
    this.noticeid = noticeid;
    // An unknown id gives an empty row, so the text and icon are blank and `go` finds no target.
    this.row = GG.Config.ActivityNoticeConfig?.[noticeid] ?? {};
    // The field's initial value applies only at construction; a notice opened again needs the full
    // time.
    this._left = patience;
    this.lbHead.text = this.headline;
    this.btnGo.label = this.action;
    this.lbTitle.text = this.textOf(this.row) ?? '';
    this.imgIcon.source = this.row.activityicon ?? '';
    this.effect.show('eff_ui_huodongkaiqi');
    this.AddClick(this.btnClose, this.CloseSelf);
    this.AddClick(this.btnGo, this.go);
    // A notice must not stay over a battle that begins while it is open.
    this.observe(MessageDef.FIGHT_START, this.CloseSelf);
    this.AddTimer(1000, 0, this._count);
  }

  protected go(): void {
    this.CloseSelf();
  }

  private _count(): void {
    // The value is tested before it is lowered: from 600, the first tick sees 600 and the 601st
    // sees 0 and closes, about 601 seconds after opening.
    if (this._left-- === 0) this.CloseSelf();
  }
}
