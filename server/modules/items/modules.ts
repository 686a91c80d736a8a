import type { AnyModule } from '../../core/GameModule.ts';
import { bag } from './bag.ts';
import { shop } from './shop.ts';

export const itemsModules: readonly AnyModule[] = [bag, shop];
