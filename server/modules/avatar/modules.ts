/*
 * Collects the avatar modules in one list, typed as AnyModule so that modules with different
 * states fit together.
 */
import type { AnyModule } from '../../core/GameModule.ts';
import { currency } from './currency.ts';
import { heads } from './heads.ts';
import { profile } from './profile.ts';
import { recharge } from './recharge.ts';
import { refills } from './refills.ts';
import { talents } from './talents.ts';

export const avatarModules: readonly AnyModule[] = [refills, profile, heads, talents, currency, recharge];
