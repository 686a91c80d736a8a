import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldQueueTabType } from '#framework/ids/WorldQueueTabType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { WorldQueueBtn } from '#modules/world/queue/WorldQueueBtn.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';

/** What is on its way that concerns the player: enemies first, then friends, then his own. */
function armies() {
  const world = modelOf(ControllerConst.World);
  if (!world) return [];
  const { EMENY, ALLIANCE, MINE } = WorldQueueTabType;
  const enemies = [...world.getEnemyToMeList(), world.getInvadeWarVo(), ...world.getRsbMsgs()];
  const friends = [...world.getHelpMsgList(), ...world.getLeagueDepotMsgs(), ...world.getCompenstateMsgs()];
  const kinds = [
    [EMENY, 'v1_img_zxz_di_png', enemies],
    [ALLIANCE, 'v1_img_zxz_wo_png', friends],
    [MINE, 'v1_img_zxz_mengyou_png', world.getTaskMsgList(true)],
  ] as const;
  return kinds.flatMap(([type, icon, records]) => {
    const present = records.filter((record?: object) => record !== undefined);
    return present[0] ? [{ type, icon, num: present.length, data: present[0] }] : [];
  });
}

/** Width and ground of the buttons, counted from the last one. */
const looks = [
  [109, 'v1_img_zdik3_png'],
  [82, 'v1_img_zdik4_png'],
  [75, 'v1_img_zdik4_b_png'],
] as const;

/** A button for each kind of armies, from the right edge on. It is hidden while the list of all armies is open. */
export class MarchQueue extends Group {
  private readonly buttons: WorldQueueBtn[] = [];

  refresh(): void {
    const kinds = armies();
    let left = this.width;
    for (const [at, kind] of kinds.entries()) {
      if (!this.buttons[at]) {
        const button = this.add(new WorldQueueBtn());
        button.setClickCallBack((tab) => this.openList(tab));
        this.buttons.push(button);
      }
      const [width, ground] = looks[kinds.length - 1 - at] ?? looks[0];
      left -= width;
      this.buttons[at]?.initData(kind, ground);
      assign(this.buttons[at] ?? {}, { x: left, visible: true });
    }
    for (const button of this.buttons.slice(kinds.length)) button.visible = false;
  }

  private openList(tab: WorldQueueTabType): void {
    WorldUtils.hideWorldDotUi();
    App.ViewManager.open(ViewConst.WorldQueue, tab);
    this.visible = false;
  }

  clear(): void {
    for (const button of this.buttons.splice(0)) {
      button.close();
      button.destroy();
    }
  }
}
