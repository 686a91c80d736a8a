import { beforeAll, expect, test } from 'vitest';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { AvatarConfig } from './profile/AvatarConfig.ts';
import type { AvatarModel } from './profile/AvatarModel.ts';
import { AvatarUtil } from './profile/AvatarUtil.ts';
import { getIsSysOpen, getSysOpenCondition } from './profile/config/unlocks.ts';
import type { AvatarUpdate } from './profile/messages.ts';
import { ProState } from './profile/ProState.ts';

let model: AvatarModel;
beforeAll(async () => {
  await startClient({ account: 'mid' });
  model = loadedModel(ControllerConst.Avatar);
});

/** What the lord's model says when his record holds this. */
function of<Value>(record: AvatarUpdate, value: () => Value): Value {
  model.updateAvatarData(record);
  return value();
}
const troopsNeed = () => model.getTroopsOpenUnlock(2).needVipLv ?? 0;
const placeNeeds = AvatarUtil.getEmbattlePosUnlock;
const secondTalent = () => AvatarConfig.getTalentTreeByKind(1)[1]?.[0]?.talentid ?? 0;

/** With `step` 0 at the limit, with 1 beyond it. */
test.each<[what: string, value: (step: 0 | 1) => unknown, at: unknown, beyond: unknown]>([
  ['more troops', (step) => of({ v: troopsNeed() - step }, () => model.getTroopsOpenUnlock(2).isUnlock), true, false],
  ['a place for a hero', (step) => placeNeeds(5, (placeNeeds(5, 0).needLv ?? 0) - step).isUnlock, true, false],
  [
    'a feature',
    (step) =>
      of({ lv: (getSysOpenCondition(SystemId.alliance)?.agr ?? 0) - step }, () =>
        getIsSysOpen(SystemId.alliance, false),
      ),
    true,
    false,
  ],
  [
    'a city that burns',
    (step) => of({ pm: 1000, pro: 400 - step }, () => model.getCityStateByPro() === ProState.firePercent),
    false,
    true,
  ],
  ['the last stamina of a day', (step) => of({ v: 4, dBuy: 5 + step }, () => model.getLeftBuyVitTime()), 1, 0],
  ['the last orders of a day', (step) => of({ v: 4, sBuy: 3 + step }, () => model.getLeftBuyOrderTime()), 1, 0],
  [
    'the reward of a rank',
    (step) => of({ mlv: 4, mlgs: [] }, () => model.getAvatarRankAwardState(4 + step)),
    AwardState.CAN_GET,
    AwardState.CANNOT_GET,
  ],
  [
    'a talent behind another',
    (step) => {
      model.updateTalentData({ pages: [{ pIdx: 0, ia: 1, un: [{ c: 1001, id: 10_013 - step }] }] });
      return model.getIsTalentUnlocked(secondTalent(), 0);
    },
    true,
    false,
  ],
  [
    'a skill that rests',
    (step) => {
      model.updateTalentDict({ 1041: { e: 0, r: 1 - step } });
      return model.getIsTalentSkillInCd(1041);
    },
    true,
    false,
  ],
])('%s: at its limit and beyond', (_, value, at, beyond) => {
  expect([value(0), value(1)]).toEqual([at, beyond]);
});
