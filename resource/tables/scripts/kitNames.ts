// The names of all pictures, animations and sounds, from the sources that make them: nothing is drawn for this.
interface Named {
  name: string;
}
interface Piece {
  file: string;
  isMusic: boolean;
}
// By a path that the compiler does not follow: the other kits have types of their own.
const load = (file: string) => import(new URL(`../../${file}`, import.meta.url).href);

export async function kitNames(): Promise<Record<'pictures' | 'animations' | 'sounds', string[]>> {
  const { allPictures } = await load('art/src/pictures.ts');
  const { namedPictures } = await load('art/names/all.ts');
  const { animationNames } = await load('art/animations/all.ts');
  const { parts, piecesOf } = await load('sound/src/pieces.ts');
  const pictures: Named[] = [...allPictures(), ...Object.values<Named[]>(namedPictures()).flat()];
  // Without the music: played as an effect, nothing would end it.
  const sounds: Piece[] = (await Promise.all(parts.map(piecesOf))).flat().filter(({ isMusic }: Piece) => !isMusic);
  return {
    pictures: pictures.map(({ name }) => name),
    animations: Object.values<string[]>(animationNames()).flat(),
    sounds: sounds.map(({ file }) => `${file}_mp3`),
  };
}
