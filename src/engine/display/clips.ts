import { assign } from '../assign.ts';
import {
  Batcher,
  type Container,
  DefaultBatcher,
  Graphics,
  type Instruction,
  type InstructionSet,
  Matrix,
  type StencilMask,
  StencilMaskPipe,
  UniformGroup,
  type WebGLRenderer,
} from '../pixi.ts';

/** More than a graphics card has textures for one batch. Beside the texture's number each corner brings that of its clip. */
const textures = 64;
/** How many clips can lie in each other. */
const deepest = 3;
/** Vectors of the shader that describe a clip. */
const vectors = 3;

/** One matrix for all clips: it is written and read at once. */
const standing = new Matrix();

/** What cuts off a group: a box, perhaps with round corners. */
export class ClipShape extends Graphics {
  private boxWidth = 0;
  private boxHeight = 0;
  private corner = 0;
  private place = 0;
  /** Where the clip stands on the stage, as the shader knows it. */
  private readonly described = new Matrix();
  private holder: number | undefined;

  fit(width: number, height: number, corner: number): void {
    this.boxWidth = width;
    this.boxHeight = height;
    this.corner = Math.min(corner, width / 2, height / 2);
    this.holder = undefined;
    this.clear().roundRect(0, 0, width, height, corner).fill(0xffffff);
  }

  /** The clip's place among those of the shader, while that is not given to another one. */
  get slot(): number {
    return this.place;
  }
  set slot(slot: number) {
    this.place = slot;
    this.holder = undefined;
  }

  /**
   * Writes for the shader where a point of the stage lies from the box's middle, half of the box without its corners, their
   * radius, and the clip that holds this one. False if all that is there already.
   */
  describe(data: Float32Array, holder: number): boolean {
    const { relativeGroupTransform, parentRenderGroup, described, boxWidth, boxHeight, corner } = this;
    standing.appendFrom(relativeGroupTransform, parentRenderGroup.worldTransform);
    if (holder === this.holder && described.equals(standing)) return false;
    described.copyFrom(standing);
    this.holder = holder;
    const { a, b, c, d, tx, ty } = described;
    const size = a * d - b * c;
    const [halfWidth, halfHeight] = [boxWidth / 2, boxHeight / 2];
    const across = [d / size, -c / size, (c * ty - d * tx) / size - halfWidth, halfWidth - corner];
    const down = [-b / size, a / size, (b * tx - a * ty) / size - halfHeight, halfHeight - corner];
    // Scaled to nothing, it has nothing within.
    const places = size === 0 ? [0, 0, 1, 0, 0, 0, 1, 0] : [...across, ...down];
    data.set([...places, corner, holder, 0, 0], this.slot * vectors * 4);
    return true;
  }
}

const vertex = (clips: number) => `
  uniform vec4 uClips[${clips * vectors}];
  out vec2 vAt1; out vec2 vAt2; out vec2 vAt3;
  out vec3 vBox1; out vec3 vBox2; out vec3 vBox3;
  float clipBy(float clip, inout vec2 at, inout vec3 box) {
    int from = int(clip + 0.5) * ${vectors};
    vec4 across = uClips[from];
    vec4 down = uClips[from + 1];
    vec3 corner = uWorldTransformMatrix * vec3(aPosition, 1.);
    at = vec2(dot(across.xyz, corner), dot(down.xyz, corner));
    box = vec3(across.w, down.w, uClips[from + 2].x);
    return uClips[from + 2].y;
  }
  void main(void) {
    placeCorner();
    float clip = floor(vTextureId / ${textures}.);
    vTextureId -= clip * ${textures}.;
    clip = clipBy(clip, vAt1, vBox1);
    clip = clipBy(clip, vAt2, vBox2);
    clipBy(clip, vAt3, vBox3);
  }
`;

