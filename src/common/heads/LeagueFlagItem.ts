import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { LeagueFT } from '#framework/ids/LeagueFT.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';

const LeagueFlagItemSkin = skin({ width: 150, height: 150 }, image('flagImg', whole), image('totemImg', whole));

/** The emblem of an alliance: a flag with a totem on it. Both pictures are drawn for the same square. */
class LeagueFlagItem extends withSkin(Component, LeagueFlagItemSkin) {
  /** What is 0 stays as it was. */
  setData(flag = 0, totem = 0): void {
    this.make();
    if (flag > 0) this.flagImg.source = LeagueConfig.getFTInfoById(flag, LeagueFT.Flag)?.icon ?? '';
    if (totem > 0) this.totemImg.source = LeagueConfig.getFTInfoById(totem, LeagueFT.Totem)?.icon ?? '';
  }
}

registerClass('LeagueFlagItem', LeagueFlagItem);

export const leagueFlag = leaf<LeagueFlagItem>('LeagueFlagItem');
