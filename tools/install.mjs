/*
 * Runs the installation step of prepare.mjs as a command of its own.
 */
import { ensureInstalled } from './prepare.mjs';

ensureInstalled();