const fragment = `
  #ifdef GL_FRAGMENT_PRECISION_HIGH
  precision highp float;
  #endif
  in vec2 vAt1; in vec2 vAt2; in vec2 vAt3;
  in vec3 vBox1; in vec3 vBox2; in vec3 vBox3;
  float within(vec2 at, vec3 box) {
    return step(length(max(abs(at) - box.xy, 0.)), box.z);
  }
  void main(void) {
    paintPixel();
    if (vBox1.x < 1e6) finalColor *= within(vAt1, vBox1) * within(vAt2, vBox2) * within(vAt3, vBox3);
  }
`;

/** The clip of what is not clipped. */
const endless = [0, 0, 0, 1e7, 0, 0, 0, 1e7, 0, 0, 0, 0];

const mainOf = (source: string | undefined, name: string) => source?.replace('void main(void)', `void ${name}(void)`);

/** Number of the clip that holds what is put into a batch at present. */
let holder = 0;

type RenderGroup = Container['renderGroup'];

interface Clipped {
  clip?: number;
}

/** From now on each element keeps the clip in which it was put into its batch. */
function teachBatches(): void {
  const { packQuadAttributes, packAttributes } = DefaultBatcher.prototype;
  const clipped = (element: Clipped, texture: number) => texture + (element.clip ?? 0) * textures;
  assign(DefaultBatcher.prototype, {
    add(this: DefaultBatcher, element: Parameters<Batcher['add']>[0] & Clipped) {
      element.clip = holder;
      Batcher.prototype.add.call(this, element);
    },
    packQuadAttributes(
      element: Parameters<typeof packQuadAttributes>[0] & Clipped,
      floats: Float32Array,
      integers: Uint32Array,
      at: number,
      texture: number,
    ) {
      packQuadAttributes(element, floats, integers, at, clipped(element, texture));
    },
    packAttributes(
      element: Parameters<typeof packAttributes>[0] & Clipped,
      floats: Float32Array,
      integers: Uint32Array,
      at: number,
      texture: number,
    ) {
      packAttributes(element, floats, integers, at, clipped(element, texture));
    },
  });
}

/** Has the clips of one render group described to the shader before anything of it is drawn. */
interface Cuts extends Instruction {
  readonly action: 'cut';
  readonly clips: { readonly shape: ClipShape; readonly holder: number }[];
}

/**
 * Lets the shader of all batches clip: a stencil ends the batch four times for each clip, and costs more than all that is
 * drawn in it. It is still used where there are too many clips.
 */
class ClipPipe extends StencilMaskPipe {
  /** The clip shapes by their slots; the first is that of what is not clipped. */
  private readonly shapes: (ClipShape | undefined)[] = [undefined];
  private readonly uniforms: UniformGroup;
  private readonly data: Float32Array;
  /** The slots of the clips that are open while a render group is put together, with 0 for a stencil. */
  private open: number[] = [];
  /**
   * The slots of the clips that are open where a render group stands: it is put together by itself, after the one that
   * holds it.
   */
  private readonly around = new WeakMap<InstructionSet, readonly number[]>();
  private readonly cuts = new WeakMap<InstructionSet, { readonly at: number; readonly cuts: Cuts }>();
  private last = 0;

  constructor(
    private readonly renderer: WebGLRenderer,
    private readonly root: Container,
    private readonly most: number,
    private readonly batcher: DefaultBatcher,
  ) {
    super(renderer);
    this.data = new Float32Array(most * vectors * 4);
    this.data.set(endless);
    const uClips = { value: this.data, type: 'vec4<f32>', size: most * vectors } as const;
    this.uniforms = new UniformGroup({ uClips }, { isStatic: true });
  }

  override push(mask: StencilMask, container: Container, instructions: InstructionSet): void {
    const { mask: shape } = mask;
    const slot = shape instanceof ClipShape && this.canClip(container) ? this.slotFor(shape) : 0;
    this.open.push(slot);
    if (slot === 0) {
      super.push(mask, container, instructions);
      return;
    }
    this.cutsOf(instructions).clips.push({ shape: shape as ClipShape, holder });
    holder = slot;
  }

  override pop(mask: StencilMask, container: Container, instructions: InstructionSet): void {
    if (this.open.pop() === 0) super.pop(mask, container, instructions);
    else this.findHolder();
  }

