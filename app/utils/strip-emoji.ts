// Pictographs with their joiners and skin tones, flags, and keycaps. Digits, "#" and "*" are emoji only as part of a
// keycap.
const EMOJI =
  /[#*0-9]\uFE0F?\u20E3|[\u{1F1E6}-\u{1F1FF}]|(?![©®™])\p{Extended_Pictographic}|[\u{1F3FB}-\u{1F3FF}\u{E0020}-\u{E007F}\uFE0F\u20E3]|(?<=[\p{Extended_Pictographic}\uFE0F\u{1F3FB}-\u{1F3FF}])\u200D/gu;

/** Removes every emoji and keeps all other characters in order. */
export const stripEmoji = (text: string): string => text.replace(EMOJI, '');
