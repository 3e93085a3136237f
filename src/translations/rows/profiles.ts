import type { TextRow, TextRows } from './textRow';

const AGE_LEVELS = [0, 6, 7, 9, 11, 12, 15, 16, 18];
const KIDS_AGE_LEVELS = [0, 6, 7, 9, 11, 12, 15];

const nothingAbove = (age: number): TextRow => [
  `Does not display content with an age rating higher than ${age} years.`,
  `Viser ikke innhold med høyere aldersgrense enn ${age} år.`,
  `Visar inte innehåll med högre åldersgräns än ${age} år.`,
  `Viser ikke indhold med en højere aldersgrænse end ${age} år.`,
  `Ei näytä sisältöä, jonka ikäraja on yli ${age} vuotta.`,
];

function contentDescription(age: number): TextRow {
  if (age === 0)
    return [
      'Displays content suitable for everyone.',
      'Viser innhold som passer for alle.',
      'Visar innehåll som passar alla.',
      'Viser indhold, der er egnet for alle.',
      'Näyttää kaikille sopivan sisällön.',
    ];
  if (age === 18)
    return [
      'Displays all content.',
      'Viser alt innhold.',
      'Visar allt innehåll.',
      'Viser alt indhold.',
      'Näyttää kaiken sisällön.',
    ];
  return nothingAbove(age);
}

function ageLevel(age: number): TextRows {
  const shown = age === 0 ? 'A' : `${age}`;
  return {
    [`PROFILE_AGE_RATING_LIMIT_${age}_LABEL`]: `${age}`,
    [`PROFILE_AGE_RATING_LIMIT_${age}_TEXT`]: shown,
    [`PROFILE_AGE_RATING_LIMIT_${age}_CONTENT_TITLE`]: shown,
    [`PROFILE_AGE_RATING_LIMIT_${age}_CONTENT_DESCRIPTION`]: contentDescription(age),
    [`PROFILE_AGE_RATING_LIMIT_SELECTION_${age}_TEXT`]: shown,
  };
}

export function kidsContentDescription(age: number): TextRow {
  return age === 0
    ? [
        'Selecting this option will show all content rated A or equivalent, as well as content without age ratings',
        'Når du velger dette, vises alt innhold som er merket A eller tilsvarende, og innhold uten aldersgrense',
        'När du väljer det här visas allt innehåll märkt A eller motsvarande samt innehåll utan åldersgräns',
        'Når du vælger dette, vises alt indhold mærket A eller tilsvarende samt indhold uden aldersgrænse',
        'Tämä valinta näyttää kaiken A-merkityn tai vastaavan sisällön sekä sisällön, jolla ei ole ikärajaa',
      ]
    : [
        `When you select this option, all content rated ${age} or lower will be shown.`,
        `Når du velger dette, vises alt innhold med aldersgrense ${age} eller lavere.`,
        `När du väljer det här visas allt innehåll med åldersgräns ${age} eller lägre.`,
        `Når du vælger dette, vises alt indhold med aldersgrænse ${age} eller lavere.`,
        `Tämä valinta näyttää kaiken sisällön, jonka ikäraja on ${age} tai vähemmän.`,
      ];
}

function kidsAgeLevel(age: number): TextRows {
  const settingsTitle: TextRow =
    age === 0
      ? [
          'Displays content suitable for everyone',
          'Viser innhold som passer for alle',
          'Visar innehåll som passar alla',
          'Viser indhold, der er egnet for alle',
          'Näyttää kaikille sopivan sisällön',
        ]
      : nothingAbove(age);
  return {
    [`PROFILE_AGE_RATING_LIMIT_KIDS_${age}_TEXT`]: `${age}`,
    [`PROFILE_AGE_RATING_LIMIT_KIDS_${age}_CONTENT_TITLE`]: age === 0 ? 'A' : `${age}`,
    [`PROFILE_AGE_RATING_LIMIT_KIDS_${age}_CONTENT_DESCRIPTION`]: kidsContentDescription(age),
    ...(age < 15 && { [`PROFILE_AGE_RATING_LIMIT_KIDS_SETTINGS_${age}_CONTENT_TITLE`]: settingsTitle }),
  };
}

