const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const compilerRuntime = path.join(__dirname, 'src/ui/display/compilerRuntime.ts');

// The React Compiler keeps what components draw. Our own memory for it forgets when the language or a format changes.
config.resolver.resolveRequest = (context, moduleName, platform) =>
  moduleName === 'react/compiler-runtime' && context.originModulePath !== compilerRuntime
    ? { type: 'sourceFile', filePath: compilerRuntime }
    : context.resolveRequest(context, moduleName, platform);

module.exports = config;
