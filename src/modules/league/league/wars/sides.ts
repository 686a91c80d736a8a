import type { Image } from '#engine/display/Image.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { dotRowOf } from '#modules/world/world/mapObjects.ts';
import type { CityWarMsg, WareMsg } from '#modules/world/world/records/CityWarMsg.ts';
import { getLeague } from '../myLeague.ts';

/** Whether the player's alliance attacks; else it defends. */
export const isOurAttack = ({ sl }: CityWarMsg): boolean => !!sl && sl === getLeague()?.id;

/** The leader's army comes first, the others as they are listed. */
export const leaderFirst = (armies: readonly WareMsg[], leader: number | undefined): WareMsg[] => [
  ...armies.filter(({ aid }) => aid === leader),
  ...armies.filter(({ aid }) => aid !== leader),
];

const Task = WorldTaskType;
const kinds: Partial<Record<WorldTaskType, ViewDotType>> = {
  [Task.rebelboss]: ViewDotType.rebelBoss,
  [Task.dongzhuo]: ViewDotType.dongzhou,
  [Task.nanman]: ViewDotType.nanman,
  [Task.nm_rebel]: ViewDotType.nm_rebel,
  [Task.camp]: ViewDotType.camp,
  [Task.leagueBuildTeamAttack]: ViewDotType.fort,
  [Task.threeBoss]: ViewDotType.threeBoss,
};

/** For a lord's city there is none here. */
export const targetKind = ({ tt }: CityWarMsg): ViewDotType | undefined => kinds[tt];

function pictureOf({ tt, tid, plv, snpc }: CityWarMsg): string | undefined {
  if (tt === Task.city) return AvatarConfig.getProsperityByLv(plv ?? 1)?.cityicon;
  if (tt === Task.rebelboss && snpc !== undefined) return NpcConfig.getGroup(snpc)?.icon;
  return dotRowOf(kinds[tt], tid)?.icon;
}

/** Shows what the war is for. A fort is drawn smaller, by `fortScale`; an unknown target leaves the picture as it was. */
export function showTarget(picture: Image, war: CityWarMsg, fortScale: number): void {
  const source = pictureOf(war);
  if (source) picture.source = source;
  picture.scale = war.tt === Task.leagueBuildTeamAttack ? fortScale : 1;
}
