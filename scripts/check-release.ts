/** Fails when a release bundle holds the way to the local Page service: `check-release.ts FOLDER…` */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Texts that only the development code has. Bytecode keeps its texts readable. */
const DEVELOPMENT_ONLY = ['pages\\.saltmere\\.test', 'pages.saltmere.test', '/local-facebook'];
/** Shows that the search can find anything. */
const IN_EVERY_BUILD = '/api/facebook';

for (const folder of process.argv.slice(2)) {
  const code = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(hbc|js)$/.test(file))
    .map((file) => readFileSync(join(folder, file), 'latin1'))
    .join('');
  if (!code.includes(IN_EVERY_BUILD)) throw new Error(`${folder} holds no bundle of the app.`);
  const found = DEVELOPMENT_ONLY.find((text) => code.includes(text));
  if (found) throw new Error(`The release bundle in ${folder} holds "${found}".`);
}
