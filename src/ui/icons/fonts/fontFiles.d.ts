declare module '*.ttf' {
  const file: import('../../../platform/fonts').FontFile;
  export default file;
}
