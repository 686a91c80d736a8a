import {
  type Container,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  roundPixelsBitGl,
  UniformGroup,
  type WebGLRenderer,
} from '../pixi.ts';

/**
 * Grey pictures, lights and streaming rows are drawn in one go with all others. A filter would draw each grey one on a canvas of its own
 * first, in every frame, and a list of locked things has dozens; a blend mode would end the batch before and after each
 * light; rows would be moved one by one. The drawing library sends a number with each picture that says whether it keeps to whole pixels (0 or 1), which
 * nothing here does: the marks are its next bits.
 */
export const markBits = { grey: 2, glow: 4, stream: 8 } as const;
type Mark = keyof typeof markBits;
const allMarks = Object.keys(markBits) as Mark[];

const markBit = {
  name: 'mark-bit',
  vertex: {
    header: 'out float vGrey; out float vGlow; uniform float uStream;',
    main: `
      float marks = aTextureIdAndRound.x;
      if (marks >= ${markBits.stream}.) {
        marks -= ${markBits.stream}.;
        uv.x -= uStream;
      }
      vGlow = marks >= ${markBits.glow}. ? 1. : 0.;
      vGrey = marks - vGlow * ${markBits.glow}. >= ${markBits.grey}. ? 1. : 0.;
    `,
  },
  fragment: {
    header: 'in float vGrey; in float vGlow;',
    // Colours come multiplied with their alpha: without it they are added to what is below.
    end: `
      finalColor.rgb = mix(finalColor.rgb, vec3(min(dot(finalColor.rgb, vec3(0.42)), finalColor.a)), vGrey);
      finalColor.a *= 1. - vGlow;
    `,
  },
};

/**
 * Of the smaller copies of a picture the one that is just larger than it shows: the nearest may be smaller, and blurred. So a
 * picture with copies (`smoothen`) is as sharp as those beside it that have none.
 */
function samplers(maxTextures: number): ReturnType<typeof generateTextureBatchBitGl> {
  const bit = generateTextureBatchBitGl(maxTextures);
  const main = bit.fragment?.main?.replaceAll('vUV)', 'vUV, -0.5)');
  return { ...bit, fragment: { ...bit.fragment, ...(main && { main }) } };
}

const stream = new UniformGroup({ uStream: { value: 0, type: 'f32' } });
let batchShader: DefaultBatcher['shader'] | undefined;

/** To be called once, before the first frame. */
export function teachMarks({ limits }: WebGLRenderer): void {
  const maxTextures = limits.maxBatchableTextures;
  // All batches share its shader.
  const batcher = new DefaultBatcher({ maxTextures });
  const parts = [colorBitGl, samplers(maxTextures), roundPixelsBitGl, markBit];
  batchShader = batcher.shader;
  batchShader.glProgram = compileHighShaderGlProgram({ name: 'batch', bits: parts });
  batcher.destroy();
}

/** From now on streaming rows are drawn shifted by that share of a picture. */
export function streamTo(share: number, { shader }: WebGLRenderer): void {
  if (!batchShader) return;
  stream.uniforms.uStream = share;
  shader.bind(batchShader, true);
  shader.updateUniformGroup(stream);
}

interface View extends Container {
  _roundPixels?: number;
  readonly _gpuData: Readonly<Record<number, { roundPixels: number } | null>>;
  onViewUpdate(): void;
}

/** What nodes are marked with themselves, not by what holds them. */
const own = new WeakMap<Container, number>();

function marksOf(node: Container | null): number {
  let marks = 0;
  for (let at = node; at; at = at.parent) marks |= own.get(at) ?? 0;
  return marks;
}

function paint(node: Container, held: number): void {
  const marks = held | (own.get(node) ?? 0);
  const view = node as View;
  if (view._roundPixels !== undefined) {
    view._roundPixels = marks;
    for (const data of Object.values(view._gpuData)) if (data) data.roundPixels = marks;
    view.onViewUpdate();
  }
  node.off('childAdded', joined).off('childRemoved', left);
  if (marks > 0) node.on('childAdded', joined).on('childRemoved', left);
  for (const child of node.children) paint(child, marks);
}

const joined = (child: Container): void => paint(child, marksOf(child.parent));
const left = (child: Container): void => paint(child, 0);

/** Marks a node with everything in it, also what comes later. */
export function setMark(node: Container, mark: Mark, isOn: boolean): void {
  const before = own.get(node) ?? 0;
  const marks = isOn ? before | markBits[mark] : before & ~markBits[mark];
  if (marks === before) return;
  own.set(node, marks);
  paint(node, marksOf(node.parent));
}

/** Copies the marks to a node that takes the other's place, before it does. */
export function copyMarks(from: Container, to: Container): void {
  for (const mark of allMarks) setMark(to, mark, ((own.get(from) ?? 0) & markBits[mark]) > 0);
}

export function clearMarks(node: Container): void {
  for (const mark of allMarks) setMark(node, mark, false);
}

/** Whether it is drawn so, by itself or by what holds it. */
export const isMarked = (node: Container, mark: Mark): boolean => (marksOf(node) & markBits[mark]) > 0;
