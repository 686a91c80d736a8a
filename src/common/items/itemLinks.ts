import { FunctionID } from '#boot/platform/FunctionID.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemLinkType } from '#framework/ids/ItemLinkType.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import { splitMuilt } from '../cells/pairs.ts';
import { getItemCount } from './held.ts';

/** One way to get an item. `param` is a campaign post, a screen, an item, or the parts of the link. */
export interface ItemLink {
  readonly linkType: ItemLinkType;
  // biome-ignore lint/suspicious/noExplicitAny: it depends on the type
  readonly param: any;
}

const toBuy: readonly number[] = [ViewMapingIndex.Vip, ViewMapingIndex.PrivilegeGift, ViewMapingIndex.PrivilegeWelfare];

/** Reads a cell such as "2:36;3:30101". Ways that are not open to this player are left out. */
export function readLinks(cell: string | undefined): ItemLink[] {
  return splitMuilt(cell ?? '', ';', ':').flatMap((parts): ItemLink[] => {
    const linkType = Number.parseInt(parts[0] ?? '', 10) as ItemLinkType;
    const target = Number(parts[1]);
    switch (linkType) {
      case ItemLinkType.CHAPTER: {
        const param = modelOf(ControllerConst.Battle)?.getPostDataById(target);
        return param ? [{ linkType, param }] : [];
      }
      case ItemLinkType.VIEW:
        return toBuy.includes(target) && !platform.enableFunc(FunctionID.RECHARGE) ? [] : [{ linkType, param: target }];
      case ItemLinkType.USEITEM:
        return getItemCount(target) > 0 ? [{ linkType, param: target }] : [];
      case ItemLinkType.WHARF:
        return [{ linkType, param: parts }];
      default:
        return [];
    }
  });
}
