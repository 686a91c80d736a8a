import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { killMissionsPage } from '../hunts/killMissionsPage.ts';
import { MissionItem } from '../hunts/MissionItem.ts';
import { NanManConst } from './NanManConst.ts';

const event = () => modelOf(ControllerConst.Nanman)?.actData;

class NanmanTaskItem extends MissionItem {
  protected event = event;
  protected claim(mission: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Nanman, NanManConst.TRIBES_MISSION_FINISH_REQ, mission);
  }
}

export class NanmanTaskView extends killMissionsPage(NanmanTaskItem, event) {}
