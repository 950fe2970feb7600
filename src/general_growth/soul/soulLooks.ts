/** Pictures of a tree of talents; the frames are those of skills and of two kinds of attributes. */
export interface TreeLook {
  ground: string;
  /** Lines between what is reached, and others. */
  lines: { lit: string; dark: string };
  frames: readonly [skill: string, first: string, second: string];
  /** Circles of casting: the last of ten, and the others. */
  circles: { last: string; other: string };
}

const look = (ground: number, letters: string, circle: string): TreeLook => ({
  ground: `ui_wjtf_bg${ground}`,
  lines: { lit: `ui_wjtf_xt_${letters}2`, dark: `ui_wjtf_xt_${letters}1` },
  frames: [`ui_wjtf_tbk${letters}_jn`, `ui_wjtf_tbk${letters}_sx1`, `ui_wjtf_tbk${letters}_sx2`],
  circles: { last: `ui_jianghun_dbg_${circle}`, other: `ui_jianghun_xbg_${circle}` },
});

const green = look(4, 'lvs', 'lv');
const looks: readonly TreeLook[] = [green, green, look(2, 'hs', 'hong'), look(3, 'ls', 'lan'), look(1, 'js', 'huagn')];

/** By the number of the tree, 1 to 4. */
export const lookOfTree = (tree: number): TreeLook => looks[tree] ?? green;
