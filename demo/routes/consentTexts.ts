import type { consentIds } from '../operator/accounts';
import type { LanguageCode } from '../operator/types';

type ConsentText = { summary: string; consentText: string };

export const consentTexts: Record<(typeof consentIds)[number], Record<LanguageCode, ConsentText>> = {
  PERSONALIZED: {
    en: {
      summary: 'Recommendations made for you',
      consentText: 'We use what you watch to suggest films, series and programmes that you may like.',
    },
    no: {
      summary: 'Anbefalinger tilpasset deg',
      consentText: 'Vi bruker det du ser på til å foreslå filmer, serier og programmer du kan like.',
    },
    sv: {
      summary: 'Rekommendationer för dig',
      consentText: 'Vi använder det du tittar på för att föreslå filmer, serier och program som du kan gilla.',
    },
    da: {
      summary: 'Anbefalinger til dig',
      consentText: 'Vi bruger det, du ser, til at foreslå film, serier og programmer, som du måske kan lide.',
    },
    fi: {
      summary: 'Sinulle valitut suositukset',
      consentText: 'Käytämme katseluhistoriaasi ehdottaaksemme elokuvia, sarjoja ja ohjelmia, joista voisit pitää.',
    },
  },
  INAPP_NEWS: {
    en: { summary: 'News in the app', consentText: 'We tell you in the app about new series, films and functions.' },
    no: { summary: 'Nyheter i appen', consentText: 'Vi forteller deg i appen om nye serier, filmer og funksjoner.' },
    sv: { summary: 'Nyheter i appen', consentText: 'Vi berättar i appen om nya serier, filmer och funktioner.' },
    da: { summary: 'Nyheder i appen', consentText: 'Vi fortæller dig i appen om nye serier, film og funktioner.' },
    fi: {
      summary: 'Uutiset sovelluksessa',
      consentText: 'Kerromme sovelluksessa uusista sarjoista, elokuvista ja toiminnoista.',
    },
  },
  INAPP_MARKETING: {
    en: { summary: 'Offers in the app', consentText: 'We show you offers on channels, rentals and subscriptions.' },
    no: { summary: 'Tilbud i appen', consentText: 'Vi viser deg tilbud på kanaler, leiefilm og abonnementer.' },
    sv: { summary: 'Erbjudanden i appen', consentText: 'Vi visar erbjudanden på kanaler, hyrfilm och abonnemang.' },
    da: { summary: 'Tilbud i appen', consentText: 'Vi viser dig tilbud på kanaler, lejefilm og abonnementer.' },
    fi: {
      summary: 'Tarjoukset sovelluksessa',
      consentText: 'Näytämme tarjouksia kanavista, vuokraelokuvista ja tilauksista.',
    },
  },
  INAPP_SURVEYS: {
    en: { summary: 'Surveys in the app', consentText: 'We may ask you now and then what you think of the service.' },
    no: {
      summary: 'Undersøkelser i appen',
      consentText: 'Vi kan av og til spørre deg hva du synes om tjenesten.',
    },
    sv: {
      summary: 'Undersökningar i appen',
      consentText: 'Vi kan ibland fråga dig vad du tycker om tjänsten.',
    },
    da: {
      summary: 'Undersøgelser i appen',
      consentText: 'Vi kan af og til spørge dig, hvad du synes om tjenesten.',
    },
    fi: { summary: 'Kyselyt sovelluksessa', consentText: 'Voimme joskus kysyä, mitä pidät palvelusta.' },
  },
};
