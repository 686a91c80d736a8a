import { getItemCount } from '#common/items/held.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { mostSweeps } from '../BattleConst.ts';
import type { PostVo } from '../records/PostVo.ts';

export const stamina = (): number => getItemCount(ItemIds.ENERGY);

/** If the lord's stamina does not pay for one fight, he is told so and shown where to get more. */
export function checkStamina({ cost }: Pick<PostVo, 'cost'>): boolean {
  if (cost <= stamina()) return true;
  say(1553);
  App.ViewManager.close(ViewConst.GetItemGuideView);
  App.ViewManager.open(ViewConst.GetItemGuideView, ItemIds.ENERGY);
  return false;
}

/** How many fights stamina and tries allow, up to the wished number. */
export const affordableRuns = (post: PostVo, wished: number = mostSweeps): number =>
  post.limitedByTries(post.cost > 0 ? Math.min(wished, Math.floor(stamina() / post.cost)) : wished);
