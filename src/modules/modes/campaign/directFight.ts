import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import { BattleArrayType, HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { BattleConfig } from './BattleConfig.ts';
import { BattleConst } from './BattleConst.ts';
import type { PostVo } from './records/PostVo.ts';

/** A post, and the heroes who go there. */
const setting = (): string[] => BattleConfig.getInitValue('setSkip').split(':');

/** One post is fought without the formation screen, which a newcomer does not know yet. */
export const isDirectFight = (post: PostVo): boolean => Number(setting()[0]) === post.id && post.b === 0;

/** Sends the set heroes, as many as the lord has positions for. They become his usual line-up, unless the fight is forced. */
export function fightDirectly(post: PostVo, isForced?: 0 | 1): void {
  const heroes = setting().slice(1);
  const slots = Array.from({ length: FightConfig.matrixMax }, (_, at) => {
    const { isUnlock } = AvatarUtil.getEmbattlePosUnlock(at + 1, AvatarUtil.getLevel());
    return isUnlock && heroes[0] ? heroes.shift() : '';
  });
  const hids = slots.flatMap((hero, at) => (hero ? `${at + 1}:${hero}` : [])).join(';');
  const modules = App.ControllerManager;
  if (!isForced) {
    const lineUp = slots.join(',');
    modules.applyFunc(ControllerConst.Hero, HeroConst.HERO_BATTLEARRAY_SAVE_REQ, BattleArrayType.common, '', lineUp);
  }
  modules.applyFunc(ControllerConst.Battle, BattleConst.DRAGON_FIGHT_REQ, post.id, hids, isForced);
}
