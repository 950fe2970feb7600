interface BuffLook {
  icon: string;
  /** The picture that fills its bar. */
  fill: string;
  /** The picture where it is shown alone. */
  tip: string;
}

const [attack, defence] = [1, 2];
const critical: BuffLook = { icon: 'ui_ssg_bjjc', fill: 'ui_ssg_jdtlans', tip: 'ui_ssg_bjjctb' };

const looks: Readonly<Record<number, BuffLook>> = {
  [attack]: { icon: 'ui_ssg_gjjc', fill: 'ui_ssg_jdths', tip: 'ui_ssg_gjjctb' },
  [defence]: { icon: 'ui_ssg_fyjc', fill: 'ui_ssg_jdtls', tip: 'ui_ssg_fyjctb' },
};

export const buffLook = (id: number): BuffLook => looks[id] ?? critical;