const PIN: TextRows = {
  PIN_ENTRY_SCREEN_TITLE: ['Enter PIN', 'Skriv inn PIN-kode', 'Ange pinkod', 'Indtast pinkode', 'Anna PIN-koodi'],
  PIN_ENTRY_SCREEN_BODY: [
    'Please enter your PIN code to confirm.',
    'Skriv inn PIN-koden din for å bekrefte.',
    'Ange din pinkod för att bekräfta.',
    'Indtast din pinkode for at bekræfte.',
    'Vahvista antamalla PIN-koodisi.',
  ],
  PIN_ENTRY_SCREEN_RE_ENTER_TITLE: [
    'Re-enter PIN',
    'Skriv inn PIN-koden på nytt',
    'Ange pinkoden igen',
    'Indtast pinkoden igen',
    'Anna PIN-koodi uudelleen',
  ],
  PIN_ENTRY_SCREEN_RE_ENTER_BODY: [
    'The PIN you entered did not match, please try again',
    'PIN-koden stemmer ikke, prøv igjen',
    'Pinkoden stämmer inte, försök igen',
    'Pinkoden passer ikke, prøv igen',
    'PIN-koodi ei täsmää, yritä uudelleen',
  ],
  PIN_ENTRY_SCREEN_RE_ENTER_HINT: [
    'You have entered an incorrect PIN too many times. Once the countdown reaches zero, you can try again.',
    'Du har skrevet feil PIN-kode for mange ganger. Når nedtellingen er ferdig, kan du prøve igjen.',
    'Du har angett fel pinkod för många gånger. När nedräkningen är klar kan du försöka igen.',
    'Du har indtastet forkert pinkode for mange gange. Når nedtællingen er færdig, kan du prøve igen.',
    'Olet antanut väärän PIN-koodin liian monta kertaa. Voit yrittää uudelleen, kun aika on kulunut loppuun.',
  ],
  PIN_ENTRY_SCREEN_BLOCKED_TITLE: [
    'Invalid PIN code',
    'Ugyldig PIN-kode',
    'Ogiltig pinkod',
    'Ugyldig pinkode',
    'Virheellinen PIN-koodi',
  ],
  PIN_ENTRY_SCREEN_BLOCKED_BODY: [
    'You have entered an incorrect PIN 3 times. Please try again in 5 minutes.',
    'Du har skrevet feil PIN-kode 3 ganger. Prøv igjen om 5 minutter.',
    'Du har angett fel pinkod 3 gånger. Försök igen om 5 minuter.',
    'Du har indtastet forkert pinkode 3 gange. Prøv igen om 5 minutter.',
    'Olet antanut väärän PIN-koodin 3 kertaa. Yritä uudelleen 5 minuutin kuluttua.',
  ],
};

const SELECTION: TextRows = {
  PROFILE_PROFILE_SELECTION_TITLE: ["Who's watching?", 'Hvem ser på?', 'Vem tittar?', 'Hvem ser med?', 'Kuka katsoo?'],
  PROFILE_PROFILE_SELECTION_DESCRIPTION: [
    "Choose who's watching or add a new profile.",
    'Velg hvem som ser på, eller legg til en ny profil.',
    'Välj vem som tittar eller lägg till en ny profil.',
    'Vælg, hvem der ser med, eller tilføj en ny profil.',
    'Valitse katsoja tai lisää uusi profiili.',
  ],
  PROFILE_PROFILE_SELECTION_FIRST_TIME_TITLE: [
    'Profiles is available to you!',
    'Nå kan du bruke profiler!',
    'Nu kan du använda profiler!',
    'Nu kan du bruge profiler!',
    'Profiilit ovat nyt käytössäsi!',
  ],
  PROFILE_PROFILE_SELECTION_FIRST_TIME_DESCRIPTION: [
    'Each family member, including Kids, can now enjoy a personalised experience. Click on the left profile to continue - or create more new profiles.',
    'Alle i familien, også barna, kan nå få sin egen opplevelse. Trykk på profilen til venstre for å fortsette - eller opprett flere profiler.',
    'Alla i familjen, även barnen, kan nu få en egen upplevelse. Tryck på profilen till vänster för att fortsätta - eller skapa fler profiler.',
    'Alle i familien, også børnene, kan nu få deres egen oplevelse. Tryk på profilen til venstre for at fortsætte - eller opret flere profiler.',
    'Jokainen perheenjäsen, myös lapset, saa nyt oman katselukokemuksen. Jatka valitsemalla vasemmanpuoleinen profiili - tai luo lisää profiileja.',
  ],
  PROFILE_PROFILE_SELECTION_ADD_PROFILE: [
    'Add profile',
    'Legg til profil',
    'Lägg till profil',
    'Tilføj profil',
    'Lisää profiili',
  ],
  PROFILE_PROFILE_SELECTION_MANAGE_BUTTON: [
    'Manage profiles',
    'Administrer profiler',
    'Hantera profiler',
    'Administrer profiler',
    'Hallitse profiileja',
  ],
  PROFILE_PROFILE_REMEMBER_MY_PROFILE_TOGGLE: [
    'Always start with this profile',
    'Start alltid med denne profilen',
    'Starta alltid med den här profilen',
    'Start altid med denne profil',
    'Aloita aina tällä profiililla',
  ],
  PROFILE_PROFILE_TYPE_OWNER: ['Owner', 'Eier', 'Ägare', 'Ejer', 'Omistaja'],
  PROFILE_PROFILE_TYPE_STANDARD: ['Standard', 'Standard', 'Standard', 'Standard', 'Tavallinen'],
  PROFILE_NAME_FOR_NO_PROFILE_ICON: ['No profile', 'Ingen profil', 'Ingen profil', 'Ingen profil', 'Ei profiilia'],
};

