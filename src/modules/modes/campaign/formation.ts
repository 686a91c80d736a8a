import { askFirst } from '#common/alerts/askFirst.ts';
import { costWords } from '#common/costs/costText.ts';
import { fingerTapped } from '#common/guide.ts';
import { getItemCount } from '#common/items/held.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { HeroTroops } from '#modules/fight/embattle/data/lineUps.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { Order } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { powerTip, refuse } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { wholeGroup } from '#modules/fight/embattle/kinds/enemies.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import { BattleConst } from './BattleConst.ts';
import type { PostVo } from './records/PostVo.ts';

declare module '#modules/fight/embattle/EmbattleRecord.ts' {
  interface EmbattleRecord {
    readonly postData?: PostVo;
  }
}

const stamina = (): number => getItemCount(ResourceConst.VIT);

const staminaFor = (post: PostVo): number => (post.isFree ? 0 : post.cost);

const staminaText = (cost: number) => (cost ? costWords(cost, stamina()) : 0);

/** Some posts are fought only with a hero on every open position. */
const lacksHeroes = ({ lockOn }: PostVo, pairs: HeroTroops): boolean =>
  !!lockOn && Object.keys(pairs).length !== AvatarUtil.getLockPos(AvatarUtil.getLevel());

/** The story has not reached its first chapter. */
const isLearning = (): boolean => modelOf(ControllerConst.Plot)?.isOpenChatper(1) === false;

const fight = (post: PostVo, hids: string | undefined, isForced?: 1): void =>
  App.ControllerManager.applyFunc(ControllerConst.Battle, BattleConst.DRAGON_FIGHT_REQ, post.id, hids, isForced);

function send(order: Order): boolean {
  const { record, hids, pairs, myPower, enemyPower } = order;
  const post = record.postData;
  const isForceDragon = !!post?.getIsForce();
  order.saveCommonBattleArray();
  if (!post) return true;
  if (stamina() < staminaFor(post)) {
    App.ViewManager.open(ViewConst.GetItemGuideView, ItemIds.ENERGY);
    return refuse(1553);
  }
  if (App.SceneManager.getCurrScene() === SceneConsts.GUIDECHAPTER) {
    // Its army marches to the post first, and then asks for the fight.
    App.ViewManager.getOpenView(ViewConst.GuideChapter)?.createArmyGroup(hids, isForceDragon);
    return true;
  }
  fingerTapped('embattle_challenge_btn');
  if (isForceDragon) {
    fight(post, undefined, 1);
    return true;
  }
  if (lacksHeroes(post, pairs)) return refuse(20241);
  const handler = () => {
    fight(post, hids);
    order.close();
  };
  if (FightConfig.matchOf(myPower, enemyPower) === 'weaker') askFirst(App.tr(3270), handler);
  else handler();
  return false;
}

addVersusKinds({
  [EmbattleType.DRAGON]: {
    label: 3247,
    noTroops: 3245,
    tip: (forces) => (isLearning() && forces.canFill ? TipsConfig.getHelpContent(75) : powerTip(forces)),
    target: ({ postData }) => App.tr(3223, postData?.name ?? ''),
    cost: ({ postData }) => [3283, postData ? staminaText(staminaFor(postData)) : 0],
    button: ({ postData }, pairs) => ({ grey: !!postData && lacksHeroes(postData, pairs) }),
    enemy: ({ postData: post }) => wholeGroup((post?.getIsForce() ? post.enemy : post?.monsters) ?? 0),
    stars: ({ postData: post }) =>
      post?.closeStar === 1
        ? post.desc?.split(';').map((condition, at) => {
            const isWon = post.sd?.[at] === 1;
            return { text: App.tr(isWon ? 1556 : 1543, condition), isWon };
          })
        : undefined,
    send,
  },
});
