import { MessageDef } from '../../../core/events/MessageDef';
import { JxVO } from '../JxVO';
import { needOfStar } from '../materials';
import { StarPicker } from './StarPicker';

/** Others of a star's kind, for its next star. */
export class JXStrengthAddMaterialPanel extends StarPicker {
  override OnOpen(star = new JxVO(), isInBag = false): void {
    super.OnOpen();
    this.offer({
      title: '点击选择升星材料',
      refusal: '请选择需要的添加将星材料!',
      event: MessageDef.JIANG_XING_ADDMATER,
      need: () => needOfStar(star, isInBag),
    });
  }
}
