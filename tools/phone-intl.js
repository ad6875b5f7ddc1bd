// Hermes, the phones' JavaScript engine, lacks these parts. Without them, tests find code that would only fail on phones.
for (const name of ['PluralRules', 'Locale', 'ListFormat', 'DisplayNames', 'RelativeTimeFormat', 'Segmenter']) delete Intl[name];
