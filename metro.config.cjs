const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { licencesOf } = require('./scripts/licences.cjs');

const config = getDefaultConfig(__dirname);

/** Our own modules in place of others, by the name under which those are imported. Each says why. */
const replacements = {
  'react/compiler-runtime': path.join(__dirname, 'src/ui/display/compilerRuntime.ts'),
  '../../modules/useElementLayout': path.join(__dirname, 'src/ui/layout/useElementLayout.web.ts'),
};

config.resolver.resolveRequest = (context, moduleName, platform) => {
  const filePath = replacements[moduleName];
  return filePath && context.originModulePath !== filePath
    ? { type: 'sourceFile', filePath }
    : context.resolveRequest(context, moduleName, platform);
};

config.serializer.experimentalSerializerHook = ({ dependencies, transformOptions: { dev, platform } }) => {
  if (dev) return; // the development server's bundles come in pieces
  const folder = path.join(__dirname, 'dist/licences');
  mkdirSync(folder, { recursive: true });
  writeFileSync(path.join(folder, `${platform}.txt`), licencesOf(dependencies.keys()));
};

module.exports = config;
