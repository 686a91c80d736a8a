import { DataIdKind } from '#common/items/DataIdKind.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import type { HeroIconBase } from './HeroIconBase.ts';

addKindIcon<HeroIconBase>(DataIdKind.HERO, 'HeroIconBase', (icon, cell) => {
  // First, because it writes his name only where it shows.
  icon.showName(cell.showName ?? false);
  icon.updateById(cell.item.id, cell.hideEff, cell.color);
});
