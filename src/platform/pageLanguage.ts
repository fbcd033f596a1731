/** Phones take the language of their screen readers from the device. */
export function setPageLanguage(_language: string, _direction: 'ltr' | 'rtl'): void {}
