import { banner, type Pictures, panel } from '../kinds';

export const pictures: Pictures = {
  ui_welcome_banner: banner('群雄逐鹿', 'crossed-swords'),
  ui_zjm_renwudi: panel(),
};
