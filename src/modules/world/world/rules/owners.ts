import type { Colour } from '#engine/text/colour.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { isLeagueBuilding } from '../mapObjects.ts';
import { isMe, isMyLeague } from '../neighbours.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { OwnerType } from '../WorldEnums.ts';

/** Who holds an object, seen from the player; nothing for what nobody can hold, such as rebels. */
export function getDotOwnerType({ t, qq, oid, lid }: ViewDotMsg): OwnerType | undefined {
  const byLeague = isMyLeague(lid) ? OwnerType.Alliance : OwnerType.OtherAlliance;
  switch (t) {
    case ViewDotType.playerCity:
      return isMe(qq) ? OwnerType.Me : byLeague;
    case ViewDotType.mine:
      if (!oid) return OwnerType.Npc;
      return isMe(oid) ? OwnerType.Me : byLeague;
    case ViewDotType.systemCity:
      return lid ? byLeague : OwnerType.Npc;
    default:
      return isLeagueBuilding(t) ? byLeague : undefined;
  }
}

/** The signature over a city. The player who has none is asked for one, or told from when on he may write it. */
export function showSignName(dot: ViewDotMsg): string | undefined {
  if (getDotOwnerType(dot) !== OwnerType.Me) return dot.sign || undefined;
  const { sign, v = 0 } = modelOf(ControllerConst.Avatar)?.getAvatarInfo() ?? {};
  const needed = AvatarConfig.getInitValue('signOpen');
  return sign || (v < Number(needed) ? App.tr(20227, needed) : App.tr(20232));
}

const [own, allied, foe, nobody] = ['#96e3ae', '#a3dcf2', '#ffb39e', '#fbf1d8'] as const;
const nameColours = {
  [OwnerType.Me]: own,
  [OwnerType.Alliance]: allied,
  [OwnerType.OtherAlliance]: foe,
  [OwnerType.Npc]: nobody,
};

/** Colour of an object's name on dark ground: green own, blue allied, red whom one can fight. */
export const nameColourOf = (dot: ViewDotMsg): Colour => nameColours[getDotOwnerType(dot) ?? OwnerType.OtherAlliance];
