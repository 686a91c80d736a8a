import { expect, test, vi } from 'vitest';
import { resources } from '#engine/resource/ResourceManager.ts';
import { fetchAhead, rememberCity } from '#framework/start/fetchAhead.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { startClient } from './support/client.ts';
import { lordRecord } from './support/models.ts';

test('the buildings and the portrait of the last visit are fetched while the player logs in', async () => {
  await startClient({ account: 'mid' });
  // The landing stage, which has one look, lies in the city's sheet.
  const buildings = Object.values(modelOfCity().getAllBuilds()).flatMap(({ isCreated, showData }) =>
    isCreated && showData && /-\d$/.test(showData.buildImg) ? showData.buildImg : [],
  );
  const pictures = [...new Set([...buildings, AvatarConfig.getIconStr(lordRecord().icon)])];
  const files = Object.fromEntries(pictures.map((name) => [`${name}_webp`, { kind: 'image', url: `${name}.webp` }]));
  rememberCity();
  const lists: Readonly<Record<string, unknown>> = {
    'default.res.json': { files, pictures: {}, groups: { preload: [], home_build: [] } },
    'version.json': {},
  };
  const asked: string[] = [];
  vi.spyOn(resources.loader, 'fetchAhead').mockImplementation(async (url) => {
    const name = url.replace(/.*resource\/|\?.*/g, '');
    asked.push(name);
    return name in lists ? Response.json(lists[name]) : undefined;
  });
  await fetchAhead();
  expect(pictures.length).toBeGreaterThan(5);
  expect(asked).toEqual(expect.arrayContaining(Object.values(files).map(({ url }) => url)));
});
