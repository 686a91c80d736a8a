import type { Reward } from '#framework/net/Messages.ts';
import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import { Resources as R } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from './Lord.ts';

type Balance = { [Key in keyof AvatarInfo]: number extends AvatarInfo[Key] ? Key : never }[keyof AvatarInfo];

/** Where the lord's record keeps each resource and currency. */
export const balances: Readonly<Record<number, Balance>> = {
  [R.coin]: 'gc',
  [R.silver]: 'sil',
  [R.wood]: 'w',
  [R.stone]: 'st',
  [R.iron]: 'i',
  [R.grain]: 'f',
  [R.infantry]: 'inf',
  [R.cavalry]: 'cav',
  [R.archers]: 'arc',
  [R.strategists]: 'adv',
  [R.stamina]: 'e',
  [R.gold]: 'g',
  [R.copper]: 'cop',
  [R.jade]: 'jade',
  [R.bullion]: 'git',
  [R.expeditionCoin]: 'epd',
  [R.arenaCoin]: 'ac',
  [R.order]: 'shas',
  [R.duelCoin]: 'kc',
  [R.shareCoin]: 'ic',
  [R.honourCoin]: 'mExpC',
  [R.soulPearl]: 'hz',
  [R.relicDust]: 'atf',
  [R.chartSilk]: 'armor',
  [R.featherDust]: 'fc',
  [R.soulDust]: 'sc',
  [R.regaliaThread]: 'gs',
  [R.deviceParts]: 'ds',
  [R.tribeCoin]: 'te',
  [R.battlefieldCoin]: 'cpwc',
};

/** The part of the five city resources that no enemy can take. All that a lord gains comes to it, and it is spent last. */
export const protectedPart: Readonly<Record<number, Balance>> = {
  [R.silver]: 'psil',
  [R.wood]: 'pw',
  [R.stone]: 'pst',
  [R.iron]: 'pi',
  [R.grain]: 'pf',
};

/** What he has just gained lies open in the Warehouse from now on, and fills it: harvest, loads and loot. */
export function stow({ record }: Lord, gained: Reward[]): Reward[] {
  for (const { k, v } of gained) {
    const [open, safe] = [balances[k], protectedPart[k]];
    if (!open || !safe) continue;
    const moved = Math.min(v, record[safe]);
    record[safe] -= moved;
    record[open] += moved;
  }
  return gained;
}
