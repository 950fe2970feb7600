import { MoneyConst } from '../../../core/money/MoneyConst';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';

/** A window of the conquest, with its grain and army orders above. */
export class ConquestWindow extends skinned(FullView, FubenSkin) {
  override topItems = [
    { type: 0, id: MoneyConst.GRAIN },
    { type: 0, id: MoneyConst.ARMYORDER },
  ];
}
