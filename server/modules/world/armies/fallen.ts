import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { oneOf } from '../../../core/drops.ts';
import { levelOf } from '../../build/city.ts';
import { pearlsFor } from '../../city/prison.ts';
import { allHeroes, changed, heroOf } from '../../hero/heroes.ts';
import { post } from '../../mail/mailbox.ts';
import type { FieldArmy } from './FieldArmy.ts';

/** The chance that a beaten army loses one of its heroes. */
const risk = 0.25;

/**
 * A beaten army may lose a hero: one at a time and one a day, never the lord's only one, and only if he can revive him at once.
 * Ten attacks in a row mostly end with a defeat, and a lord may send dozens of armies a day.
 */
export function loseHeroByChance({ lord, army, record }: FieldArmy): void {
  const heroes = allHeroes(lord);
  const isSpared =
    levelOf(lord, Buildings.infirmary) === 0 ||
    lord.deeds.count('fallenHeroes', 0, lord.day) > 0 ||
    heroes.some(({ d }) => d) ||
    heroes.filter(({ c }) => !c).length === 1;
  if (isSpared || lord.realm.chance() >= risk) return;
  const pearls = lord.count(Resources.soulPearl);
  const mortal = army.units.map(({ hid }) => heroOf(lord, hid)).filter((hero) => pearlsFor(lord, hero) <= pearls);
  const hero = oneOf(mortal, lord.realm.chance);
  if (!hero) return;
  hero.d = 1;
  lord.did('fallenHeroes');
  lord.change('uh', [changed(lord, hero)]);
  const name = lord.tables.text('hero_info', hero.id, 'name');
  post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 58, fi: [name, record.tn ?? ''] }] });
}
