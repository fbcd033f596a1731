/**
 * `npm run pictures` takes the pictures of the README anew, `npm run pictures -- pages` those of every page, or of the
 * pages that are named after it.
 */
const [wanted = 'readme'] = process.argv.slice(2);
if (wanted !== 'readme' && wanted !== 'pages') throw new Error(`No pictures named ${wanted}: there are readme, pages.`);
await import(`./pictures/${wanted}.ts`);
