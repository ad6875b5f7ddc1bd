/** The dens of the junior programme in the order in which a youth passes through them. */
export const ADVENTURES_VALUE: Readonly<Record<string, number | undefined>> = {
  wren: 0,
  siskin: 1,
  finch: 2,
  heron: 3,
  osprey: 4,
  fennick: 5,
  lanternCrest: 5,
};

/** A required merit badge, or several of which one is enough. */
export type MeritBadgeSlot = number | readonly number[];

export interface LinkedMeritBadges {
  zenithMBRequired: number;
  totalMBRequired: number;
  /** The required badges by their letter, or null if any badge that the top rank requires counts. */
  zenithRequiredOrder: Readonly<Record<string, MeritBadgeSlot>> | null;
}

const beacon: LinkedMeritBadges = { zenithMBRequired: 4, totalMBRequired: 6, zenithRequiredOrder: null };
const keystone: LinkedMeritBadges = { zenithMBRequired: 3, totalMBRequired: 5, zenithRequiredOrder: null };
const WATER_OR_ROAD = [116, 62, 35];

const zenithWithCooking: LinkedMeritBadges = {
  zenithMBRequired: 13,
  totalMBRequired: 21,
  zenithRequiredOrder: {
    a: 51,
    b: 24,
    c: 25,
    d: 26,
    e: 30,
    f: 33,
    g: 84,
    h: [42, 72],
    i: [46, 142],
    j: 85,
    k: WATER_OR_ROAD,
    l: 20,
    m: 47,
  },
};

/** The merit badges needed for a rank, by the rank's short name and the id of its version. */
export const linkedMeritBadgesConfig: Readonly<Record<string, Readonly<Record<string, LinkedMeritBadges | undefined>> | undefined>> = {
  beacon: { 5: beacon, 23: beacon, 40: beacon },
  keystone: { 6: keystone, 24: keystone, 41: keystone },
  zenith: {
    7: {
      zenithMBRequired: 12,
      totalMBRequired: 21,
      zenithRequiredOrder: {
        a: 51,
        b: 24,
        c: 25,
        d: 26,
        e: 30,
        f: 84,
        g: [42, 72],
        h: 46,
        i: 85,
        j: WATER_OR_ROAD,
        k: 20,
        l: 47,
      },
    },
    27: {
      zenithMBRequired: 12,
      totalMBRequired: 21,
      zenithRequiredOrder: {
        a: 51,
        b: 24,
        c: 25,
        d: 26,
        e: 30,
        f: 84,
        g: [42, 72],
        h: [46, 142],
        i: 85,
        j: WATER_OR_ROAD,
        k: 20,
        l: 47,
      },
    },
    25: zenithWithCooking,
    42: zenithWithCooking,
    73: {
      zenithMBRequired: 14,
      totalMBRequired: 32,
      zenithRequiredOrder: {
        a: 51,
        b: 24,
        c: 25,
        d: 154,
        e: 26,
        f: 30,
        g: 33,
        h: 84,
        i: [42, 72],
        j: [46, 142],
        k: 85,
        l: WATER_OR_ROAD,
        m: 20,
        n: 47,
      },
    },
  },
};
