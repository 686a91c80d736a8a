/*
 * Lists the game modules that together make up mail and reports.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { inbox } from './inbox.ts';
import { mailbox } from './mailbox.ts';
import { reports } from './reports.ts';

export const mailModules: readonly AnyModule[] = [mailbox, inbox, reports];
