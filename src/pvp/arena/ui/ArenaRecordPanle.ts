import { MessageDef } from '../../../core/events/MessageDef';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { ArenaRecordItemPanle } from './ArenaRecordItemPanle';

/** Whom the player has challenged in the arena, and who has challenged him; the last one first. */
export class ArenaRecordPanle extends ListPopup {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = ArenaRecordItemPanle;
  }

  /** Whoever opens it has asked for the records. */
  override OnOpen(): void {
    super.OnOpen();
    this.open('挑战记录');
    this.observe(MessageDef.ARENA_RECORD, (records) => this.show([...records].reverse(), '暂无挑战记录'));
    this.show([], '暂无挑战记录');
  }
}