const FORMS: TextRows = {
  PROFILES_ADD_NEW_PROFILE_TITLE: ['New profile', 'Ny profil', 'Ny profil', 'Ny profil', 'Uusi profiili'],
  PROFILES_ADD_NEW_PROFILE_DESCRIPTION: [
    'Choose a name for the profile and whether you want it to be in kids mode.',
    'Velg et navn på profilen og om den skal være i barnemodus.',
    'Välj ett namn på profilen och om den ska vara i barnläge.',
    'Vælg et navn til profilen, og om den skal være i børnetilstand.',
    'Valitse profiilille nimi ja se, onko profiili lastentilassa.',
  ],
  PROFILE_NAME_HINT_TEXT: ['Profile name', 'Profilnavn', 'Profilnamn', 'Profilnavn', 'Profiilin nimi'],
  PROFILE_NAME_LABEL: ['Name', 'Navn', 'Namn', 'Navn', 'Nimi'],
  PROFILE_NAME_EMPTY_ERROR: [
    'Profile name field cannot be empty',
    'Profilnavnet kan ikke være tomt',
    'Profilnamnet kan inte vara tomt',
    'Profilnavnet må ikke være tomt',
    'Profiilin nimi ei voi olla tyhjä',
  ],
  PROFILE_NAME_EXISTING_PROFILE_ERROR: [
    'This profile name already exists',
    'Profilnavnet finnes allerede',
    'Profilnamnet finns redan',
    'Profilnavnet findes allerede',
    'Tämänniminen profiili on jo olemassa',
  ],
  PROFILE_NAME_MORE_CHARACTERS_ERROR: [
    'We allow 15 characters max',
    'Navnet kan ha maks. 15 tegn',
    'Namnet får ha högst 15 tecken',
    '',
    '',
  ],
  PROFILE_ADD_PROFILE_ERROR_TITLE: [
    'The profile was not created',
    'Profilen ble ikke opprettet',
    'Profilen skapades inte',
    'Profilen blev ikke oprettet',
    'Profiilia ei luotu',
  ],
  PROFILE_ADD_PROFILE_ERROR_DESCRIPTION: [
    'Please try again later.',
    'Prøv igjen senere.',
    'Försök igen senare.',
    'Prøv igen senere.',
    'Yritä myöhemmin uudelleen.',
  ],
  PROFILES_EDIT_PROFILE_TITLE: [
    'Manage profiles',
    'Administrer profiler',
    'Hantera profiler',
    'Administrer profiler',
    'Hallitse profiileja',
  ],
  PROFILES_EDIT_PROFILE_DESCRIPTION: [
    'Select the profile you want to edit.',
    'Velg profilen du vil redigere.',
    'Välj profilen du vill redigera.',
    'Vælg den profil, du vil redigere.',
    'Valitse muokattava profiili.',
  ],
  PROFILE_EDIT_OWNER_PROFILE_DESCRIPTION: [
    'Edit profile',
    'Rediger profilen',
    'Redigera profilen',
    'Redigér profilen',
    'Muokkaa profiilia',
  ],
  PROFILE_EDIT_STANDARD_PROFILE_DESCRIPTION: [
    'Edit or delete the profile',
    'Rediger eller slett profilen',
    'Redigera eller radera profilen',
    'Redigér eller slet profilen',
    'Muokkaa profiilia tai poista se',
  ],
  PROFILES_EDIT_STANDARD_PROFILE_DESCRIPTION: [
    'Edit or delete this profile',
    'Rediger eller slett denne profilen',
    'Redigera eller radera den här profilen',
    'Redigér eller slet denne profil',
    'Muokkaa tätä profiilia tai poista se',
  ],
  PROFILES_EDIT_MAIN_PROFILE_DESCRIPTION: [
    'Edit the main profile',
    'Rediger hovedprofilen',
    'Redigera huvudprofilen',
    'Redigér hovedprofilen',
    'Muokkaa pääprofiilia',
  ],
  PROFILE_MANAGE_SELECTION_TITLE: ['Manage profiles', 'Administrer profiler', 'Hantera profiler', '', ''],
  PROFILE_MANAGE_SELECTION_DESCRIPTION: [
    'Select a profile to edit it.',
    'Velg en profil for å redigere den.',
    'Välj en profil för att redigera den.',
    '',
    '',
  ],
  PROFILE_SECTION_TITLE: ['Profiles', 'Profiler', 'Profiler', '', ''],
  PROFILE_DELETE_PROFILE_TITLE: [
    'Delete profile?',
    'Slette profilen?',
    'Radera profilen?',
    'Slet profilen?',
    'Poistetaanko profiili?',
  ],
  PROFILE_DELETE_PROFILE_DESCRIPTION: [
    'When you delete the profile, its history is also erased.',
    'Når du sletter profilen, slettes også historikken.',
    'När du raderar profilen försvinner även dess historik.',
    'Når du sletter profilen, slettes historikken også.',
    'Kun poistat profiilin, myös sen historia poistetaan.',
  ],
  PROFILE_ERROR_PROFILE_ALREADY_DELETED_TITLE: [
    'The profile has been deleted',
    'Profilen er slettet',
    'Profilen har raderats',
    'Profilen er slettet',
    'Profiili on poistettu',
  ],
  PROFILE_ERROR_PROFILE_ALREADY_DELETED_DESCRIPTION: [
    'Please select another profile.',
    'Velg en annen profil.',
    'Välj en annan profil.',
    'Vælg en anden profil.',
    'Valitse toinen profiili.',
  ],
  PROFILE_ERROR_ALERT_DELETE_NOT_ALLOWED_TITLE: [
    "The profile can't be deleted",
    'Profilen kan ikke slettes',
    'Profilen kan inte raderas',
    'Profilen kan ikke slettes',
    'Profiilia ei voi poistaa',
  ],
  PROFILE_ERROR_ALERT_DELETE_NOT_ALLOWED_BODY: [
    'The currently selected profile cannot be deleted. Please select another standard profile and try again.',
    'Den valgte profilen kan ikke slettes. Velg en annen standardprofil og prøv igjen.',
    'Den valda profilen kan inte raderas. Välj en annan standardprofil och försök igen.',
    'Den valgte profil kan ikke slettes. Vælg en anden standardprofil, og prøv igen.',
    'Valittua profiilia ei voi poistaa. Valitse toinen tavallinen profiili ja yritä uudelleen.',
  ],
  PROFILE_AVATAR_COLLECTION_TITLE: [
    'Choose your avatar',
    'Velg avataren din',
    'Välj din avatar',
    'Vælg din avatar',
    'Valitse avatar',
  ],
  PROFILE_AVATAR_COLLECTION_SKIP_BUTTON: ['Skip', 'Hopp over', 'Hoppa över', '', ''],
};

