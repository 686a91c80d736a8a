import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { HeroConst } from '../hero/HeroConst.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroRecord } from '../hero/messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    hvo?: HeroRecord;
  }
}

addShared(SharedKind.hero, ({ hvo }) => {
  const hero = hvo && HeroUtils.heroOf(hvo);
  if (hero) App.ViewManager.open(ViewConst.HeroShareView, hero);
});

addSender(ShareType.HERO, ({ heroId = 0 }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Hero, HeroConst.HERO_SHARE_REQ, heroId, channel),
);
