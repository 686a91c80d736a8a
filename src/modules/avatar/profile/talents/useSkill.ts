import { askFirst } from '#common/alerts/askFirst.ts';
import { toPairList } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { TalentSkillType } from '#framework/ids/TalentSkillType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import type { TalentShowRow } from '../config/rows.ts';

const { RESEXCHANGE, MINECHECK, CITYCHECK, ORDER } = TalentSkillType;

/** Uses a skill at once, or asks first for what it needs. */
export function useSkill(controller: AvatarController, { talentid, parm }: TalentShowRow): void {
  const [kind, rates, orders] = parm.split(':');
  const { ViewManager } = App;
  const use = () => void controller.applyFunc(AvatarConst.AVATAR_TALENT_USE_REQ, talentid);
  switch (Number(kind)) {
    case RESEXCHANGE:
      ViewManager.open(
        ViewConst.ResExchangeView,
        talentid,
        Object.fromEntries(toPairList(rates, true).map(({ k, v }) => [k, v])),
      );
      break;
    case MINECHECK:
    case CITYCHECK:
      ViewManager.open(ViewConst.TalentSearchView, talentid, Number(kind) === MINECHECK ? MINECHECK : CITYCHECK);
      break;
    case ORDER: {
      const limit = Number(AvatarConfig.getInitValue('ordersLimit'));
      if ((controller.model.avatarInfo?.shas ?? 0) + Number(orders) <= limit) use();
      else {
        // What is beyond the limit would be lost.
        const content = App.tr(10630, ItemConfig.getItemName(ItemIds.MOVE_ARMY), limit);
        askFirst(content, use);
      }
      break;
    }
    default:
      use();
  }
}
