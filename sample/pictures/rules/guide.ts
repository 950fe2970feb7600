import { colors, shape } from '../ink';
import { banner, kind, type Pictures, panel } from '../kinds';

/** A bubble whose tip is at the lower right. */
const bubble = 'M14 3H74a11 11 0 0 1 11 11V36a11 11 0 0 1-11 11H71l3 9L58 47H14A11 11 0 0 1 3 36V14A11 11 0 0 1 14 3z';

export const pictures: Pictures = {
  ui_qipao_di: kind(88, 58, () => shape(bubble, colors.snow, 3)),
  ui_welcome_banner: banner('群雄逐鹿', 'crossed-swords'),
  ui_zjm_renwudi: panel(),
};
