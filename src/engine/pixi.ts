/**
 * The one door to the drawing library: what is not listed here is not in the client, and so costs nothing before the
 * login screen shows. Its own text classes stay out: `text/` draws the client's labels.
 */
import './navigator.ts';
// How the renderer draws these. By itself it would load them, and much that the client does not use, after its start.
import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';

export type {
  Batch,
  BatchableMeshElement,
  BatchableQuadElement,
  BatcherPipe,
  Instruction,
  InstructionSet,
  Renderer,
  RenderPipe,
  StencilMask,
} from 'pixi.js';
export {
  Batcher,
  Bounds,
  Container,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  extensions,
  GlBatchAdaptor,
  Graphics,
  generateTextureBatchBitGl,
  glUploadImageResource,
  ImageSource,
  Matrix,
  multiplyColors,
  Point,
  Rectangle,
  roundPixelsBitGl,
  Sprite,
  State,
  StencilMaskPipe,
  Texture,
  TextureSource,
  Ticker,
  UniformGroup,
  ViewContainer,
  WebGLRenderer,
} from 'pixi.js';
