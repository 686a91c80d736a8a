import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { RpTargetType } from '../../records/RpTargetType.ts';
import { addReportKinds } from './reportKinds.ts';

/** The world keeps the reports of the fights for its cities. */
addReportKinds({
  [RpTargetType.SYSCITYWAR]: {
    isOnMap: true,
    seenBy: 'attacker',
    share: (report, channel) =>
      App.ControllerManager.applyFunc(
        ControllerConst.World,
        WorldConst.WORLD_CITYREPORTSHARE_REQ,
        report.getId(),
        channel,
      ),
  },
});
