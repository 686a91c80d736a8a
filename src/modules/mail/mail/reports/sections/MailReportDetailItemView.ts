/*
 * Draws the bar that heads a section of a report and lets a tap fold or unfold it. Whether it is
 * unfolded is not stored in a field: the rotation of the arrow is the state, which `isExpanded`
 * reads and writes. A tap flips that state and then calls the handler given to `setClickHandler`,
 * if there is one.
 */
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { Arrow, type FoldHead, foldArrow } from '../frame/Fold.ts';

/** Where the three columns of a hero's feats begin, and their width. */
export const featColumns = { lefts: [236, 334, 432], width: 92 } as const;

/**
 * `at` picks a column from `featColumns.lefts`, so it must be 0 to 2. Column 1 runs from 334 to
 * 426, which leaves a gap of 6 before the next at 432.
 */
const caption = <const Name extends string>(name: Name, at: number, text: number) =>
  label(name, {
    left: featColumns.lefts[at],
    width: featColumns.width,
    top: 0,
    bottom: 0,
    look: 'night c s',
    text: tr(text),
  });

/**
 * `gp2` ends at 564 - 328 = 236, just where the first column of feats begins. It is 228 wide and
 * its picture 288, so `clip` keeps the picture from running under the captions.
 */
const MailReportBanner = skin(
  { width: 564, height: 47 },
  frame('ui/panel-dark'),
  group('gp1', whole, image('imgName1', { centerX: 0, centerY: 0, width: 324, height: 36 })),
  group(
    'gp2',
    { ...whole, right: 328, left: 8, clip: true },
    image('imgName2', { centerX: 0, centerY: 0, width: 288, height: 32 }),
  ),
  group('gp3', whole, caption('lb1', 0, 7474), caption('lb2', 1, 7475), caption('lb3', 2, 7476)),
  foldArrow('50%'),
);

/** The header of a section in the reports of all modes. `lb` is the picture of its title. */
export class MailReportDetailItemView extends withSkin(Component, MailReportBanner) implements FoldHead {
  override touchEnabled = true;
  readonly stageIndex: number;
  private tapped: ((header: this, index: number) => unknown) | undefined;

  /** @param isPlain false: with the captions of the columns of feats */
  constructor(options: { readonly stage: number; readonly lb: string }, isPlain = true) {
    super();
    this.stageIndex = options.stage;
    this.make();
    this.gp1.visible = isPlain;
    this.gp2.visible = this.gp3.visible = !isPlain;
    this.updateData(options);
    this.on('tap', () => {
      // The state changes before the handler runs, so a handler that reads `isExpanded` gets the
      // new state.
      this.isExpanded = !this.isExpanded;
      this.tapped?.(this, this.stageIndex);
    });
  }

  updateData({ lb }: { readonly lb: string }): void {
    this.imgName1.source = this.imgName2.source = lb;
  }

  get isExpanded(): boolean {
    return this.arrowImg.rotation !== Arrow.closed;
  }
  set isExpanded(isOpen: boolean) {
    this.arrowImg.rotation = isOpen ? Arrow.open : Arrow.closed;
    this.height = isOpen ? 47 : 56;
  }

  setClickHandler(handler: (header: this, index: number) => unknown, owner?: unknown): void {
    this.tapped = handler.bind(owner);
  }
}
