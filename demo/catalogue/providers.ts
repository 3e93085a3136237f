/** Services whose content the operator shows. Their ids are numbers as texts, like in the items. */
export type Provider = { id: string; name: string; showLogo: boolean; colour: string; partnerId?: string };

export const providers: Provider[] = [
  { id: '1', name: 'Norrsken', showLogo: false, colour: '#fd6100' },
  { id: '2', name: 'Fjordkino', showLogo: true, colour: '#3fb8c9', partnerId: 'fjordkino' },
  { id: '3', name: 'Granskog', showLogo: true, colour: '#6fbf73' },
  { id: '4', name: 'Måneby', showLogo: true, colour: '#a98bf0', partnerId: 'maneby' },
];
