import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ThingIcon } from '#common/items/icons/ThingIcon.ts';
import type { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import { typeName } from '#framework/kit/typeName.ts';
import { partsOf } from './screen.ts';

/** A place that nothing has filled, a sum that went wrong, and 4800 for 4,800. Only the years of dates have four digits. */
const wrong = /\{\d+\}|NaN|undefined|\[object|\d{4,}(?![-.]?\d)/;
/** "5", "4,800", "43.5K". */
const amounts = /\d+([.,]\d+)*[KMB]?/g;
const amountsIn = (text: string): readonly string[] => text.match(amounts) ?? [];

/** They only tell which things may come, or have come. */
const withoutAmounts = ['PostDetailView', 'GetItemGuideView', 'TravelGetRecordView'];

/** The amount that an icon hides, if no words in its row tell it either. */
function untoldBy(icon: ThingIcon): string | undefined {
  let row = icon.parent;
  while (row && (!row.isRow || row instanceof CommIconRender)) row = row.parent;
  const told = partsOf(row ?? icon).flatMap((part) => (part instanceof Label ? amountsIn(part.text) : []));
  const hidden = icon.children.flatMap((part) => (part instanceof Label && !part.visible ? part.text : []));
  return hidden.find((text) => amountsIn(text)[0] === text && !['0', '1', ...told].includes(text));
}

/** Texts of a view that nobody can have meant so, and its icons of several things that don't say how many. */
export function misprintsIn(view: Group): string[] {
  const tellsAmounts = !withoutAmounts.includes(typeName(view));
  return partsOf(view).flatMap((part) => {
    if (part instanceof Label) return wrong.test(part.text) ? `says "${part.text}"` : [];
    const untold = tellsAmounts && part instanceof ThingIcon && untoldBy(part);
    return untold ? `an icon doesn't say that it stands for ${untold}` : [];
  });
}
