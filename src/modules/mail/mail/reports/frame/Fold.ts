import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { group, image } from '#engine/layout/nodes.ts';

/** How the arrow of a head is turned. */
export const Arrow = { closed: 90, open: 180 } as const;

/** The arrow points up until it is turned. */
export const foldArrow = (top: number | `${number}%`) =>
  group(
    { right: 12, top, width: 28, height: 0 },
    group(
      'arrowImg',
      { x: 14, y: 0, width: 0, height: 0, rotation: Arrow.open },
      image({ source: 'v1_img_jiantou2_png', x: 0, y: 0, width: 20, anchorX: '50%', anchorY: '50%', rotation: -90 }),
    ),
  );

/** A row that opens and closes what stands below it. */
export interface FoldHead extends Part {
  isExpanded: boolean;
  /** The head has turned its arrow by the time of the call. */
  setClickHandler(handler: () => unknown): void;
}

/** A head and its contents, which exist only while it is open. */
export class Fold extends Group {
  /** Told when the player has tapped the head. */
  toggled: (() => void) | undefined;
  private content: Part | undefined;

  constructor(
    private readonly head: FoldHead,
    private readonly build: () => Part | undefined,
    isOpen: boolean,
  ) {
    super();
    this.width = 564;
    this.flow = 'column';
    this.gap = 4;
    this.add(head);
    head.setClickHandler(() => {
      this.setOpen(head.isExpanded);
      this.toggled?.();
    });
    this.setOpen(isOpen);
  }

  setOpen(isOpen: boolean): void {
    this.head.isExpanded = isOpen;
    this.content?.destroy();
    this.content = isOpen ? this.build() : undefined;
    if (this.content) this.add(this.content);
  }
}
