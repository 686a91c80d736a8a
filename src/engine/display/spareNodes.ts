import { Container, Texture } from '../pixi.ts';
import { Frame } from './Frame.ts';
import { clearMarks } from './marks.ts';
import { Quad } from './Quad.ts';

/**
 * Nodes of parts that are gone wait here for others. The drawing library makes a dozen objects for each, and screens come and go
 * with hundreds of them: making those would be a good part of an opening, and clearing them away another.
 */
interface Spare<Node extends Container> {
  readonly nodes: Node[];
  readonly make: () => Node;
  /** How many spare nodes are kept. */
  readonly most: number;
}

const quads: Spare<Quad> = { nodes: [], make: () => new Quad(), most: 1200 };
const frames: Spare<Frame> = { nodes: [], make: () => new Frame(), most: 150 };
const groups: Spare<Container> = { nodes: [], make: () => new Container(), most: 300 };
const kinds: readonly Spare<Container>[] = [quads, frames, groups];

const take = <Node extends Container>({ nodes, make }: Spare<Node>): Node => nodes.pop() ?? make();

export function newQuad(texture: Texture = Texture.EMPTY): Quad {
  const quad = take(quads);
  quad.texture = texture;
  return quad;
}
export const newFrame = (): Frame => take(frames);
export const newGroupNode = (): Container => take(groups);

/** In the place of a node that was given back: like one that the library has destroyed. */
export const goneNode: Container = new Quad();
goneNode.destroy();

/** Whether a node has nothing in it, masks nothing, and is like a new one but for what `clean` sets back. */
const isPlain = ({ children, effects, includeInBuild, measurable, renderGroup }: Container): boolean =>
  children.length === 0 && !effects?.length && includeInBuild && measurable && !renderGroup;

function clean(node: Container): void {
  node.removeFromParent();
  clearMarks(node);
  node.position.set(0, 0);
  node.scale.set(1, 1);
  node.pivot.set(0, 0);
  node.rotation = 0;
  node.alpha = 1;
  node.tint = 0xffffff;
  node.visible = true;
  node.renderable = true;
  if (node instanceof Quad) {
    node.texture = Texture.EMPTY;
    node.cover(0, 0, 0, 0);
  } else if (node instanceof Frame) {
    node.show(Texture.EMPTY, 0, 0);
    node.resize(0, 0);
  }
}

/** Takes a node back: its owner may not use it any more. */
export function giveBack(node: Container): void {
  if (node.destroyed) return;
  const spare =
    node instanceof Quad ? quads : node instanceof Frame ? frames : node.constructor === Container ? groups : undefined;
  if (!spare || spare.nodes.length >= spare.most || !isPlain(node)) {
    node.destroy();
    return;
  }
  clean(node);
  (spare.nodes as Container[]).push(node);
}

/** Makes some ahead of the first screens: called when there is nothing else to do. False: there are enough. */
export function prepareNodes(): boolean {
  const scarce = kinds.find(({ nodes, most }) => nodes.length < most / 3);
  for (let count = 0; scarce && count < 50; count++) scarce.nodes.push(scarce.make());
  return scarce !== undefined;
}
