import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { copyTab } from '#common/records/copyTab.ts';
import { App } from '#framework/App.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { AvatarModel } from '#modules/avatar/profile/AvatarModel.ts';
import { announceOpened } from '#modules/avatar/profile/announceOpened.ts';
import { addCityCheck } from '#modules/build/build/cityChecks.ts';

/** Models whose lord has been told what he had reached before their load. */
const told = new WeakSet<AvatarModel>();

/**
 * Tells the lord what he has reached while he was away. What he reaches in the game its own messages tell: the device only
 * notes it, for the next time.
 */
function tellMissed(): void {
  const model = modelOf(ControllerConst.Avatar);
  const record = model?.getAvatarInfo();
  if (!App.readyNotify || !model || !record) return;
  const { id, ct, lv, v } = record;
  const palace = modelOf(ControllerConst.Build)?.getBuildByCell(BuildCell.PALACE)?.level ?? 0;
  const key = `reached_${id}_${ct}`;
  const noted = platform.getLocalDataByKey(key);
  const reached = [lv, v, palace].join();
  const isNew = !told.has(model);
  told.add(model);
  if (noted === reached) return;
  platform.saveLocalData(key, reached);
  if (!noted || !isNew) return;
  const [lastLv = lv, lastVip = v, lastPalace = palace] = noted.split(',').map(Number);
  if (lv > lastLv) SequeneceUtils.showLvUpView({ ...copyTab(record), lv: lastLv }, lv);
  if (v > lastVip) {
    SequeneceUtils.showVipUpgradeView(v);
    model.vipUpgTag = 1;
  }
  announceOpened(SysOpenKind.ROLE, lastLv, lv);
  announceOpened(SysOpenKind.PALACE, lastPalace, palace);
}
addCityCheck(ControllerConst.Home, tellMissed);
