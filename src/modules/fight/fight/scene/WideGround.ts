import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { FightConfig } from '../FightConfig.ts';

/** The ground that every window shows, and the one that wide windows show round it. */
export const ground = { x: -180, y: -520, width: 1000, height: 2200 };
const wide = { x: -1920, y: -400, width: 4480, height: 2000 };
/** On a phone whose browser shows its bars the camera only begins a little nearer: its memory is short. */
export const isWindowWide = () =>
  App.StageUtils.isOverIpa && App.StageUtils.getWidth() > ground.width * FightConfig.startScale;
/** All that this window can show. */
export const groundInSight = () => (isWindowWide() ? wide : ground);

/** What lies to the left and to the right of a battle's ground. Only a desktop's wide window loads its picture. */
export class WideGround extends Image {
  private beside = '';

  constructor() {
    super();
    assign<WideGround>(this, wide);
    const stage = App.StageUtils.getStage();
    this.on('added', () => stage.on('resize', this.look, this));
    this.on('removed', () => stage.off('resize', this.look, this));
  }

  get sides(): string {
    return this.beside;
  }
  set sides(name: string) {
    this.beside = name;
    this.look();
  }

  private look(): void {
    this.source = isWindowWide() ? this.beside : '';
  }
}
