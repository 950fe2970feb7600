import { palette, type } from './palette';

interface LabelLook {
  size: number;
  textColor: number;
  bold?: boolean;
  stroke?: number;
  strokeColor?: number;
}

/** The kinds of text that the game knows, so that a skin names the role of a text and not its details. */
export const looks = {
  title: { size: type.title, textColor: palette.light, bold: true, stroke: 2, strokeColor: palette.ink },
  heading: { size: type.heading, textColor: palette.heading, bold: true },
  body: { size: type.body, textColor: palette.light },
  note: { size: type.note, textColor: palette.muted },
  light: { size: type.body, textColor: palette.light },
  /** Readable on any picture. */
  outlined: { size: type.body, textColor: palette.white, stroke: 2, strokeColor: palette.ink },
  number: { size: type.note, textColor: palette.white, stroke: 2, strokeColor: palette.ink },
  button: { size: type.body, textColor: palette.light, bold: true, stroke: 1, strokeColor: palette.ink },
} satisfies Record<string, LabelLook>;

export type Look = keyof typeof looks;
