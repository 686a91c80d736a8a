import type { Group } from '#engine/display/Group.ts';
import { cityPlan } from '#modules/build/build/cityPlan.ts';
import type { Standing } from '../map/Standing.ts';
import { QuizMarker } from './QuizMarker.ts';
import { Soldier } from './Soldier.ts';
import { SoldierTalk } from './SoldierTalk.ts';
import type { Strolls } from './Strolls.ts';

/** Soldiers and squads who walk through the city, and what they have to say. */
export class Patrols {
  private readonly talk: SoldierTalk;
  private readonly quiz: QuizMarker;

  constructor(standing: Standing, layer: Group, strolls: Strolls) {
    const { singles, squads } = cityPlan.patrols;
    const [soldiers, six] = [
      singles.map((route) => new Soldier('onesoldier', route, strolls)),
      squads.map((route) => new Soldier('sixsoldier', route, strolls)),
    ];
    this.quiz = new QuizMarker(layer, six[0] as Soldier);
    this.talk = new SoldierTalk(layer, six, (soldier) => soldier !== six[0] || !this.quiz.isUp);
    for (const soldier of [...soldiers, ...six]) {
      standing.addWalker(soldier, soldier.route[0]?.[1] ?? 0).on('tap', () => this.talk.ask(soldier));
    }
  }

  open(): void {
    this.talk.open();
    this.updateQuiz();
  }

  close(): void {
    this.talk.close();
    this.quiz.close();
  }

  updateQuiz(): void {
    this.quiz.update();
    this.talk.giveWay();
  }
}
