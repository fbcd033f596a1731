const { readdirSync, readFileSync } = require('node:fs');
const { dirname } = require('node:path');

const PACKAGE = /^.*[\\/]node_modules[\\/](?:@[^\\/]+[\\/])?[^\\/]+/;
/** The icon fonts, which lie among our own files, are cut out of the first two. The others start every bundle. */
const UNSEEN = ['@expo/vector-icons', '@expo-google-fonts/material-symbols', '@expo/cli', '@react-native/js-polyfills'];

/** The licences of all packages that some files belong to, and of the unseen. Whoever hands out the app has to add them. */
exports.licencesOf = (files) => {
  const folders = new Set(UNSEEN.map(folderOf));
  for (const file of files) for (const folder of file.match(PACKAGE) ?? []) folders.add(folder);
  return [...new Set([...folders].map(licenceOf))].sort().join('\n\n');
};

function folderOf(name) {
  return dirname(require.resolve(`${name}/package.json`, { paths: [__dirname, require.resolve('expo')] }));
}

function licenceOf(folder) {
  const { name, version, license, author, repository } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  const texts = readdirSync(folder).filter((file) => /^(licen[cs]e|notice)/i.test(file));
  const owner = author?.name ?? author ?? repository?.url ?? '';
  const said = texts.length > 0 ? texts.map((file) => readFileSync(`${folder}/${file}`, 'utf8').trim()) : [owner];
  return [`${name} ${version} (${license})`, ...said].join('\n\n');
}
