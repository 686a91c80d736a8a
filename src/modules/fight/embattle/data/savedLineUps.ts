import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BattleArrayType, HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { EmbattleConst } from '../EmbattleConst.ts';
import type { LineUp } from '../kinds/BattleKind.ts';
import type { HeroFilter } from './army.ts';
import { heroById, isAway } from './army.ts';
import { onlyHeroes, slotsText } from './lineUps.ts';

/** The player's default line-up, without those who can't come. */
export function commonLineUp(filter: HeroFilter): LineUp {
  const saved = modelOf(ControllerConst.Hero)?.getCommonBattleArray()?.getHidsDict() ?? {};
  const isHome = (id: number) => {
    const hero = heroById(id);
    return !!hero && !isAway(hero, filter);
  };
  const isMarching = (id: number) => !isHome(id) && !!heroById(id)?.getIsOut();
  return { heroes: onlyHeroes(saved, isHome), isShort: Object.values(saved).some(isMarching) };
}

/** `success` is said when the server has it. */
export const saveLineUp = (id: number, name: string, slots: string, success?: string): void =>
  App.ControllerManager.applyFunc(ControllerConst.Hero, HeroConst.HERO_BATTLEARRAY_SAVE_REQ, id, name, slots, success);

/** Makes a preset the formation and the default line-up, without the heroes who can't come. */
export function applyPreset(preset: number, filter: HeroFilter): void {
  const model = modelOf(ControllerConst.Hero);
  const saved = model?.getBattleArrayById(preset);
  const ids = Object.values(saved?.getHidsDict() ?? {});
  const away = ids
    .flatMap((id) => heroById(id) ?? [])
    .filter((hero) => isAway(hero, filter))
    .map(({ id }) => id);
  const elsewhere = ids.filter((id) => filter.cannotHeros?.[id]);
  const heroes = onlyHeroes(saved?.getHidsDict() ?? {}, (id) => !away.includes(id) && !elsewhere.includes(id));
  App.ControllerManager.applyFunc(
    ControllerConst.Embattle,
    EmbattleConst.initGoHeroIds,
    heroes,
    saved?.getTroopsDict(),
  );

  const slots = saved ? slotsText(heroes, saved.getTroopsDict()) : '';
  if (model?.getCommonBattleArray()?.getHids() !== slots) saveLineUp(BattleArrayType.common, '', slots, App.tr(3255));
  if (away.length > 0) say(3240);
  else if (elsewhere.length > 0) say(20838);
}
