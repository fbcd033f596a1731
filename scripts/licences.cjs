const { readdirSync, readFileSync } = require('node:fs');

const PACKAGE = /^.*[\\/]node_modules[\\/](?:@[^\\/]+[\\/])?[^\\/]+/;
/** The icon fonts are cut out of these, and lie among our own files. */
const FONTS = ['@expo/vector-icons', '@expo-google-fonts/material-symbols'];

/** The licences of all packages that some files belong to, and of the fonts. Whoever hands out the app has to add them. */
exports.licencesOf = (files) => {
  const folders = new Set(FONTS.map((name) => `${__dirname}/../node_modules/${name}`));
  for (const file of files) for (const folder of file.match(PACKAGE) ?? []) folders.add(folder);
  return [...folders].map(licenceOf).sort().join('\n\n');
};

function licenceOf(folder) {
  const { name, version, license, author, repository } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  const texts = readdirSync(folder).filter((file) => /^(licen[cs]e|notice)/i.test(file));
  const owner = author?.name ?? author ?? repository?.url ?? '';
  const said = texts.length > 0 ? texts.map((file) => readFileSync(`${folder}/${file}`, 'utf8').trim()) : [owner];
  return [`${name} ${version} (${license})`, ...said].join('\n\n');
}
