import { DataIdKind, getDataIdKind } from './DataIdKind.ts';
import { ItemConfig } from './ItemConfig.ts';

/** The name of a thing within a sentence: resources and currencies are written small there, as in "Spend 200 coins". */
export function nameInText(id: number | string): string {
  const name = ItemConfig.getItemName(id);
  return getDataIdKind(id) === DataIdKind.RES
    ? name.replace(/\b[A-Z](?=[a-z])/g, (letter) => letter.toLowerCase())
    : name;
}
