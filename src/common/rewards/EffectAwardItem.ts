import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GetHeroType } from '#framework/ids/GetHeroType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { DataIdKind, getDataIdKind } from '../items/DataIdKind.ts';
import type { Drop } from '../items/drops.ts';
import '../items/icons/CommIconRender.ts';
import { enter, flip, lights } from './moves.ts';
import { heroCard } from './places.ts';
import { RecruitAwardItemSkin } from './RecruitAwardSkin.ts';

export interface Award {
  readonly item: Drop;
  /** The server's record of the very thing. */
  readonly serverVo?: object;
  /** Below a hero: what he is to the player, or what has come in his place. */
  readonly note?: { readonly text: string; readonly icon?: string; readonly look?: 'good' | 'muted' };
  readonly isNew?: boolean;
}

interface Card extends Award {
  /** Called when the card has turned over, and its hero has been seen. */
  readonly callBack: () => unknown;
}

const flipTime = 280;
const shining: readonly DataIdKind[] = [DataIdKind.HERO, DataIdKind.ARTIFACT, DataIdKind.EQUIP, DataIdKind.FEATHER];

export const isHero = (id: number): boolean => getDataIdKind(id) === DataIdKind.HERO;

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

  updateView({ item, serverVo, note, isNew = false, callBack }: Card): void {
    this.make();
    const kind = getDataIdKind(item.id);
    if (isHero(item.id)) this.becomeHero(item.id);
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
    enter(this.scaleGp, flip);
    for (const [part, light] of this.efx()) enter(part, light);
    Tween.get(this)
      .wait(flipTime)
      .call(() => {
        if (isHero(item.id)) this.present(item.id, () => this.unveil(item.id, note, isNew), callBack);
        else callBack();
      });
  }

  /** His card is larger than that of a thing. Who he is stays open until he has been presented. */
  private becomeHero(id: number): void {
    this.width = heroCard.width;
    this.height = heroCard.height;
    this.commIcon.visible = false;
    assign(this.heroCard, { visible: true, rank: (HeroConfig.getInfo(id)?.star ?? 1) + 1, hero: '', heroName: '' });
    this.newGp.visible = false;
    this.noteLb.visible = false;
    // The lights stand round his face.
    for (const [light] of this.efx()) light.top = Number(light.top) + 30;
  }

  private unveil(id: number, note: Award['note'], isNew: boolean): void {
    const { name = '', icon = '' } = HeroConfig.getInfo(id) ?? {};
    assign(this.heroCard, { hero: icon, heroName: name });
    this.heroCard.on('tap', () => showHero(id), this);
    this.newGp.visible = isNew;
    this.noteLb.visible = note !== undefined;
    if (note) {
      assign(this.noteLb, { text: note.text, icon: note.icon ?? '', look: `night x ${note.look ?? ''}` });
    }
  }

  /** Shows him on the whole screen. `unveil` is called however that ends, `goOn` when the player has closed it. */
  private present(id: number, unveil: () => void, goOn: Card['callBack']): void {
    const seen = () => {
      unveil();
      goOn();
    };
    if (!App.ViewManager.open(ViewConst.RecruitShowHeroView, id, GetHeroType.Recruit, seen, unveil)) seen();
  }

  private stop(): void {
    for (const part of [this, this.scaleGp, ...this.efx().map(([light]) => light)]) Tween.remove(part);
  }
}
