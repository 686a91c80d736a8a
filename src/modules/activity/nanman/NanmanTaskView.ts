import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { killMissionsPage } from '../hunts/killMissionsPage.ts';
import { MissionItem } from '../hunts/MissionItem.ts';
import { seekPrey } from '../hunts/seekPrey.ts';
import { NanManConst } from './NanManConst.ts';
import { NanmanConfig } from './NanmanConfig.ts';

const event = () => modelOf(ControllerConst.Nanman)?.actData;

class NanmanTaskItem extends MissionItem {
  protected event = event;
  protected seek = () => seekPrey(SearchCategory.nm_rebel, NanmanConfig.npc);
  protected claim(mission: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Nanman, NanManConst.TRIBES_MISSION_FINISH_REQ, mission);
  }
}

export class NanmanTaskView extends killMissionsPage(NanmanTaskItem, event) {}