const KIDS_MODE: TextRows = {
  PROFILE_KIDS_MODE_TOGGLE: ['Kids mode', 'Barnemodus', 'Barnläge', 'Børnetilstand', 'Lastentila'],
  PROFILE_EDIT_PROFILE_SWITCH_STANDARD_TO_KID: [
    'By activating Kids mode you can choose age rating for the content in your profile.',
    'Når du slår på barnemodus, kan du velge aldersgrense for innholdet i profilen.',
    'När du slår på barnläget kan du välja åldersgräns för innehållet i profilen.',
    'Når du slår børnetilstand til, kan du vælge aldersgrænse for indholdet i profilen.',
    'Kun otat lastentilan käyttöön, voit valita profiilin sisällölle ikärajan.',
  ],
  PROFILE_EDIT_PROFILE_SWITCH_KID_TO_STANDARD: [
    'When you turn off Kids mode, all content available will be shown.',
    'Når du slår av barnemodus, vises alt tilgjengelig innhold.',
    'När du stänger av barnläget visas allt tillgängligt innehåll.',
    'Når du slår børnetilstand fra, vises alt tilgængeligt indhold.',
    'Kun poistat lastentilan käytöstä, kaikki saatavilla oleva sisältö näytetään.',
  ],
  PROFILE_EXIT_KIDS_PROFILE_TITLE: [
    'Leave Kids mode',
    'Forlat barnemodus',
    'Lämna barnläget',
    'Forlad børnetilstand',
    'Poistu lastentilasta',
  ],
  PROFILE_EXIT_KIDS_PROFILE_DESCRIPTION: [
    'You are about to leave Kids mode. Do you want to do that?',
    'Du er i ferd med å forlate barnemodus. Vil du det?',
    'Du är på väg att lämna barnläget. Vill du det?',
    'Du er ved at forlade børnetilstand. Vil du det?',
    'Olet poistumassa lastentilasta. Haluatko poistua?',
  ],
  KIDS_MODE_ENTRY_CARD: [
    'Discover a whole world of kids content',
    'Oppdag en hel verden av innhold for barn',
    'Upptäck en hel värld av innehåll för barn',
    'Opdag en hel verden af indhold for børn',
    'Löydä kokonainen maailma lastenohjelmia',
  ],
};

