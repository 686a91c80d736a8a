import { Container, type Texture } from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Part, type Size } from './Part.ts';
import { Quad } from './Quad.ts';

/**
 * A picture repeated along the width, as often as it fits whole: the arrows of a march. The copies are plain sprites, which
 * are drawn in one go with their neighbours.
 */
export class Strip extends Part {
  override touchEnabled = false;
  private name_ = '';
  private texture: Texture | undefined;

  constructor(source = '') {
    super(new Container());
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
    const { node, texture } = this;
    const step = this.measureContent();
    const count = texture && step.width > 0 ? Math.floor(width / step.width) : 0;
    while (node.children.length > count) node.children.at(-1)?.destroy();
    while (node.children.length < count) node.addChild(new Quad());
    for (const [at, copy] of (node.children as Quad[]).entries()) {
      if (texture) copy.texture = texture;
      copy.cover(at * step.width, 0, step.width, step.height);
    }
  }

  override destroy(): void {
    for (const copy of [...this.node.children]) copy.destroy();
    super.destroy();
  }
}
