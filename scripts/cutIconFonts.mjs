// Cuts the icon fonts down to the glyphs that the app draws. Run it after a change of the glyph tables.
import { readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';
import { materialGlyphs, outlineGlyphs } from '../src/ui/icons/glyphs.ts';

const fonts = [
  {
    source: '@expo-google-fonts/material-symbols/400Regular/MaterialSymbols_400Regular.ttf',
    glyphs: materialGlyphs,
    target: 'MaterialSymbols_400Regular.ttf',
  },
  {
    source: '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf',
    glyphs: outlineGlyphs,
    target: 'Ionicons.ttf',
  },
];

for (const { source, glyphs, target } of fonts) {
  const whole = await readFile(fileURLToPath(import.meta.resolve(source)));
  const characters = String.fromCodePoint(...Object.values(glyphs));
  // Without the ligatures: they would bring back the letters of every icon name.
  const cut = await subsetFont(whole, characters, {
    targetFormat: 'truetype',
    noLayoutClosure: true,
    keepFeatures: [],
  });
  await writeFile(new URL(`../src/ui/icons/fonts/${target}`, import.meta.url), cut);
  console.log(`${target}: ${Object.keys(glyphs).length} glyphs, ${cut.length} bytes`);
}
