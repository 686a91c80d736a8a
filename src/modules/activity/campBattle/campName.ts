import { App } from '#framework/App.ts';

const names = [4238, 20708, 20709, 20710];

/** Wei, Shu or Wu; 0 for none. */
export const campName = (camp: number): string => App.tr(names[camp] ?? 4238);
