/*
 * Shows one refining slot as a row: its lock, the attribute it has, and beside it the one rolled,
 * or a text where it has none yet. The row decides nothing about locks. A tap hands the slot's
 * number back to the owner, who changes the lock and supplies fresh row data, from which
 * everything here is drawn again.
 */
import { nameColour } from '#common/items/icons/nameColour.ts';
import { formatLevel } from '#common/text/numbers.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { attrLines } from '../../attributes/AttrLines.ts';
import { writtenAttrs } from '../../attributes/gearAttrs.ts';
import { GodsuitConfig } from '../GodsuitConfig.ts';
import { refinedAttrs } from '../godsuitRules.ts';
import { refinedText } from '../icons/GodsuitAttrItem.ts';
import type { RefineLine } from '../messages.ts';

/** A slot for refining. */
interface RefineSlot {
  /** What it has, and what the last roll would give it. */
  readonly attrData: RefineLine | undefined;
  /**
   * Undefined while no roll waits for a decision; the arrow and the right half are then hidden.
   */
  readonly nextAttrData: RefineLine | undefined;
  /** How many slots of the position are open. */
  readonly maxNum: number;
  readonly isLock: boolean;
  /** From 1. */
  readonly index: number;
  /**
   * Receives `index`, which counts from 1, and not the place in a list.
   */
  readonly toggle: (slot: number) => unknown;
}

/** Where the attributes begin: those of now, and those of the last roll. */
export const columns = { now: 60, next: 306 } as const;

/**
 * Both halves are built alike and differ only in name and left edge. The `const` type parameter
 * keeps the name a literal, from which typed fields such as `nowGp` and `nextAttr` can follow.
 */
const half = <const Name extends 'now' | 'next'>(name: Name) =>
  group(
    `${name}Gp`,
    { left: columns[name], width: 212, top: 0, bottom: 0 },
    label(`${name}LvLb`, { at: [34, 3, 170, 22], look: 's b' }),
    attrLines(`${name}Attr`, { at: [0, 24, 212] }),
  );

/**
 * The left half ends at 60 + 212 = 272, the arrow fills 274 to 300, and the right half runs from
 * 306 to 518 of the 524. A wider half would run into the arrow or over the edge.
 */
const GodsuitWashItemSkin = skin(
  { width: 524, height: 58 },
  frame('ui/panel-light'),
  image('lockImg', { at: [8, 7, 44, 44], touchEnabled: true }),
  half('now'),
  image('arrowImg', { source: 'ui/becomes', at: [274, 19, 26, 20] }),
  half('next'),
  label('descLb', { at: [64, 0, 444, 58], look: 's muted' }),
);

export class GodsuitWashItem extends rowOf(GodsuitWashItemSkin)<RefineSlot> {
  protected override childrenCreated(): void {
    // The data are read at the tap, so the listener stays right when the row is given another
    // slot.
    this.lockImg.on('tap', () => this.data.toggle(this.data.index));
  }

  protected override dataChanged(): void {
    const { attrData, nextAttrData, maxNum, isLock, index } = this.data;
    this.lockImg.visible = attrData !== undefined;
    this.lockImg.source = isLock ? 'sz_img_suo_png' : 'v1_img_suo3_kai_png';
    this.nowGp.visible = attrData !== undefined;
    this.nextGp.visible = nextAttrData !== undefined;
    this.arrowImg.visible = nextAttrData !== undefined;
    this.descLb.visible = !attrData;
    // With four slots open, an empty slot 4 gets the first text, while slot 5 gets the second,
    // filled with its own description.
    this.descLb.text = index <= maxNum ? App.tr(21058) : App.tr(21059, GodsuitConfig.getGodsuitDesc(index) ?? '');
    this.write(this.nowLvLb, this.nowAttr, attrData);
    this.write(this.nextLvLb, this.nextAttr, nextAttrData);
  }

  /**
   * Without a line the old texts stay as they are, which does not show because `dataChanged` has
   * hidden that half. A code without a row counts as level 0 with no quality.
   */
  private write(levelLb: typeof this.nowLvLb, attribute: typeof this.nowAttr, line: RefineLine | undefined): void {
    if (!line) return;
    const { lv = 0, quality } = GodsuitConfig.attach[line.code] ?? {};
    levelLb.textFlow = [{ text: formatLevel(lv), colour: nameColour(undefined, quality, true) }];
    attribute.show(writtenAttrs(refinedAttrs([line]), refinedText(line)));
  }
}
