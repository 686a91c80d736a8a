import { HeroPicker } from './HeroPicker.ts';

export class SelectHeroView extends HeroPicker {}
