import { assign } from '#engine/assign.ts';
import type { IconLabel } from '#engine/controls/IconLabel.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import type { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { type ItemRenderer, rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

const value = preset(iconLabel, { iconSize: 28, gap: 5, look: 's', height: 34 });

const choiceSkin = <Icon extends Part, const More extends readonly LayoutNode[]>(icon: new () => Icon, ...more: More) =>
  skin(
    { width: 524, height: 96 },
    rowPanel({}),
    leaf(icon)('icon', { at: [8, 6, 84, 84] }),
    label('nameLb', { at: [108, 12, 252, 32], look: 'b' }),
    group({ at: [108, 48, 270, 34], flow: 'row', gap: 14 }, value('firstLb'), value('secondLb')),
    label('noteLb', { right: 16, centerY: 0, width: 168, mostLines: 2 }),
    ...more,
  );

/**
 * Base of the rows of a `chooseWindow`: the thing's icon, of that class, and what `showChoice` says of it. The whole row
 * takes the tap.
 *
 *     class RelicRow extends choiceRow(RelicIcon)<Relic> {}
 */
export function choiceRow<Icon extends Part, const More extends readonly LayoutNode[]>(
  icon: new () => Icon,
  ...more: More
) {
  const Row = rowOf(choiceSkin(icon, ...more));
  class Choice extends (Row as unknown as new () => ItemRenderer) {
    override touchEnabled = true;
    override touchChildren = false;

    protected override childrenCreated(): void {
      this.on('tap', () => App.SoundManager?.playEffect(SoundConst.button_effect));
    }
  }
  return Choice as unknown as typeof Row;
}

export type ChoiceValue = readonly [icon: string, text: string];

interface Choice {
  readonly name: string;
  /** What tells it from the others: two of them are shown. */
  readonly values: readonly ChoiceValue[];
  /** On the right: the change against what is worn, who wears it, or why it can't be chosen. */
  readonly note?: string;
  readonly mood?: 'good' | 'bad' | 'muted';
  /** It can't be chosen. */
  readonly isOff?: boolean;
}

interface ChoiceRow {
  readonly icon: Part;
  readonly nameLb: Label;
  readonly firstLb: IconLabel;
  readonly secondLb: IconLabel;
  readonly noteLb: Label;
}

export function showChoice(row: ChoiceRow, { name, values, note = '', mood = 'muted', isOff = false }: Choice): void {
  const [first, second] = values;
  for (const [part, shown] of [
    [row.firstLb, first],
    [row.secondLb, second],
  ] as const)
    assign(part, { visible: shown !== undefined, icon: shown?.[0] ?? '', text: shown?.[1] ?? '' });
  row.icon.grey = isOff;
  assign(row.nameLb, { text: name, look: isOff ? 'b muted' : 'b' });
  assign(row.noteLb, { text: note, look: `r b lines ${mood === 'muted' ? 's muted' : mood}` });
}
