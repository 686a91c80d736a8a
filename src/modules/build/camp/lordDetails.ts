/*
 * Supplies the lord's detail values 60 to 63 with training bonuses, worked out anew at each call.
 */
import { BuildId } from '#framework/ids/BuildId.ts';
import { addDetailValues } from '#modules/avatar/profile/details.ts';
import { trainingBonus } from './CampUtil.ts';

addDetailValues({
  60: () => trainingBonus(BuildId.INFANTRY),
  61: () => trainingBonus(BuildId.SOWAR),
  62: () => trainingBonus(BuildId.ARCHER),
  63: () => trainingBonus(BuildId.SCHEMER),
});
