import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { changesArmies } from '#modules/world/queue/armies.ts';
import type { HomeHeadView } from './HomeHeadView.ts';

type Notice = (bar: HomeHeadView, notice: unknown) => void;

/** Quests and chapters open systems. */
function questsChanged(bar: HomeHeadView): void {
  bar.updateTaskShow();
  if (!bar.actOpened) bar.updateByActivityModel();
}

/** What the bar does when a module's model has changed. All events are handled alike, by the bar itself. */
export const notices: Readonly<Partial<Record<keyof typeof ControllerConst, Notice>>> = {
  Avatar(bar, notice) {
    bar.updateByAvatarModel();
    bar.updateResValue(
      notice === ProtoType.AVATAR_OFFDATA_PUSH ? modelOf(ControllerConst.Avatar)?.getOfflineEarnData() : undefined,
    );
    if (notice === AvatarConst.FIRST_LOGIN_UPDATTE) bar.updateByActivityModel();
  },
  Home: (bar) => bar.updateHomeState(),
  Ship: (bar, notice) => bar.updatShipModel(notice),
  Mission(bar, notice) {
    questsChanged(bar);
    if (notice === ProtoType.MISSION_FINISH_RES) bar.refreshPlates();
  },
  Plot(bar) {
    questsChanged(bar);
    bar.refreshPlates();
    bar.refreshSigns();
  },
  Shop: (bar) => bar.refreshSigns(),
  BindPhone: (bar) => bar.refreshSigns(),
  Answer(bar, notice) {
    if (notice !== ProtoType.ANSWER_ENTER_ROOM_RES) bar.refreshSigns();
  },
  HeroLimitBuyAct(bar, notice) {
    if (notice === undefined) bar.setNewOffer(true);
    else bar.refreshSigns();
  },
  League: (bar) => bar.refreshPlates(),
  World(bar, notice) {
    if (changesArmies(notice)) bar.refreshPlates();
  },
  Storage: (bar) => bar.updateResValue(),
  Buff: (bar) => bar.updateBuffModel(),
  Battle(bar, notice) {
    if (notice === ProtoType.DRAGON_FIGHT_RES) bar.refreshPlates();
  },
  Build(bar, notice) {
    if (notice === ProtoType.BUILD_CHANGE_PUSH) bar.refreshPlates();
  },
  Pack: (bar) => bar.refreshHeadRed(),
  Godsuit: (bar) => bar.refreshHeadRed(),
};
