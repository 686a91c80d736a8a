/*
 * Draws equal cells in a line with one quad for each name, all under a single group node. Setting
 * `sources` brings the quads in step with the names, so child `at` shows name `at`; textures not
 * there yet are loaded and filled in later.
 */
import { Texture } from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';
import { Part, type Size } from './Part.ts';
import type { Quad } from './Quad.ts';
import { giveBack, newGroupNode, newQuad } from './spareNodes.ts';

/**
 * Small pictures of one size side by side, or one below the other: the stars of a hero. They are one part, because lists show
 * hundreds of them.
 */
export class PictureRow extends Part {
  override touchEnabled = false;
  private names: readonly string[] = [];
  private lacksPicture = false;

  constructor(
    protected cell: Size = { width: 0, height: 0 },
    protected down = false,
    private readonly spacing = 0,
  ) {
    super(newGroupNode());
  }

  protected get sources(): readonly string[] {
    return this.names;
  }
  protected set sources(names: readonly string[]) {
    const { node } = this;
    if (names.length === this.names.length && names.every((name, at) => name === this.names[at])) return;
    this.names = names;
    // Quads that stay are used again. The loop ends because `giveBack` takes the quad out of the
    // group.
    while (node.children.length > names.length) giveBack(node.children.at(-1) as Quad);
    while (node.children.length < names.length) node.addChild(newQuad());
    this.fetch();
    this.invalidate();
  }

  private fetch(): void {
    this.lacksPicture = false;
    for (const [at, name] of this.names.entries()) {
      const texture = resources.picture(name)?.texture;
      (this.node.children[at] as Quad).texture = texture ?? Texture.EMPTY;
      if (texture) continue;
      this.lacksPicture = true;
      void this.load(name);
    }
  }

  /** As an image does. */
  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    if (onStage && this.lacksPicture) this.fetch();
  }

  private async load(name: string): Promise<void> {
    const picture = await resources.loadPicture(name);
    // The check comes before the loop because `destroy` leaves the names but no quads. Names are
    // compared anew, since others may have been set during the wait; a name that stands there
    // twice fills both places.
    if (!picture || this.node.destroyed) return;
    for (const [at, other] of this.names.entries())
      if (other === name) (this.node.children[at] as Quad).texture = picture.texture;
  }

  /** The gaps don't count. */
  protected override measureContent(): Size {
    const { cell, down, names } = this;
    return down
      ? { width: cell.width, height: cell.height * names.length }
      : { width: cell.width * names.length, height: cell.height };
  }

  protected override arranged(): void {
    const { cell, down, spacing, node } = this;
    // Five cells of 20 with a spacing of 4 start 24 apart, so the last ends at 116, though the
    // measured width is 100.
    const step = spacing + (down ? cell.height : cell.width);
    for (const [at, quad] of (node.children as Quad[]).entries())
      quad.cover(down ? 0 : at * step, down ? at * step : 0, cell.width, cell.height);
  }

  override destroy(): void {
    // A copy is walked through, as giving back shortens the list. It must come before
    // `super.destroy`, which puts another node in `this.node`.
    for (const quad of [...this.node.children]) giveBack(quad);
    super.destroy();
  }
}
