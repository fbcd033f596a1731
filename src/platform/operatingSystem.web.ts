export const operatingSystem: string = 'web';
