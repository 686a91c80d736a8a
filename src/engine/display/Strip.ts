import { Rectangle, Texture } from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';
import { setMark } from './marks.ts';
import { lengthOf, Part, type Size } from './Part.ts';
import { Quad } from './Quad.ts';
import { stage } from './Stage.ts';
import { newQuad } from './spareNodes.ts';
import { type Row, streaming } from './streaming.ts';

/** The graphics card repeats only whole images, and with the first version of WebGL none of ours. */
const wraps = ({ source, frame, orig }: Texture): boolean =>
  frame.width === source.width && frame.width === orig.width && stage.drawing?.context.webGLVersion === 2;

/** A texture that reaches beyond its image, which then begins anew. */
function repeated({ source, frame, orig, trim }: Texture, times: number): Texture {
  if (source.style.addressModeU !== 'repeat') {
    source.style.addressModeU = 'repeat';
    source.style.update();
  }
  const long = ({ x, y, width, height }: Rectangle) => new Rectangle(x, y, width * times, height);
  return new Texture({ source, frame: long(frame), orig: long(orig), ...(trim && { trim: long(trim) }) });
}

/**
 * A picture repeated along the width, as often as it fits whole: the arrows of a march. It is one plain sprite, drawn in
 * one go with its neighbours; where the graphics card can't repeat the picture, one for each copy.
 */
export class Strip extends Part implements Row {
  declare node: Quad;
  override touchEnabled = false;
  private name_ = '';
  private texture: Texture | undefined;
  private row: Texture | undefined;
  private isStream = false;
  carry: Row['carry'];

  constructor(source = '') {
    super(newQuad());
    this.source = source;
  }

  get source(): string {
    return this.name_;
  }
  set source(name: string) {
    if (name === this.name_) return;
    this.name_ = name;
    this.invalidate();
    this.texture = name === '' ? undefined : resources.picture(name)?.texture;
    if (!this.texture && name !== '') void this.load(name);
  }

  /** The pictures of the strip move on along it. */
  get streams(): boolean {
    return this.isStream;
  }
  set streams(value: boolean) {
    this.isStream = value;
    this.invalidate();
    this.enlist();
  }

  private enlist(): void {
    if (this.isStream && this.onStage) streaming.join(this);
    else streaming.leave(this);
  }

  private async load(name: string): Promise<void> {
    const picture = await resources.loadPicture(name);
    if (name !== this.name_ || this.node.destroyed) return;
    this.texture = picture?.texture;
    this.arranged(this.boxWidth);
  }

  protected override measureContent(): Size {
    return (this.name_ !== '' && resources.shapeOf(this.name_)) || { width: 0, height: 0 };
  }

  protected override arranged(width: number): void {
    const { node, texture, row: old } = this;
    const step = this.measureContent();
    const copies = texture && step.width > 0 ? Math.floor(width / step.width) : 0;
    this.row = texture && copies > 0 && wraps(texture) ? repeated(texture, copies) : undefined;
    const [count, length] = this.row ? [1, copies * step.width] : [copies, step.width];
    for (const copy of [...node.children]) copy.destroy();
    node.texture = (count > 0 && (this.row ?? texture)) || Texture.EMPTY;
    node.cover(0, 0, length, step.height);
    // The first copy holds the others.
    node.allowChildren = count > 1;
    for (let at = 1; at < count; at++) node.addChild(new Quad(node.texture)).cover(at * length, 0, length, step.height);
    old?.destroy();
    setMark(node, 'stream', this.isStream && this.row !== undefined);
    // Without a row the strip itself goes forward from its anchor, by less than a picture, and jumps back.
    const start = lengthOf(this.anchorX, width) ?? 0;
    this.carry = this.row ? undefined : (share) => node.pivot.set(start - share * step.width, node.pivot.y);
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    this.enlist();
  }

  override destroy(): void {
    for (const copy of [...this.node.children]) copy.destroy();
    this.row?.destroy();
    super.destroy();
  }
}
