import { App } from '#framework/App.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { PackItemFrom } from '#framework/ids/PackItemFrom.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import type { NameColour } from './nameColour.ts';

interface Details {
  /** The item lies in the bag: the window can use it. */
  readonly isInBag?: boolean;
  readonly from?: PackItemFrom | undefined;
  readonly asPiece?: boolean;
  readonly colour?: NameColour;
}

/** Tells the player what a thing is. */
export function showDetail(id: number, { isInBag = false, from, asPiece = false, colour }: Details = {}): void {
  const { SHOW_ITEM_DETAIL } = CommonConst;
  App.ControllerManager.applyFunc(ControllerConst.Common, SHOW_ITEM_DETAIL, id, isInBag, from, asPiece, colour);
}

/** Shows the player's own hero, or how that one could become his. */
export function showHero(id: number): void {
  const model = modelOf(ControllerConst.Hero);
  if (model?.getHeroById(id)) {
    model.heroId = id;
    if (App.ViewManager.isOpen(ViewConst.HeroDetail)) return;
    App.ControllerManager.applyFunc(ControllerConst.Hero, HeroConst.openHeroDetailView);
    return;
  }
  if (model) model.unHeroId = id;
  if (!App.ViewManager.isOpen(ViewConst.HeroNotRecruitedDetail)) App.ViewManager.open(ViewConst.HeroNotRecruitedDetail);
}
