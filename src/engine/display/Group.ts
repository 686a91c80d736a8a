import type { Container } from '../pixi.ts';
import { ClipShape } from './clips.ts';
import { type Flow, type FlowRules, flows } from './flow.ts';
import { Part, type Size } from './Part.ts';
import { newGroupNode } from './spareNodes.ts';

/** Holds other parts and places them: by their own anchors, or one after the other as `flow` says. */
export class Group extends Part {
  private readonly parts: Part[] = [];
  protected readonly rules: FlowRules = {
    flow: 'free',
    gap: 0,
    gapY: undefined,
    padding: 0,
    align: 'start',
    cross: 'start',
    columns: undefined,
  };
  private clipShape: ClipShape | undefined;
  private clipDrawn = '';
  /** False: the group is touched as a whole, if at all. */
  touchChildren = true;
  /** Neither the boxes of its children nor its own depend on each other. */
  readonly isLoose: boolean = false;

  constructor(node: Container = newGroupNode()) {
    super(node);
  }

  // ---- children ----

  get children(): readonly Part[] {
    return this.parts;
  }

  /** Puts a part on top, or at an index. A part that is somewhere else leaves that place. */
  add<Child extends Part>(child: Child, index = this.parts.length): Child {
    const from = child.parent === this ? this.parts.indexOf(child) : -1;
    if (from >= 0) {
      this.parts.splice(from, 1);
    } else {
      child.removeFromParent();
      child.parent = this;
    }
    const at = Math.max(0, Math.min(index, this.parts.length));
    this.parts.splice(at, 0, child);
    this.node.addChildAt(child.node, at + this.ownNodes());
    if (from < 0 || this.rules.flow !== 'free') this.contentChanged();
    if (from < 0) {
      child.joined();
      child.setOnStage(this.onStage);
    }
    return child;
  }

  remove(child: Part): void {
    const at = this.parts.indexOf(child);
    if (at < 0) return;
    this.parts.splice(at, 1);
    child.parent = undefined;
    child.node.removeFromParent();
    this.contentChanged();
    child.setOnStage(false);
  }

  removeAll(): void {
    for (const child of [...this.parts]) this.remove(child);
  }

  /** Puts the children in the order of their depths, the lowest behind. Equal ones keep their order. */
  sortByDepth(depthOf: (child: Part) => number): void {
    const sorted = this.parts.map((child) => ({ child, depth: depthOf(child) })).sort((a, b) => a.depth - b.depth);
    sorted.forEach(({ child }, at) => {
      if (this.parts[at] !== child) this.add(child, at);
    });
  }

  indexOf(child: Part): number {
    return this.parts.indexOf(child);
  }

  /** The first part of that name, however deep it lies. */
  find(name: string): Part | undefined {
    for (const child of this.parts) {
      if (child.name === name) return child;
      const deeper = child instanceof Group ? child.find(name) : undefined;
      if (deeper) return deeper;
    }
    return undefined;
  }

  /** Nodes of the group itself, which lie below those of its children. */
  protected ownNodes(): number {
    return 0;
  }

  override setOnStage(onStage: boolean): void {
    if (this.onStage === onStage) return;
    super.setOnStage(onStage);
    for (const child of [...this.parts]) if (child.parent === this) child.setOnStage(onStage);
  }

  override destroy(): void {
    for (const child of [...this.parts]) child.destroy();
    this.clipShape?.destroy({ context: true });
    super.destroy();
  }

  // ---- layout ----

  /** A child has come, has gone, or wishes another box. */
  contentChanged(): void {
    this.invalidate();
  }

  /** 'free': every child by its own anchors. Else one after the other. */
  get flow(): Flow {
    return this.rules.flow;
  }
  set flow(value: Flow) {
    this.setRule('flow', value);
  }
  /** Room between two children. */
  set gap(value: number) {
    this.setRule('gap', value);
  }
  /** Room between two rows of a grid, if it differs. */
  set gapY(value: number | undefined) {
    this.setRule('gapY', value);
  }
  /** Room between the edge and the children: of all sides, or top, right, bottom, left. */
  set padding(value: number | readonly [number, number, number, number]) {
    this.setRule('padding', value);
  }
  /** Where the children stand along the flow. */
  set align(value: 'start' | 'center' | 'end' | 'between') {
    this.setRule('align', value);
  }
  /** Where they stand across it. */
  set cross(value: 'start' | 'center' | 'end' | 'stretch') {
    this.setRule('cross', value);
  }
  /** Columns of a grid; absent: as many as fit. */
  set columns(value: number | undefined) {
    this.setRule('columns', value);
  }

  protected setRule<Key extends keyof FlowRules>(key: Key, value: FlowRules[Key]): void {
    if (this.rules[key] === value) return;
    this.rules[key] = value;
    this.invalidate();
  }

  /** A child was moved by hand: that matters only if somebody fits round the children. */
  childMoved(): void {
    if (this.rules.flow === 'free' && this.wasMeasured) this.invalidate();
  }

  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    return flows[this.rules.flow].measure(this.parts, this.rules, width, height);
  }

  protected override arranged(width: number, height: number): void {
    flows[this.rules.flow].arrange(this.parts, this.rules, width, height);
    this.drawClip();
  }

  // ---- drawing ----

  /** Cuts off what stands outside the box; it takes no touches there either. */
  get clip(): boolean {
    return this.clipShape !== undefined;
  }
  set clip(value: boolean) {
    if (value === this.clip) return;
    if (value) {
      this.clipShape = new ClipShape();
      this.clipDrawn = '';
      this.node.addChild(this.clipShape);
      this.node.mask = this.clipShape;
      this.drawClip();
    } else {
      this.node.mask = null;
      this.clipShape?.destroy({ context: true });
      this.clipShape = undefined;
    }
  }

  /** Rounds the corners of the clip. */
  clipCorner = 0;

  protected drawClip(): void {
    const { boxWidth, boxHeight, clipCorner } = this;
    const shape = `${boxWidth} ${boxHeight} ${clipCorner}`;
    // Drawing it makes the drawing library sort all parts anew, and many groups are arranged in every frame.
    if (!this.clipShape || shape === this.clipDrawn) return;
    this.clipDrawn = shape;
    this.clipShape.fit(boxWidth, boxHeight, clipCorner);
  }

  /** For groups that move or change as a whole above much that stands still: maps, contents of lists. */
  set ownLayer(value: boolean) {
    if (value) this.node.enableRenderGroup();
    else this.node.disableRenderGroup();
  }
}
