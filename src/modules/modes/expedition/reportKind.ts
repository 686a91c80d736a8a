/*
 * Adds how the mail treats reports of a PASSGENERAL fight. From such a report the player can
 * return to the result of the latest fight, rebuilt from the expedition's model, or share the
 * report in a chat channel.
 */
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { PassGeneralConst } from './PassGeneralConst.ts';

function backToResult(): void {
  const expedition = controllerOf(ControllerConst.PassKillGeneral);
  const result = expedition?.model.getLatestFightData();
  if (!expedition || !result) return;
  const isWon = expedition.model.isWin();
  // The result may still be open beneath the report; a second one is not put on top.
  if (App.ViewManager.isOpen(isWon ? ViewConst.BattleSuccess : ViewConst.BattleFail)) return;
  // `ps` is added just when the fight brought an `ob`; spreading undefined adds no key.
  const shown = { s: 3, heroExp: expedition.getCurFakeHeroExpData(), ...(result.ob && { ps: result.ob }) };
  SequeneceUtils.showFightResultView(Number(isWon), shown, EmbattleType.PASSGENERAL);
}

addReportKinds({
  [RpTargetType.PASSGENERAL]: {
    namesMonsters: true,
    hidesProsperity: true,
    seenBy: 'attacker',
    backToResult,
    // The channel goes before the report's id, as `cid` and `mid` stand in the request.
    share: (report, channel) =>
      App.ControllerManager.applyFunc(
        ControllerConst.PassKillGeneral,
        PassGeneralConst.EXPEDITE_SHARE_REQ,
        channel,
        report.getId(),
      ),
  },
});
