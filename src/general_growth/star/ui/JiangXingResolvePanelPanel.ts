import { MessageDef } from '../../../core/events/MessageDef';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { GridLayout } from '../../../engine/ui/tiles';
import { chosenPieces } from '../../../shared/items/decomposing';
import type { ItemData } from '../../../shared/items/ItemData';
import { ResolvePanel } from '../../../shared/items/ResolvePanel';
import { addItems } from '../../../ui/widgets/item/itemSums';
import { starsInBag } from '../materials';
import { JxSelectRender } from './JiangXingBagItem';

/** Turns stars of the bag back into materials. */
export class JiangXingResolvePanelPanel extends ResolvePanel {
  protected override bagRender = JxSelectRender;

  override OnOpen(state = 'select'): void {
    super.OnOpen(state);
    // Stars are wider than other pieces.
    this.bagList.layout = new GridLayout({ columns: 4, gap: 16, padding: 6 });
  }

  override OnClose(): void {
    super.OnClose();
    GG.MessageCenter.dispatch(MessageDef.JX_RESLOVE_CLOSE);
  }

  protected override _getBagListData(): readonly ItemData[] {
    return starsInBag().sort((one, other) => one.itemConfig.quality - other.itemConfig.quality);
  }

  protected override _getAwardListData(): RewardEntry[] {
    const { NewStarLvupConfig } = GG.Config;
    return addItems(
      [],
      [...chosenPieces.values()].flatMap(
        ({ itemConfig, level }) => NewStarLvupConfig?.[itemConfig.quality]?.[level]?.decompose1 ?? [],
      ),
    );
  }

  protected override _sendResolvel(handles: readonly number[]): void {
    if (handles.length) GG.JiangXingModel.sendResolve([...handles]);
  }

  protected override resloveClick(): void {
    if (!chosenPieces.size) GG.UserTips.InfoTip('请选择将星');
    else if (GG.JiangXingDropModel.resloveTip) this._resolve();
    else GG.ViewManager.open('JXResloveTipPanel', () => this._resolve(), this._getAwardListData(), 0);
  }

  private _resolve(): void {
    this._sendResolvel([...chosenPieces.keys()]);
    chosenPieces.clear();
    this.follow(this.UpdateContent);
  }
}