  private findHolder(): void {
    holder = this.open.findLast((slot) => slot > 0) ?? 0;
  }

  /** A render group stands where the one that is put together now has come to. */
  meet(group: RenderGroup): void {
    const { open, around } = this;
    const before = around.get(group.instructionSet) ?? [];
    if (before.length === open.length && before.every((slot, at) => slot === open[at])) return;
    around.set(group.instructionSet, [...open]);
    group.structureDidChange = true;
  }

  begin(instructions: InstructionSet): void {
    this.open = [...(this.around.get(instructions) ?? [])];
    this.findHolder();
  }

  override execute(instruction: Instruction): void {
    if (instruction.action === 'cut') this.describe((instruction as Cuts).clips);
    else super.execute(instruction as Parameters<StencilMaskPipe['execute']>[0]);
  }

  private canClip(container: Container): boolean {
    return this.open.filter((slot) => slot > 0).length < deepest && this.isShown(container);
  }

  private isShown(node: Container): boolean {
    let at = node;
    while (at.visible && at.renderable && at.parent) at = at.parent;
    return at === this.root;
  }

  /** The shape's own slot, or one of which the owner is not shown at present. 0 if there is none. */
  private slotFor(shape: ClipShape): number {
    if (this.shapes[shape.slot] === shape) return shape.slot;
    for (let tried = 1; tried < this.most; tried++) {
      this.last = (this.last % (this.most - 1)) + 1;
      const owner = this.shapes[this.last];
      if (owner && !owner.destroyed && this.isShown(owner)) continue;
      // The owner gets another slot when it is shown again, for which its own group must be put together anew.
      const group = owner?.parentRenderGroup;
      if (group && group !== shape.parentRenderGroup) group.structureDidChange = true;
      this.shapes[this.last] = shape;
      shape.slot = this.last;
      return this.last;
    }
    return 0;
  }

  private cutsOf(instructions: InstructionSet): Cuts {
    const known = this.cuts.get(instructions);
    if (known && known.at < instructions.instructionSize && instructions.instructions[known.at] === known.cuts)
      return known.cuts;
    const cuts: Cuts = { renderPipeId: 'stencilMask', action: 'cut', canBundle: false, clips: [] };
    this.cuts.set(instructions, { at: instructions.instructionSize, cuts });
    instructions.add(cuts);
    return cuts;
  }

  private describe(clips: Cuts['clips']): void {
    const { data, uniforms, renderer } = this;
    let hasChanged = false;
    for (const { shape, holder: outer } of clips) if (shape.describe(data, outer)) hasChanged = true;
    if (hasChanged) uniforms.update();
    renderer.shader.bind(this.batcher.shader, true);
    renderer.shader.updateUniformGroup(uniforms);
  }
}

/** To be called once, before the first frame. `root` holds all that is drawn. */
export function teachClips(renderer: WebGLRenderer, root: Container): void {
  const { gl, limits, renderPipes } = renderer;
  const free = gl.getParameter(gl.MAX_VERTEX_UNIFORM_VECTORS) - 32;
  const most = Math.min(64, Math.floor(free / vectors));
  const batcher = new DefaultBatcher({ maxTextures: limits.maxBatchableTextures });
  const program = batcher.shader.glProgram;
  assign(program, {
    vertex: `${mainOf(program.vertex, 'placeCorner')}${vertex(most)}`,
    fragment: `${mainOf(program.fragment, 'paintPixel')}${fragment}`,
  });
  teachBatches();
  const clips = new ClipPipe(renderer, root, most, batcher);
  renderPipes.stencilMask = clips;
  const { batch, renderGroup } = renderPipes;
  const [buildStart, addRenderGroup] = [batch.buildStart.bind(batch), renderGroup.addRenderGroup.bind(renderGroup)];
  batch.buildStart = (instructions) => {
    buildStart(instructions);
    clips.begin(instructions);
  };
  renderGroup.addRenderGroup = (group, instructions) => {
    clips.meet(group);
    addRenderGroup(group, instructions);
  };
}
