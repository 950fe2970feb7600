import { GG } from '../../../core/registry/GG';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import { ArenaRecordItemPanle } from './ArenaRecordItemPanle';

/** Whom the player has challenged in the arena, and who has challenged him; the last one first. */
export class ArenaRecordPanle extends ListPopup {
  override OnOpen(): void {
    this.open('挑战记录', ArenaRecordItemPanle, '暂无挑战记录', () => [...GG.Arena.arenaRecords].reverse());
    GG.Arena.sendArenaRecord();
  }
}
