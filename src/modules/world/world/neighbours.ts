import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WorldModel } from '../main/WorldModel.ts';

/** What the world asks of other modules about the player. */

export const isMe = (lord: number | undefined): boolean =>
  lord !== undefined && lord === modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id;

export const myLeagueId = (): number | undefined => modelOf(ControllerConst.League)?.getLeague()?.id;

/** False for all alliances while he has none. */
export const isMyLeague = (league: number | undefined): boolean => !!league && league === myLeagueId();

/** For the world's own screens, which only its controller opens. Every login brings another model: do not keep it. */
export function worldModel(): WorldModel {
  const model = modelOf(ControllerConst.World);
  if (!model) throw new Error('The world is not registered');
  return model;
}