const AGE_RESTRICTED: TextRow = [
  'Unfortunately, this content is age-restricted. To change this, go to Profile settings, then Parental control.',
  'Innholdet har dessverre aldersgrense. Gå til Profilinnstillinger og deretter Foreldrekontroll for å endre dette.',
  'Innehållet har tyvärr en åldersgräns. Gå till Profilinställningar och sedan Föräldrakontroll för att ändra detta.',
  'Indholdet har desværre en aldersgrænse. Gå til Profilindstillinger og derefter Forældrekontrol for at ændre det.',
  'Sisällöllä on valitettavasti ikäraja. Voit muuttaa asetusta kohdassa Profiilin asetukset ja sitten Lapsilukko.',
];

const AGE_RATING: TextRows = {
  PROFILE_AGE_RATING_LIMIT_BUTTON: ['Age rating', 'Aldersgrense', 'Åldersgräns', 'Aldersgrænse', 'Ikäraja'],
  PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE: [
    'Select age rating',
    'Velg aldersgrense',
    'Välj åldersgräns',
    'Vælg aldersgrænse',
    'Valitse ikäraja',
  ],
  PROFILE_AGE_RATING_LIMIT_SELECTION_TEXT: [
    'Current age rating: %age_rating_limit%',
    'Gjeldende aldersgrense: %age_rating_limit%',
    'Nuvarande åldersgräns: %age_rating_limit%',
    'Nuværende aldersgrænse: %age_rating_limit%',
    'Nykyinen ikäraja: %age_rating_limit%',
  ],
  PROFILE_AGE_RATING_LIMIT_KIDS_SETTINGS_DESCRIPTION: [
    'Go to the profile icon and press Manage profiles to change the age limit.',
    'Gå til profilikonet og trykk på "Administrer profiler" for å endre aldersgrensen.',
    'Gå till profilikonen och tryck på "Hantera profiler" för att ändra åldersgränsen.',
    'Gå til profilikonet, og tryk på "Administrer profiler" for at ændre aldersgrænsen.',
    'Muuta ikärajaa siirtymällä profiilikuvakkeeseen ja valitsemalla "Hallitse profiileja".',
  ],
  ...Object.assign({}, ...AGE_LEVELS.map(ageLevel)),
  ...Object.assign({}, ...KIDS_AGE_LEVELS.map(kidsAgeLevel)),
  PROFILE_BLOCK_PROGRAM_MESSAGE: AGE_RESTRICTED,
  PROFILE_BLOCK_PROGRAM_ERROR_MESSAGE: AGE_RESTRICTED,
  PROFILE_BLOCK_PROGRAM_DETAIL_PAGE_HINT: AGE_RESTRICTED,
};

