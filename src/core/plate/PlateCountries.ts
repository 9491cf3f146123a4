/** The codes in the band of a foreign plate, with the country's Turkish name. */
const countries: ReadonlyMap<string, string> = new Map([
  ['D', 'Almanya'],
  ['BG', 'Bulgaristan'],
  ['GR', 'Yunanistan'],
  ['GE', 'Gürcistan'],
  ['AZ', 'Azerbaycan'],
  ['IR', 'İran'],
  ['RO', 'Romanya'],
  ['UA', 'Ukrayna'],
  ['RUS', 'Rusya'],
  ['NL', 'Hollanda'],
  ['F', 'Fransa'],
  ['I', 'İtalya'],
  ['GB', 'Birleşik Krallık'],
  ['A', 'Avusturya'],
  ['B', 'Belçika'],
  ['CH', 'İsviçre'],
  ['S', 'İsveç'],
  ['DK', 'Danimarka'],
  ['N', 'Norveç'],
  ['PL', 'Polonya'],
  ['CZ', 'Çekya'],
  ['H', 'Macaristan'],
  ['SRB', 'Sırbistan'],
  ['MK', 'Kuzey Makedonya'],
  ['AL', 'Arnavutluk'],
  ['BIH', 'Bosna-Hersek'],
  ['RKS', 'Kosova'],
  ['MD', 'Moldova'],
  ['AM', 'Ermenistan'],
  ['IRQ', 'Irak'],
  ['SYR', 'Suriye'],
  ['KZ', 'Kazakistan'],
  ['UZ', 'Özbekistan'],
  ['TM', 'Türkmenistan'],
  ['KS', 'Kırgızistan'],
  ['E', 'İspanya'],
  ['P', 'Portekiz'],
  ['CY', 'Kıbrıs'],
]);

const otherSpellings: ReadonlyMap<string, string> = new Map([
  ['DE', 'D'],
  ['RU', 'RUS'],
  ['UK', 'GB'],
]);

export const PlateCountries = {
  /** The band's code behind a spelling of it; none when no country has it. */
  normalizeCode(text: string): string | undefined {
    const code = text.trim().toUpperCase();
    return code === 'TR' || countries.has(code) ? code : otherSpellings.get(code);
  },
};
