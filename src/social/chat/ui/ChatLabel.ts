import { measureText } from '../../../engine/text/measure';
import type { TextRun } from '../../../engine/text/run';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import { Image } from '../../../engine/ui/Image';
import { LabelEvent } from '../../../engine/ui/Label';
import type { Look } from '../../../engine/ui/looks';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { faceNamed } from '../faces';

const ChatLabelSkin = skin(
  'ChatLabelSkin',
  { touchThrough: true },
  label('label', { left: 0, right: 0, top: 0, lineSpacing: 10 }),
  group('group', { includeInLayout: false, touchEnabled: false }),
);

/** Letters in brackets; the first one names the face. */
const faceCode = /\[([a-s])[a-s]*\]/;
const lineBreaks = /[\r\n\u2028\u2029]+/g;
const hardSpace = '\u00a0';

/** Text with faces in it. Its links raise `LabelEvent.LINK` here. */
export class ChatLabel extends skinned(Component, ChatLabelSkin) {
  /** Faces are so wide and high. */
  faceSize = 36;
  /** Images of faces that are free for reuse. */
  private _spare: Image[] = [];

  constructor() {
    super();
    this.label.addEventListener(LabelEvent.LINK, ({ data }) => this.dispatchEventWith(LabelEvent.LINK, false, data));
  }

  /** Text that somebody has typed: never read as markup. */
  set text(value: string) {
    this.SetText([], value);
  }

  /** As it stands, without faces. */
  set textFlow(runs: readonly TextRun[]) {
    this._clearFaces();
    this._show(runs);
  }

  set look(value: Look) {
    this.label.look = value;
  }

  set textColor(value: number) {
    this.label.textColor = value;
  }

  set lineSpacing(value: number) {
    this.label.lineSpacing = value;
  }

  override get maxWidth(): number {
    return super.maxWidth;
  }
  override set maxWidth(value: number) {
    super.maxWidth = value;
    this.label.maxWidth = value;
  }

  GetTextHeight(): number {
    return this.label.textHeight;
  }

  /** Typed text after a styled beginning. Line breaks are removed, so that nobody takes more room than others. */
  SetText(prefix: readonly TextRun[], text: string): void {
    this._clearFaces();
    // In turn a piece of text and the letter of a face.
    const pieces = text.replace(lineBreaks, ' ').split(faceCode);
    const room = pieces.length > 1 ? this._faceRoom() : '';
    const runs = pieces.flatMap((piece, index): TextRun[] => {
      if (!(index % 2)) return piece ? [{ text: piece }] : [];
      this._addFace(piece);
      return [{ text: room, style: { mark: String(this.group.children.length - 1) } }];
    });
    this._show([...prefix, ...runs]);
  }

  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    this._placeFaces();
  }

  /** Whatever stood there before, the new text has all the room that it may take. */
  private _show(runs: readonly TextRun[]): void {
    this.label.textFlow = runs;
    this.label.width = undefined;
  }

  private _faceRoom(): string {
    const { size, bold, fontFamily } = this.label;
    return hardSpace.repeat(Math.ceil(this.faceSize / measureText(' ', size, bold, fontFamily)));
  }

  private _clearFaces(): void {
    this._spare.push(...(this.group.children as Image[]));
    for (const face of [...this.group.children]) face.removeFromParent();
  }

  private _addFace(letter: string): void {
    const { faceSize: size } = this;
    const face = this._spare.pop() ?? new Image();
    this.group.addChild(Object.assign(face, { source: faceNamed(letter), width: size, height: size }));
  }

  /** Each stands over its room, in the middle of the line. */
  private _placeFaces(): void {
    const faces = this.group.children;
    if (!faces.length) return;
    const { label, faceSize: size } = this;
    for (const { segments, y, height } of label.textLayout.lines) {
      for (const { mark, x, width } of segments) {
        const face = mark && faces[Number(mark)];
        if (!face) continue;
        face.x = label.x + x + (width - size) / 2;
        face.y = label.y + y + (height - size) / 2;
      }
    }
  }
}

export const chatLabel = part(ChatLabel);