/** The texts for an older system of parental levels, which only had English, Norwegian and Swedish texts. */
const PARENTAL_LEVELS: TextRows = {
  PROFILE_PARENTAL_LEVEL_SELECTION: ['Parental level', 'Foreldrenivå', 'Föräldranivå', '', ''],
  PROFILE_PARENTAL_LEVEL_SELECTION_TEXT: [
    ' Current Parental Level: [%parental_level%].',
    'Gjeldende foreldrenivå: [%parental_level%].',
    'Nuvarande föräldranivå: [%parental_level%].',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_SELECTION_PAGE_TITLE: ['Parental level', 'Foreldrenivå', 'Föräldranivå', '', ''],
  PROFILE_PARENTAL_LEVEL_SMALL_KIDS: ['Small kids', 'Små barn', 'Små barn', '', ''],
  PROFILE_PARENTAL_LEVEL_SMALL_KIDS_TITLE: ['Small kids', 'Små barn', 'Små barn', '', ''],
  PROFILE_PARENTAL_LEVEL_SMALL_KIDS_DESCRIPTION: [
    'Content for age 6 and below',
    'Innhold for barn på 6 år og yngre',
    'Innehåll för barn som är 6 år och yngre',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_BIG_KIDS: ['Big kids', 'Store barn', 'Stora barn', '', ''],
  PROFILE_PARENTAL_LEVEL_BIG_KIDS_TITLE: ['Big kids', 'Store barn', 'Stora barn', '', ''],
  PROFILE_PARENTAL_LEVEL_BIG_KIDS_DESCRIPTION: [
    'Content for children under 9',
    'Innhold for barn under 9 år',
    'Innehåll för barn under 9 år',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_PRE_TEENS_KIDS: ['Pre-teens', 'Tweens', 'Tweenies', '', ''],
  PROFILE_PARENTAL_LEVEL_PRE_TEENS_KIDS_TITLE: ['Pre-teens', 'Tweens', 'Tweenies', '', ''],
  PROFILE_PARENTAL_LEVEL_PRE_TEENS_KIDS_DESCRIPTION: [
    'Content for children under 12',
    'Innhold for barn under 12 år',
    'Innehåll för barn under 12 år',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_TEENS_KIDS_TITLE: ['Teens', 'Tenåringer', 'Tonåringar', '', ''],
  PROFILE_PARENTAL_LEVEL_TEENS_KIDS_DESCRIPTION: [
    'Content for teens under 14',
    'Innhold for tenåringer under 14 år',
    'Innehåll för tonåringar under 14 år',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_ALL_CONTENT: [
    'Unrated content',
    'Innhold uten aldersgrense',
    'Innehåll utan åldersgräns',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_ALL_CONTENT_TITLE: [
    'Unrated content',
    'Innhold uten aldersgrense',
    'Innehåll utan åldersgräns',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_ALL_CONTENT_DESCRIPTION: [
    'Content for all ages',
    'Innhold for alle aldre',
    'Innehåll för alla åldrar',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_YOUNG_ADULT: ['Young adult', 'Unge voksne', 'Unga vuxna', '', ''],
  PROFILE_PARENTAL_LEVEL_YOUNG_ADULT_TITLE: ['Young adult', 'Unge voksne', 'Unga vuxna', '', ''],
  PROFILE_PARENTAL_LEVEL_YOUNG_ADULT_DESCRIPTION: [
    'Content for age 16 and over',
    'Innhold for dem over 16 år',
    'Innehåll för dig som är 16 år eller äldre',
    '',
    '',
  ],
  PROFILE_PARENTAL_LEVEL_FULL_CATALOGUE: ['Full catalogue', 'Hele katalogen', 'Hela katalogen', '', ''],
  PROFILE_PARENTAL_LEVEL_FULL_CATALOGUE_TITLE: ['Full catalogue', 'Hele katalogen', 'Hela katalogen', '', ''],
  PROFILE_PARENTAL_LEVEL_FULL_CATALOGUE_DESCRIPTION: [
    'Content for age 18 and over',
    'Innhold for dem over 18 år',
    'Innehåll för dig som är 18 år eller äldre',
    '',
    '',
  ],
};

export const PROFILE_TEXTS: TextRows = {
  ...PIN,
  ...SELECTION,
  ...FORMS,
  ...KIDS_MODE,
  ...AGE_RATING,
  ...PARENTAL_LEVELS,
};
