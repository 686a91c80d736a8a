import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { addReportKinds } from '#modules/mail/mail/reports/reportKinds.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';

function replayed(): void {
  const report = controllerOf(ControllerConst.BloodWar)?.getCurOpenReport();
  if (report && !App.ViewManager.isOpen(ViewConst.BloodWarReportDetail))
    App.ViewManager.open(ViewConst.BloodWarReportDetail, report);
}

addReportKinds({ [RpTargetType.BLOODWAR]: { seenBy: 'attacker', replayed } });
