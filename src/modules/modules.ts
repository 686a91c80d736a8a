import { CommonController } from '../common/CommonController.ts';
import { ControllerConst } from '../framework/ids/ControllerConst.ts';
import type { ModuleEntry } from '../framework/start/content.ts';
import { BuffController } from './avatar/buff/BuffController.ts';
import { CurrencyController } from './avatar/currency/CurrencyController.ts';
import { AvatarController } from './avatar/profile/AvatarController.ts';
import { PackController } from './items/bag/PackController.ts';
import { ShopController } from './items/shop/ShopController.ts';

/** All modules, in the order in which they are made: a controller finds those before it, and none after it. */
export const modules: readonly ModuleEntry[] = [
  [ControllerConst.Avatar, AvatarController],
  [ControllerConst.Common, CommonController],
  [ControllerConst.Currency, CurrencyController],
  [ControllerConst.Buff, BuffController],
  [ControllerConst.Pack, PackController],
  [ControllerConst.Shop, ShopController],
];

/** Exist only where the channel has gifts for the members of its space. */
export const spaceModules: readonly ModuleEntry[] = [];
