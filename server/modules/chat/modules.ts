import type { AnyModule } from '../../core/GameModule.ts';
import { rankedContests } from './Contest.ts';
import { chat } from './chat.ts';
import { packets } from './packets.ts';
import { rank } from './rank.ts';
import { settings } from './settings.ts';
import { social } from './social.ts';

export const chatModules: readonly AnyModule[] = [chat, packets, social, rank, rankedContests, settings];
