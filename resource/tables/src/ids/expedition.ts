// The Expedition's stages, in their order. No two in a row are fought on the same ground.
import { Grounds } from './battle.ts';
import type { People } from './monsters.ts';

const { field, siege, river, forest, snow, pass } = Grounds;
export const expeditionStages: [name: string, ground: string, people: People, leader?: string][] = [
  ['Border Post', field, 'rebels'],
  ['The Toll Bridge', river, 'rebels'],
  ['Smugglers’ Village', field, 'pirates', 'weiYan'],
  ['Goat Path', forest, 'rebels'],
  ['The Old Beacon', pass, 'guards'],
  ['Salt Lake Camp', river, 'xiliang', 'xiahouDun'],
  ['Caravan Rest', field, 'xiliang'],
  ['Wolf Ridge', forest, 'tribes'],
  ['Gate of the West', siege, 'guards', 'maChao'],
  ['Dry Riverbed', pass, 'xiliang'],
  ['The Sand Wall', siege, 'xiliang'],
  ['Moon Spring', river, 'tribes', 'jiangWei'],
  ['Ice Pass', snow, 'guards'],
  ['Eagle’s Nest', pass, 'xiliang'],
  ['The Last Lamp', siege, 'guards', 'luBu'],
];
