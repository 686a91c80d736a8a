import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import type { AvatarInfo } from './messages.ts';

type Field = { [Key in keyof AvatarInfo]: AvatarInfo[Key] extends number ? Key : never }[keyof AvatarInfo];

/** Where the record keeps each resource. What can be robbed has a second, protected part. */
export const resourceFields: Readonly<Record<number, readonly Field[]>> = {
  [ResourceConst.VIT]: ['e'],
  [ResourceConst.COIN]: ['gc'],
  [ResourceConst.SILVER]: ['sil', 'psil'],
  [ResourceConst.WOOD]: ['w', 'pw'],
  [ResourceConst.STONE]: ['st', 'pst'],
  [ResourceConst.IRON]: ['i', 'pi'],
  [ResourceConst.FOOD]: ['f', 'pf'],
  [ResourceConst.INFANTRY]: ['inf'],
  [ResourceConst.SOWAR]: ['cav'],
  [ResourceConst.ARCHER]: ['arc'],
  [ResourceConst.ADVISER]: ['adv'],
  [ResourceConst.EXP]: ['exp'],
  [ResourceConst.VIPEXP]: ['vp'],
  [ResourceConst.GOLD]: ['g'],
  [ResourceConst.COPPERCASH]: ['cop'],
  [ResourceConst.MAGATAMA]: ['jade'],
  [ResourceConst.GOLDBULLION]: ['git'],
  [ResourceConst.KGCOIN]: ['epd'],
  [ResourceConst.ARENACOIN]: ['ac'],
  [ResourceConst.ORDER]: ['shas'],
  [ResourceConst.KINGCOIN]: ['kc'],
  [ResourceConst.SHARECOIN]: ['ic'],
  [ResourceConst.SOULBALL]: ['hz'],
  [ResourceConst.ARTIFACT]: ['atf'],
  [ResourceConst.TRIBES]: ['te'],
  [ResourceConst.JGCOIN]: ['mExpC'],
  [ResourceConst.ARMOR]: ['armor'],
  [ResourceConst.MATCH]: ['cpwc'],
  [ResourceConst.FEATHER]: ['fc'],
  [ResourceConst.SOUL]: ['sc'],
  [ResourceConst.GODSUIT]: ['gs'],
  [ResourceConst.DEVICES]: ['ds'],
};
