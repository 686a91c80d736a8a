import type { Rows } from '#common/cells/tables.ts';
import { rowsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';

const whole = (key: string): number => Number.parseInt(SocialConfig.getInitValue(key), 10);

/** The limits of friends, gifts, enemies and the blacklist. */
export const SocialConfig = {
  init: {} as Rows<{ readonly value: string | number }>,

  initConfig(tables: Tables): void {
    SocialConfig.init = rowsOf(tables, 'social_init');
  },

  getInitValue: (key: string): string => String(SocialConfig.init[key]?.value ?? ''),
  getFriendNum: (): number => whole('friendNum'),
  getBlackListMaxLimit: (): number => whole('blackListMaxLimit'),
  getEnemyListMaxLimit: (): number => whole('enemyListMaxLimit'),
  /** Stamina that may be taken from gifts in a day, and sent. */
  getPowerMaxLimit: (): number => whole('getPowerMaxLimit'),
  getSendPowerMaxLimit: (): number => whole('sendPowerMaxLimit'),
  /** Seconds between two loads while the screen is open. */
  getRenovateTime: (): number => whole('renovateTime'),

  /** What one gift holds. */
  getSendPowerOnce(): { id: number; c: number } {
    const [id = 0, c = 0] = SocialConfig.getInitValue('sendPowerOnce').split(':').map(Number);
    return { id, c };
  },
};
