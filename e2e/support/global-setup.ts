/*
 * Builds the web app once, before any test runs.
 */
import { buildForWeb } from './web-build';

export default buildForWeb;
