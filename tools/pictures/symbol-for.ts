/*
 * Gives every id of a family a symbol in two passes. The first lowercases the name and takes the
 * symbol of the first matching row in the ordered pattern list. The second hands the symbols that
 * no name claimed to the ids still without one, walking through the symbol list in large steps.
 * The first pass has to be complete before the second starts, because it decides which symbols are
 * left over. Nothing is random or stored, so the same ids, names and symbol list give the same
 * result on every run.
 */
import { symbols, type SymbolName } from './symbols';

/** The first match wins, so specific words come before general ones. */
const words: readonly (readonly [RegExp, SymbolName])[] = [
  [/living heritage/, 'hourglass'], [/farm animals/, 'rooster'], [/architecture/, 'arch'], [/bugling/, 'trumpet'], [/collections/, 'stamp'], [/fingerprint/, 'magnifier'], [/fly fishing/, 'fishingFly'], [/inventing/, 'gear'],
  [/^law$/, 'gavel'], [/veterinary/, 'medicalCross'], [/^medicine/, 'stethoscope'], [/metalwork/, 'hammer'], [/motorboat/, 'dinghy'], [/^music$/, 'musicNote'], [/nuclear/, 'atom'], [/^painting/, 'brush'], [/^pets/, 'paw'], [/plumbing/, 'plumbing'],
  [/^pottery/, 'potterWheel'], [/paper making/, 'scroll'], [/^radio/, 'radio'], [/railway/, 'trainTrack'], [/reptile/, 'turtle'], [/rifle/, 'target'], [/clay target/, 'crosshair'], [/^rowing/, 'oars'], [/^selling/, 'chart'],
  [/trevana heritage/, 'scout'], [/study skills|academy/, 'graduate'], [/sculpture/, 'bust'], [/snow sports/, 'ski'], [/soil and water/, 'soil'], [/^sports/, 'ball'], [/road safety/, 'trafficLight'], [/woodwork/, 'saw'], [/welding/, 'weldingMask'],
  [/search and rescue|steward/, 'vest'], [/mining/, 'cave'], [/animation/, 'film'], [/moon watch/, 'night'], [/strong bridges/, 'bridge'], [/whirligig/, 'kite'], [/post office/, 'letter'], [/spin and/, 'spinningTop'], [/cardboard fleet/, 'raft'],
  [/market stall|money/, 'coins'], [/grain to bread|shared table/, 'basket'], [/magnet/, 'magnet'], [/pilgrim|first steps/, 'tracks'], [/open door/, 'key'], [/quiet light/, 'lantern'], [/festival/, 'balloon'], [/songs of/, 'musicNote'], [/caring visitor/, 'heart'],
  [/keeper of the house/, 'house'], [/open house/, 'townhouse'], [/handshake/, 'handshake'], [/workplace safety/, 'hardHat'], [/clear words|good listener/, 'speech'], [/team builder/, 'cups'], [/green workplace/, 'leaf'], [/digital tools|online fraud/, 'laptop'],
  [/language/, 'globe'], [/field trip/, 'map'], [/problem solver/, 'lightbulb'], [/record keeper/, 'clipboard'], [/fair work|fair treatment/, 'scales'], [/career guide/, 'signpost'], [/behind the scenes/, 'masks'], [/first on the scene/, 'firstAidKit'],
  [/evidence/, 'tracks'], [/missing person/, 'binoculars'], [/calm voice/, 'dove'],
  [/belonging/, 'puzzle'], [/space exploration/, 'rocket'], [/earth rocks/, 'volcano'], [/leap and run/, 'ball'], [/^exploration/, 'spyglass'], [/promise at home/, 'heart'], [/fennick fitness/, 'basketball'], [/first responder/, 'stethoscope'],
  [/lantern of service/, 'lantern'], [/camper in the crest/, 'axe'], [/social services/, 'handshake'], [/world friendship/, 'globe'], [/fire and emergency/, 'fireHelmet'], [/historic path/, 'arch'], [/post leader/, 'leader'], [/skills challenge/, 'puzzle'],
  [/crime prevention service/, 'magnifier'], [/young professional/, 'pen'], [/patrol observer/, 'whistle'], [/career discovery/, 'eye'],
  [/first aid|first responder|help is near|health care/, 'firstAidKit'], [/healthy unit/, 'apple'], [/lifesav/, 'lifebuoy'],
  [/chaplain|duty to faith|council fire/, 'candle'], [/promise at home/, 'house'], [/duty and dreams/, 'dove'], [/messenger of peace/, 'dove'],
  [/archery|bow/, 'bow'], [/slingshot/, 'slingshot'], [/bb gun/, 'crosshair'], [/shooting sports/, 'shootingEmblem'],
  [/fit to fly/, 'runningShoe'], [/first flight/, 'nest'], [/our nest/, 'house'], [/strong wings/, 'dumbbell'], [/fitness/, 'dumbbell'],
  [/team finch/, 'finch'], [/finches in the wild/, 'magnifier'], [/under the wing/, 'safeShield'], [/air of the heron/, 'paperPlane'],
  [/honour/, 'honour'], [/heron.s pond/, 'heronPond'], [/by the water/, 'frog'], [/paw prints/, 'pawTrail'], [/paws for action/, 'paw'],
  [/hop, skip|leap and run/, 'jumping'], [/puddle/, 'drop'], [/muddy boots/, 'boot'], [/my street/, 'townhouse'], [/story blanket/, 'quilt'],
  [/tiny gardener|kitchen garden/, 'sprout'], [/garden/, 'gardenTools'], [/rattle/, 'rattle'], [/drum/, 'drum'], [/music around/, 'guitar'], [/sound of/, 'musicNote'],
  [/shadow theatre/, 'masks'], [/paper engineer/, 'scissors'], [/night eyes/, 'owl'], [/night sky/, 'night'], [/kitchen helper/, 'chef'], [/camp chef/, 'pot'], [/cast iron/, 'pan'], [/cook/, 'pot'],
  [/games of the world/, 'dice'], [/game design/, 'gamepad'], [/ready, steady/, 'whistle'], [/good neighbour/, 'bridgeOfHands'], [/bridge of generations/, 'bridgeOfHands'],
  [/code breakers/, 'key'], [/signs, signals/, 'semaphore'], [/signal tower/, 'tower'], [/pedal|cycl/, 'bicycle'], [/maker/, 'toolsCrossed'],
  [/fix-it|home repair/, 'paintRoller'], [/build it/, 'hammer'], [/osprey camp/, 'tent'], [/heritage camp/, 'scroll'], [/century camp/, 'laurelStar'], [/family camp/, 'family'], [/camper in the crest/, 'lantern'], [/camping/, 'tent'],
  [/eyes open/, 'eye'], [/friend/, 'friends'], [/fellowship/, 'helpingHands'], [/map hunter/, 'map'], [/orienteer/, 'compass'], [/geocach/, 'treasure'], [/historic path/, 'signpost'], [/exploration/, 'globe'], [/explorer/, 'binoculars'],
  [/robot/, 'robot'], [/stronger together/, 'handshake'], [/community, my say/, 'megaphone'], [/community builder/, 'bricks'], [/into the woods/, 'forest'], [/orchard/, 'apple'], [/movie/, 'film'], [/aquanaut/, 'submarine'],
  [/scouting ahead/, 'spyglass'], [/trail ready/, 'backpack'], [/trail keeper/, 'signpost'], [/mile walker/, 'tracks'], [/fifty mile/, 'mountains'], [/backpacking/, 'backpack'], [/hiking/, 'boot'],
  [/lantern of service/, 'helpingHands'], [/sharp and careful/, 'knife'], [/wood carv/, 'carving'], [/patrol spirit/, 'flag'], [/patrol observer/, 'policeStar'], [/patrol leader/, 'starAward'], [/knots that|rope walker/, 'ropework'], [/long service knot/, 'hourglass'], [/trainer/, 'graduate'],
  [/earth rocks|fossil/, 'fossil'], [/geology/, 'gem'], [/wide world/, 'globe'], [/world friendship/, 'globe'], [/keep calm|emergency/, 'bandage'], [/marble/, 'marbleRun'], [/looking back/, 'hourglass'], [/salt and sand/, 'shell'], [/tower of cups/, 'cups'], [/collector/, 'stamp'], [/coin collect/, 'coinStar'],
  [/quiet hand/, 'helpingHands'], [/clean water/, 'drop'], [/story keeper/, 'book'], [/winter/, 'snowflake'], [/ship.s bell/, 'bell'], [/crew compass/, 'compass'], [/swimmer.s wave/, 'wave'], [/swim/, 'swimmer'], [/good turn/, 'heart'], [/reading lantern/, 'lantern'], [/reading/, 'books'], [/founder/, 'trophy'],
  [/cyber safety badge \(/, 'phone'], [/cyber/, 'locked'], [/wild places/, 'deer'], [/wildlife|fish/, 'fish'], [/scientist/, 'flask'], [/outdoor ethics/, 'leaf'], [/water ready/, 'lifebuoy'],
  [/cultures of the world|belonging/, 'quilt'], [/archaeo/, 'pottery'], [/public speaking/, 'microphone'], [/graphic arts/, 'pencilRuler'], [/astronomy/, 'telescope'], [/automotive/, 'car'], [/aviation/, 'plane'], [/basket/, 'basket'], [/bird/, 'siskin'], [/canoe/, 'canoe'], [/chemistry/, 'flask'],
  [/citizenship in the community/, 'townhouse'], [/nation/, 'flag'], [/citizenship in the world/, 'globe'], [/climb/, 'carabiner'], [/communication/, 'speech'], [/crime prevention/, 'locked'], [/disabilit/, 'inclusion'], [/dog/, 'dog'], [/electricity/, 'plug'], [/electronic/, 'chip'], [/digital/, 'phone'], [/programming/, 'laptop'],
  [/engineering and tech/, 'gear'], [/engines/, 'propeller'], [/engineering/, 'crane'], [/entrepreneur/, 'lightbulb'], [/environment/, 'worldTree'], [/sustain/, 'recycling'], [/family life/, 'family'], [/fire safety/, 'flame'], [/fire and/, 'fireHelmet'], [/forest/, 'forest'], [/genealogy|roots/, 'familyTree'],
  [/horse/, 'horse'], [/leather/, 'leather'], [/mammal/, 'deer'], [/^nature/, 'butterfly'], [/ocean/, 'deepSea'], [/management/, 'coins'], [/photo/, 'camera'], [/pioneering/, 'bridge'], [/traffic/, 'trafficLight'], [/^safety/, 'hardHat'], [/space/, 'rocket'], [/weather/, 'weather'], [/survival/, 'campfire'], [/chess/, 'chess'], [/kayak/, 'kayak'],
  [/arts and humanities/, 'masks'], [/^art$/, 'palette'], [/business/, 'briefcase'], [/law and gov/, 'capitol'], [/law enforce/, 'policeStar'], [/social serv/, 'helpingHands'], [/skilled trades/, 'wrench'], [/career discovery/, 'magnifier'], [/young professional/, 'briefcase'], [/post leader/, 'starAward'], [/skills challenge/, 'trophy'], [/science/, 'atom'],
  [/sailing/, 'sailboat'], [/paddle/, 'canoe'], [/vessel maintenance/, 'paintRoller'], [/vessels/, 'ship'], [/racing/, 'regatta'], [/specialty/, 'shipWheel'], [/ropework/, 'ropework'], [/maritime/, 'anchor'], [/coast aux/, 'lifebuoy'], [/squadron/, 'pennants'], [/scuba/, 'snorkel'], [/leadership/, 'starAward'], [/award/, 'medalRibbon'],
];

/** The symbol that fits the name, if there is one. */
const namedSymbol = (name: string): SymbolName | undefined => words.find(([pattern]) => pattern.test(name.toLowerCase()))?.[1];

/**
 * Chooses symbols for a whole family, by name where possible. The others get the symbols that are left, in a fixed order, so
 * that neighbours never look alike.
 */
export const symbolsFor = (ids: readonly number[], names: ReadonlyMap<number, string>): Map<number, SymbolName> => {
  // Filled in two passes, so its entries come with the matched ids first and the others after
  // them, not in the order of `ids`. Every entry of `ids` ends up as a key, and an empty list
  // gives an empty map.
  const chosen = new Map<number, SymbolName>();
  for (const id of ids) {
    // Patterns match anywhere in the name unless they carry ^ or $, and the earliest row decides.
    // 'Fly Fishing' stops at the fishingFly row near the top, while 'Fishing' runs on to the later
    // row for wildlife and fish. A general pattern placed too high therefore takes names away from
    // the rows below it. An id that has no entry in `names` ends up without a match.
    const symbol = namedSymbol(names.get(id) ?? '');
    // Leaving the id out of the map is what marks it for the second pass. Matches are not compared
    // with each other, so 'Fishing' and 'Wildlife' would both get fish.
    if (symbol) chosen.set(id, symbol);
  }
  // Needs the finished first pass: built earlier, it would miss symbols claimed by later ids, and
  // the second pass could hand those out again. It is not updated afterwards; among the leftovers,
  // the stepping below is what prevents repeats.
  const taken = new Set(chosen.values());
  // The keys come in the order in which `symbols` defines them, which keeps the choice repeatable.
  // Adding, removing or moving a symbol can therefore change the pictures of many ids that no
  // pattern matches.
  const all = Object.keys(symbols) as SymbolName[];
  // Keeps the order of `all`. When a new pattern claims one of these symbols, the list gets
  // shorter, and the remainder below moves for the other unmatched ids as well.
  const left = all.filter((name) => !taken.has(name));
  // Used once the leftovers run out. With more than 20 of them, each stands in the pool twice, in
  // front and again inside `all`, so it comes round more often than a claimed symbol. With 20 or
  // fewer, each symbol is in the pool once. Either way the pool has entries even when nothing is
  // left over.
  const pool = left.length > 20 ? [...left, ...all] : all;
  // A step without a common divisor uses every symbol before one repeats.
  ids.filter((id) => !chosen.has(id)).forEach((id, index) => {
    // `index` counts only the unmatched ids, because the filter has finished before the loop
    // starts. With 50 symbols left, indexes 0 to 49 draw from `left` and index 50 is the first to
    // draw from `pool`, where the count runs on instead of starting again at 0.
    const round = index < left.length ? left : pool;
    // 37 is prime, so the step reaches every place of a list whose length is not a multiple of 37.
    // With 50 symbols left, indexes 0, 1, 2 and 3 take places 0, 37, 24 and 11, so neighbouring
    // ids draw from distant parts of the list. The fallback applies only if `symbols` has no keys
    // at all.
    chosen.set(id, round[(index * 37) % round.length] ?? 'starAward');
  });
  return chosen;
};
