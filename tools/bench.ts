import { benchAdvancements } from './bench/advancements';

benchAdvancements();
