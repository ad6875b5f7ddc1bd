import { buildWeb, ensureInstalled } from './prepare.mjs';

ensureInstalled();
buildWeb();
