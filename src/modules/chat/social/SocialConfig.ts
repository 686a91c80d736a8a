import { type Settings, settingsOf } from '#common/cells/tables.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

const whole = (key: Setting<'social_init'>): number => Number.parseInt(SocialConfig.getInitValue(key), 10);

/** The limits of friends, gifts, enemies and the blacklist. */
export const SocialConfig = {
  init: {} as Settings<'social_init'>,

  initConfig(tables: Tables): void {
    SocialConfig.init = settingsOf(tables, 'social_init');
  },

  getInitValue: (key: Setting<'social_init'>): string => String(SocialConfig.init[key]?.value ?? ''),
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
