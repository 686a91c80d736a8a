import { classNamed } from '#engine/classes.ts';
import type { Part } from '#engine/display/Part.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { DataIdKind } from '../DataIdKind.ts';
import type { Drop } from '../drops.ts';
import { ItemConfig } from '../ItemConfig.ts';
import type { ThingRow } from '../ItemRow.ts';
import type { BuffIconBase } from './BuffIconBase.ts';
import type { ItemIconBase } from './ItemIconBase.ts';
import type { NameColour } from './nameColour.ts';

/** One icon of a list of rewards, costs or prizes, for things of every kind. */
export interface IconCell {
  readonly item: Drop;
  readonly showNum?: boolean;
  readonly showName?: boolean;
  readonly hideEff?: boolean;
  /** Marks pieces. */
  readonly showLeftIcon?: boolean;
  readonly color?: NameColour;
  /** The server's record of the very thing. */
  readonly serverVo?: object | undefined;
  /** Uid of a thing that the player owns. */
  readonly uid?: number | string;
  readonly showBg?: boolean;
  readonly showAttr?: boolean;
  /** Equipment does not show that it is protected. */
  readonly hideLock?: boolean;
  /** False: an item takes no taps. */
  readonly isEnabled?: boolean;
  /** Markup in the place of an item's count. */
  readonly numText?: string;
  readonly rtRed?: boolean;
  readonly cTick?: boolean;
}

interface KindIcon {
  /** Name of its class. */
  readonly type: string;
  readonly fill: (icon: never, cell: IconCell) => void;
}

const kinds: Partial<Record<DataIdKind, KindIcon>> = {};

/**
 * A module brings how its things look, in a file `itemKind.ts`, and with `addDetail` what a tap on them opens. `type` is the
 * name of the icon's class.
 */
export function addKindIcon<Icon>(kind: DataIdKind, type: string, fill: (icon: Icon, cell: IconCell) => void): void {
  kinds[kind] = { type, fill };
}

const showItem = (icon: ItemIconBase, cell: IconCell) => {
  icon.update(cell.item, cell.hideEff, cell.showLeftIcon, cell.color);
  icon.showName(cell.showName);
  icon.showNum(cell.showNum);
  icon.showBg(cell.showBg);
  icon.showLeftIcon(cell.showLeftIcon);
  icon.enabled = cell.isEnabled ?? true;
  if (cell.numText) icon.setNumLab(cell.numText);
};
addKindIcon(DataIdKind.RES, 'ItemIconBase', showItem);
addKindIcon(DataIdKind.ITEM, 'ItemIconBase', showItem);

addKindIcon<BuffIconBase>(DataIdKind.BUFF, 'BuffIconBase', (icon, cell) => {
  const buff = ItemConfig.getItemData<ThingRow>(cell.item.id);
  if (buff) icon.update(buff, cell.hideEff, cell.color);
  icon.showName(cell.showName);
  icon.showNum(cell.showNum);
});

/** What relics are strengthened with counts as one. */
export function kindOf(id: number): DataIdKind {
  const effect = ItemConfig.getItemEffecttype(id);
  const isForRelics = effect === PackEff.ARTIFACTEXP || effect === PackEff.ARTIFACTUP;
  return isForRelics ? DataIdKind.ARTIFACT : ItemConfig.getDataIdKind(id);
}

/** The class of the icon for a thing, and what shows the thing on it. Nothing for an id of no kind. */
export function iconFor(id: number): { type: new () => Part; fill: (icon: Part, cell: IconCell) => void } | undefined {
  const kind = kindOf(id);
  // Without the module of its kind a thing looks like an item.
  const found = kind === DataIdKind.INVALID ? undefined : (kinds[kind] ?? kinds[DataIdKind.ITEM]);
  if (!found) return undefined;
  const { type, fill } = found;
  return { type: classNamed(type) as new () => Part, fill: fill as (icon: Part, cell: IconCell) => void };
}
