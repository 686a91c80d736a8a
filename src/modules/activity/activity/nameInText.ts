import { DataIdKind, getDataIdKind } from '#common/items/DataIdKind.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';

/** The name of a thing within a sentence: resources and currencies are written small there, as in "Spend 200 coins". */
export function nameInText(id: number | string): string {
  const name = ItemConfig.getItemName(id);
  return getDataIdKind(id) === DataIdKind.RES
    ? name.replace(/\b[A-Z](?=[a-z])/g, (letter) => letter.toLowerCase())
    : name;
}
