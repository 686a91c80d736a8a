import type { Length } from '../display/Part.ts';

/** The class of a part, or its name in `classes.ts`. Layouts of the theme are plain data: they only have names. */
type Kind<Part = object> = string | (new () => Part);

/** One part of a layout. */
export interface LayoutNode<Parts = unknown> {
  readonly kind: Kind;
  /** A named part is a member of its screen. */
  readonly name?: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children?: readonly LayoutNode[];
  /** Exists for the compiler only: names and types of the named parts. */
  readonly parts?: Parts;
}

/** Where a part stands, and what all parts have. */
export interface Place {
  /** Left, top, width and height: the form in which designs give places. */
  at?: readonly [x: number, y: number, width?: number, height?: number];
  /** In place of anchors, for parts that their screen moves. */
  x?: number;
  y?: number;
  left?: Length;
  right?: Length;
  top?: Length;
  bottom?: Length;
  /** Offset of the middle from the parent's middle. */
  centerX?: Length;
  centerY?: Length;
  width?: Length;
  height?: Length;
  minWidth?: number;
  maxWidth?: number;
  minHeight?: number;
  maxHeight?: number;
  anchorX?: Length;
  anchorY?: Length;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  rotation?: number;
  alpha?: number;
  tint?: number;
  grey?: boolean;
  glowing?: boolean;
  visible?: boolean;
  touchEnabled?: boolean;
  inLayout?: boolean;
  keepsRoom?: boolean;
  /** What differs while the screen is in the named state. */
  states?: Readonly<Record<string, Readonly<Record<string, unknown>>>>;
}

/** Names and types of all named parts of a layout. */
export type PartsOf<Layout> = Layout extends LayoutNode<infer Parts> ? Parts : never;

type AllParts<Children extends readonly LayoutNode[]> = (
  { [Index in keyof Children]: (parts: PartsOf<Children[Index]>) => void }[number] extends infer Each
    ? Each extends unknown
      ? Each
      : never
    : never
) extends (parts: infer Parts) => void
  ? Parts
  : unknown;

export type Merged<Children extends readonly LayoutNode[]> = Children extends readonly []
  ? unknown
  : AllParts<Children>;

/** Makes a part that holds no others: with a name it becomes a member of its screen. */
export interface Leaf<Part, Props> {
  <const Name extends string>(name: Name, props?: Props & Place): LayoutNode<{ readonly [Key in Name]: Part }>;
  (props: Props & Place): LayoutNode<unknown>;
}

/** Makes a part that holds others. */
export interface Box<Part, Props> {
  <const Name extends string, const Children extends readonly LayoutNode[]>(
    name: Name,
    props: Props & Place,
    ...children: Children
  ): LayoutNode<{ readonly [Key in Name]: Part } & Merged<Children>>;
  <const Children extends readonly LayoutNode[]>(
    props: Props & Place,
    ...children: Children
  ): LayoutNode<Merged<Children>>;
}

/** Writes `at` out as its four sides. */
export function placed({ at, ...props }: Place): Omit<Place, 'at'> {
  if (!at) return props;
  const [left, top, width, height] = at;
  return { left, top, ...(width !== undefined && { width }), ...(height !== undefined && { height }), ...props };
}

function node(kind: Kind, first: string | Place, rest: readonly unknown[]): LayoutNode {
  const named = typeof first === 'string';
  const props = (named ? (rest[0] ?? {}) : first) as Place;
  const children = (named ? rest.slice(1) : rest) as readonly LayoutNode[];
  return {
    kind,
    ...(named && { name: first }),
    props: placed(props) as LayoutNode['props'],
    ...(children.length > 0 && { children }),
  };
}

/** For each class of parts one maker: `const vipHead = leaf(VipHead)`, `const cell = leaf<Cell, { icon: string }>(Cell)`. */
export const leaf = <Part extends object, Props = unknown>(kind: Kind<Part>): Leaf<Part, Props> =>
  ((first: string | Place, ...rest: unknown[]) => node(kind, first, rest)) as Leaf<Part, Props>;

export const box = <Part extends object, Props = unknown>(kind: Kind<Part>): Box<Part, Props> =>
  ((first: string | Place, ...rest: unknown[]) => node(kind, first, rest)) as Box<Part, Props>;

/** A whole layout. Its size is that of the design; the screen itself fills what it is put into. */
export function skin<const Children extends readonly LayoutNode[]>(
  size: { readonly width?: Length; readonly height?: Length } & Pick<Place, 'states'> &
    Partial<Record<'flow' | 'gap' | 'padding' | 'align' | 'cross', unknown>>,
  ...children: Children
): LayoutNode<Merged<Children>> {
  return { kind: 'skin', props: size, children };
}
