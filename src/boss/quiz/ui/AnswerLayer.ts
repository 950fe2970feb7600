import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { AnswerPanel } from './AnswerPanel';

const AnswerMainSkin = skin('AnswerMainSkin', {}, commonWindowBg('commonWindowBg'));

/** The window of the quiz. */
export class AnswerLayer extends skinned(FullView, AnswerMainSkin) {
  static GET_TAB_DATAS = () => tabsOf(AnswerPanel);
}
