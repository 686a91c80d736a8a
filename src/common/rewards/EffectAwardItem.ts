import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GetHeroType } from '#framework/ids/GetHeroType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { DataIdKind, getDataIdKind } from '../items/DataIdKind.ts';
import type { Drop } from '../items/drops.ts';
import '../items/icons/CommIconRender.ts';
import { enter, flip, lights } from './moves.ts';
import { RecruitAwardItemSkin } from './RecruitAwardSkin.ts';

export interface Award {
  readonly item: Drop;
  /** The server's record of the very thing. */
  readonly serverVo?: object;
}

interface Card extends Award {
  /** Called when the card has turned over, and its hero has been seen. */
  readonly callBack: () => unknown;
}

const flipTime = 280;
const shining: readonly DataIdKind[] = [DataIdKind.HERO, DataIdKind.ARTIFACT, DataIdKind.EQUIP, DataIdKind.FEATHER];

function showHero(id: number): void {
  const hero = modelOf(ControllerConst.Hero)?.getHeroDataById(id);
  App.ViewManager.close(ViewConst.HeroShareView);
  App.ViewManager.open(ViewConst.HeroShareView, hero);
}

/** One card of the reveal. */
export class EffectAwardItem extends withSkin(Component, RecruitAwardItemSkin) {
  private readonly efx = () =>
    Object.entries(lights).map(([name, light]) => [this[name as keyof typeof lights], light] as const);

  protected override childrenCreated(): void {
    this.on('removed', this.stop, this);
  }

  updateView({ item, serverVo, callBack }: Card): void {
    this.make();
    const kind = getDataIdKind(item.id);
    const isHero = kind === DataIdKind.HERO;
    this.commIcon.data = {
      item,
      serverVo,
      showNum: true,
      showAttr: serverVo !== undefined,
      showName: true,
      showLeftIcon: true,
      color: true,
      hideEff: !shining.includes(kind),
    };
    // Heroes are shown as they came, not as they are by now.
    this.commIcon.touchChildren = !isHero;
    this.commIcon.offAll(this);
    if (isHero) this.commIcon.on('tap', () => showHero(item.id), this);
    enter(this.scaleGp, flip);
    for (const [part, light] of this.efx()) enter(part, light);
    Tween.get(this)
      .wait(flipTime)
      .call(() => this.shown(item.id, isHero, callBack));
  }

  private shown(id: number, isHero: boolean, callBack: Card['callBack']): void {
    const { RecruitShowHeroView } = ViewConst;
    // The hero's view calls when the player has closed it.
    if (!isHero || !App.ViewManager.open(RecruitShowHeroView, id, GetHeroType.Recruit, callBack)) callBack();
  }

  private stop(): void {
    for (const part of [this, this.scaleGp, ...this.efx().map(([light]) => light)]) Tween.remove(part);
  }
}
