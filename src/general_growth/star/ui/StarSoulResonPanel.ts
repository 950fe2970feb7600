import { MessageDef } from '../../../core/events/MessageDef';
import { needOfResonance, needOfSoulStar } from '../materials';
import { StarPicker } from './StarPicker';

/** Stars for the soul of a place: red ones for its resonance, or those of a kind for its next star. */
export class StarSoulResonPanel extends StarPicker {
  override OnOpen(place = 0, kind = 0): void {
    super.OnOpen();
    this.offer({
      title: kind ? '点击选择升星材料' : '点击选择共鸣材料',
      refusal: '请选择需要的添加共鸣材料!',
      event: MessageDef.SOUL_ADDMATER,
      need: () => (kind ? needOfSoulStar(place, kind) : needOfResonance(place)),
    });
  }
}
