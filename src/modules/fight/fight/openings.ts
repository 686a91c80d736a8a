import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { AvatarSettingIds } from '#modules/avatar/profile/AvatarSettingIds.ts';
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import type { Openings, Scenes } from '#tools/gallery/openings.ts';
import { FightConfig } from './FightConfig.ts';
import { FightAct, FightInfluence, FightType } from './FightConst.ts';
import { FightHeroIcon } from './hud/FightHeroIcon.ts';
import type { BattleReport, ReportAct } from './messages.ts';
import { RptUnit } from './report/RptUnit.ts';
import { army, effectAct, Heroes, sampleReport, skillAct } from './samples.ts';
import { FightHeroBase } from './standalone/FightHeroBase.ts';

/** The armies have met by then. The gallery's picture is taken some 660 ms of battle time later. */
const met = 6000;
const later: ReportAct = { t: 60_000, a: FightAct.ANGER, p: 2, n: 0 };
const scene = () => App.ViewManager.getOpenView(ViewConst.Fight);

function battle(make: () => BattleReport, { isDefer = false, showsStates = false, from = met } = {}) {
  return {
    args() {
      const { avatarInfo } = modelOf(ControllerConst.Avatar) ?? {};
      if (avatarInfo) avatarInfo.ss = [{ k: AvatarSettingIds.FIGHT_STATE_HIDE, v: showsStates ? '0' : '1' }];
      const report = make();
      const acts = [...(report.acts ?? []), later];
      controllerOf(ControllerConst.Fight)?.playReport(sampleReport({ ...report, acts }), 0, undefined, isDefer);
      return [] as [];
    },
    after() {
      for (let time = 0; time < from; time += 30) scene()?.playback?.onUpdateFrame(30);
      const view = scene();
      if (view && from > 0) view.openAnimGroup.visible = false;
    },
  };
}

const lasting = (model: string) => Object.values(SkillConfig.subSkill).find((row) => row.model === model)?.id;

const melee = () => [
  effectAct(0, 1, { d: 1100, n: 40 }),
  effectAct(0, 9, { d: 2400 }),
  effectAct(0, 4, { d: 300, n: 100 }),
  effectAct(met, 7, { e: lasting('buff_burn') }),
  effectAct(met, 7, { e: lasting('buff_curse') }),
  effectAct(met, 1, { e: lasting('buff_defence') }),
  skillAct(met + 60, 6, Heroes.caiYan, 1, [8]),
  skillAct(met + 210, 2, Heroes.guanYu, 1, [8]),
  effectAct(met + 300, 1, { e: lasting('skill_heal'), c: 320 }),
  effectAct(met + 360, 7, { d: 416 }),
  effectAct(met + 420, 3, { e: undefined, dod: 1 }),
  effectAct(met + 510, 8, { d: 1248, crt: 1 }),
];

/** A line of the campaign in that kind of box. */
function spoken(chatbox: number) {
  const { args, after } = battle(() => ({}));
  return {
    args,
    after() {
      after();
      const line = FightConfig.getDialogue(180_004);
      if (line) FightConfig.dialogue = { ...FightConfig.dialogue, 0: { ...line, chatbox, location: '1:2' } };
      scene()?.showDialogue('0', () => {});
    },
  };
}

const boss = {
  t: FightType.Boss,
  bs: 'ground_boss_png',
  dus: army([0, 1025], { npc: 1, trp: 9_000_000 }),
  acts: [effectAct(met + 420, 8, { d: 12_480, crt: 1 })],
};
const winged = army([0, Heroes.guanYu, 0, 0, Heroes.huangZhong], { addon: { fea: 81_001 }, merd: 2 });

export const openings: Openings = {
  Fight: battle(() => ({}), { from: 0 }),
  'Fight.melee': battle(() => ({ acts: melee() })),
  'Fight.details': battle(() => ({ acts: melee(), bs: 'ground_river_png' }), { showsStates: true }),
  'Fight.anger': battle(() => ({ acts: [skillAct(met + 210, 2, Heroes.guanYu, 2, [7, 8, 9])] })),
  'Fight.dialogue': battle(() => ({ t: FightType.Guide, bs: 'ground_pass_png' })),
  'Fight.answer': spoken(2),
  'Fight.bubble': spoken(3),
  'Fight.boss': battle(() => boss),
  'Fight.arena': battle(() => ({ bs: 'ground_arena_png' })),
  'Fight.defender': battle(() => ({ bs: 'ground_wood_png', dus: winged }), { isDefer: true }),
  'Fight.test': [],
};

export const scenes: Scenes = {
  FightFigures(board) {
    for (const influence of Object.values(FightInfluence)) {
      const figure = new FightHeroBase();
      const rptUnit = new RptUnit({ pos: 1, hid: Heroes.guanYu, trp: 1, addon: { fea: 81_001 } });
      figure.initData({ rptUnit, influence });
      figure.setView(board);
      figure.setPos(influence * 220, 300);
      figure.createSoldier(influence);
      figure.setName('Wenzhao', 'S1');
      const icon = board.add(assign(new FightHeroIcon(), { x: influence * 220, y: 500 }));
      icon.initData(Heroes.guanYu, false, 2, 3, influence);
      icon.setKeZhiState(influence);
    }
  },
};
