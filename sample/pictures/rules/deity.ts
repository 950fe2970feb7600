import { stand } from '../frames';
import { colors, type Kind, kind, type Pictures, ring, tone } from '../kinds';

const { gold, ink, river } = colors;
const inBall = (draw: string): Kind => kind(150, 150, () => draw);
const ball = 'M75 75m-62 0a62 62 0 1 0 124 0a62 62 0 1 0-124 0z';

/** The deity equipment of the role. */
export const pictures: Pictures = {
  ui_dz_bsbg: kind(460, 460, (_, w, h) => stand(w, h)),
  ui_sz_zhuling: ring(river, 56),
  // What lies behind the water in a ball of glass, and its rim.
  ui_sz_bh_di: inBall(`<path d="${ball}" fill="${tone(river, -0.75)}"/>`),
  ui_sz_bh_kuang: inBall(
    `<path d="${ball}" fill="none" stroke="${ink}" stroke-width="12"/>` +
      `<path d="${ball}" fill="none" stroke="${gold}" stroke-width="6"/>` +
      '<path d="M36 50q14-24 38-28" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".45"/>',
  ),
};
