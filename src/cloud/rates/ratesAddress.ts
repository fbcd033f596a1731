/** The public service of reference rates. The content policy of the served page lets requests through to this address. */
export const RATES_ADDRESS = 'https://api.frankfurter.dev/v2/rates';
