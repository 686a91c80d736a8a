import {
  type Container,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  roundPixelsBitGl,
  type WebGLRenderer,
} from '../pixi.ts';

/**
 * Grey pictures are drawn in one go with all others. A filter would draw each of them on a canvas of its own first, in
 * every frame, and a list of locked things has dozens. The drawing library sends a number with each picture that says
 * whether it keeps to whole pixels (0 or 1), which nothing here does: 2 makes it grey.
 */
const mark = 2;

const greyBit = {
  name: 'grey-bit',
  vertex: { header: 'out float vGrey;', main: `vGrey = aTextureIdAndRound.x == ${mark}. ? 1. : 0.;` },
  fragment: {
    header: 'in float vGrey;',
    end: 'finalColor.rgb = mix(finalColor.rgb, vec3(min(dot(finalColor.rgb, vec3(0.42)), finalColor.a)), vGrey);',
  },
};

/** To be called once, before the first frame. */
export function teachGrey({ limits }: WebGLRenderer): void {
  const maxTextures = limits.maxBatchableTextures;
  // All batches share its shader.
  const batcher = new DefaultBatcher({ maxTextures });
  const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, greyBit];
  batcher.shader.glProgram = compileHighShaderGlProgram({ name: 'batch', bits });
  batcher.destroy();
}

interface View extends Container {
  _roundPixels?: number;
  readonly _gpuData: Readonly<Record<number, { roundPixels: number } | null>>;
  onViewUpdate(): void;
}

/** Nodes that are grey by themselves, not by what holds them. */
const greys = new WeakSet<Container>();

function paint(node: Container, isGrey: boolean): void {
  const view = node as View;
  if (view._roundPixels !== undefined) {
    view._roundPixels = isGrey ? mark : 0;
    for (const data of Object.values(view._gpuData)) if (data) data.roundPixels = view._roundPixels;
    view.onViewUpdate();
  }
  node.off('childAdded', joined).off('childRemoved', left);
  if (isGrey) node.on('childAdded', joined).on('childRemoved', left);
  for (const child of node.children) paint(child, isGrey || greys.has(child));
}

const joined = (child: Container): void => paint(child, true);
const left = (child: Container): void => paint(child, greys.has(child));

/** With everything in it, also what comes later. */
export function setGrey(node: Container, isGrey: boolean): void {
  if (isGrey) greys.add(node);
  else greys.delete(node);
  let holder = node.parent;
  while (holder && !greys.has(holder)) holder = holder.parent;
  paint(node, isGrey || holder !== null);
}
