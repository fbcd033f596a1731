declare module '*.ttf' {
  const file: import('../platform/fontsContract').FontFile;
  export default file;
}

declare module '*.png' {
  const picture: import('react-native').ImageSourcePropType;
  export default picture;
}

declare module '*.svg' {
  const drawing: import('react-native').ImageSourcePropType;
  export default drawing;
}
