import type { AnyModule } from '../../core/GameModule.ts';
import { campaign } from './campaign/campaign.ts';

export const modesModules: readonly AnyModule[] = [campaign];
