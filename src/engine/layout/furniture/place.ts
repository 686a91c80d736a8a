import { type Box, type LayoutNode, type Leaf, type Place, placed } from '../node.ts';
import { image } from '../nodes.ts';

/** Fills its holder. */
export const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/** For what darkens the stage behind a view: also the notch of a tall screen, below which the view begins. */
export const wholeStage = { ...whole, top: -50 } as const;

/** More than the widest window leaves beside a screen. */
const wideMargin = 4000;
/** For what takes the taps beside a menu or a popup: reaches all edges of the window from wherever it stands. */
export const everywhere = { left: -wideMargin, right: -wideMargin, top: -wideMargin, bottom: -wideMargin } as const;

/** The picture of a frame behind all that stands in its holder. */
export const frame = (source: string) => image({ source, ...whole });

const axes = [
  ['left', 'right', 'centerX', 'width'],
  ['top', 'bottom', 'centerY', 'height'],
] as const;

/** What a screen asks for, and for what it leaves open the usual. An anchor replaces all usual ones of its direction. */
export function over<Props extends Place>(usual: Props, own: Props): Props {
  const [rest, given] = [{ ...placed(usual) }, placed(own)];
  for (const [near, far, middle, size] of axes) {
    if ([near, far, middle].some((side) => given[side] !== undefined)) {
      for (const side of [near, far, middle]) delete rest[side];
    }
    if (given[near] !== undefined && given[far] !== undefined) delete rest[size];
  }
  return { ...rest, ...given } as Props;
}

/** A maker whose parts already have the place and the look that the design gives them; each can be given another. */
export const preset = <Part, Props>(maker: Leaf<Part, Props>, usual: Props & Place): Leaf<Part, Props> =>
  ((first: string | (Props & Place), props = {} as Props & Place) =>
    typeof first === 'string' ? maker(first, over(usual, props)) : maker(over(usual, first))) as Leaf<Part, Props>;

/** As `preset`, for parts that hold others. */
export const presetBox = <Part, Props>(maker: Box<Part, Props>, usual: Props & Place): Box<Part, Props> =>
  ((first: string | (Props & Place), ...rest: [Props & Place, ...LayoutNode[]]) =>
    typeof first === 'string'
      ? maker(first, over(usual, rest[0]), ...(rest.slice(1) as LayoutNode[]))
      : maker(over(usual, first), ...(rest as LayoutNode[]))) as Box<Part, Props>;

/** The same part in another place. */
export const moved = <Node extends LayoutNode>(node: Node, place: Place): Node => ({
  ...node,
  props: { ...node.props, ...placed(place) },
});
