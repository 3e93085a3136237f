import { type Texts, text } from './texts';

interface Genre {
  name: string;
  shownName: Texts;
  /** Nouns from which titles are built, in the definite form. */
  nouns: string[];
  /** `{place}` and `{name}` are placeholders. Names of places are the same in every language. */
  storylines: Texts[];
}

/** The genres of films and series. */
export const genres: Genre[] = [
  {
    name: 'Thriller',
    shownName: text('Thriller', 'Thriller', 'Thriller', 'Thriller', 'Trilleri'),
    nouns: ['Tausheten', 'Vitnet', 'Løgnen', 'Fella', 'Sporet', 'Skyggen', 'Nøkkelen', 'Alibiet'],
    storylines: [
      text(
        'A night ferry arrives in {place} with one passenger too many, and {name} is the only one who noticed.',
        'En nattferge legger til i {place} med én passasjer for mye, og bare {name} har merket det.',
        'En nattfärja lägger till i {place} med en passagerare för mycket, och bara {name} har märkt det.',
        'En natfærge lægger til i {place} med én passager for meget, og kun {name} har bemærket det.',
        '{place}, puoliyö: lautalta nousee maihin yksi matkustaja liikaa, ja vain {name} huomaa sen.',
      ),
      text(
        'When the lights go out in {place}, {name} finds that an old case was never closed.',
        'Når lysene går i {place}, oppdager {name} at en gammel sak aldri ble løst.',
        'När ljuset går i {place} upptäcker {name} att ett gammalt fall aldrig blev löst.',
        'Da lyset går ud i {place}, opdager {name}, at en gammel sag aldrig blev løst.',
        'Kun valot sammuvat, {name} tajuaa, ettei vanhaa juttua koskaan selvitetty. Eikä {place} unohda.',
      ),
      text(
        '{name} has nine hours to find out who in {place} is lying. The tide will not wait.',
        '{name} har ni timer på å finne ut hvem i {place} som lyver. Tidevannet venter ikke.',
        '{name} har nio timmar på sig att ta reda på vem i {place} som ljuger. Tidvattnet väntar inte.',
        '{name} har ni timer til at finde ud af, hvem i {place} der lyver. Tidevandet venter ikke.',
        '{name} saa yhdeksän tuntia aikaa selvittää, kuka valehtelee. Vuorovesi ei odota.',
      ),
    ],
  },
  {
    name: 'Drama',
    shownName: text('Drama', 'Drama', 'Drama', 'Drama', 'Draama'),
    nouns: ['Arven', 'Brevet', 'Hjemkomsten', 'Høsten', 'Gården', 'Søstrene', 'Løftet', 'Naustet'],
    storylines: [
      text(
        '{name} returns to {place} to sell the family farm, and stays for a winter that changes everything.',
        '{name} vender hjem til {place} for å selge slektsgården, og blir en vinter som forandrer alt.',
        '{name} återvänder till {place} för att sälja släktgården, och stannar en vinter som förändrar allt.',
        '{name} vender hjem til {place} for at sælge slægtsgården og bliver en vinter, der forandrer alt.',
        '{name} palaa myymään sukutilan ja jää talveksi, joka muuttaa kaiken.',
      ),
      text(
        'Three generations share one kitchen in {place}, and one letter that nobody has dared to open.',
        'Tre generasjoner deler ett kjøkken i {place}, og ett brev som ingen har våget å åpne.',
        'Tre generationer delar ett kök i {place}, och ett brev som ingen har vågat öppna.',
        'Tre generationer deler ét køkken i {place} og ét brev, som ingen har turdet åbne.',
        'Kolme sukupolvea jakaa yhden keittiön ja yhden kirjeen, jota kukaan ei ole uskaltanut avata.',
      ),
      text(
        'After forty years at sea {name} comes home to {place} and must get to know a family that managed alone.',
        'Etter førti år til sjøs kommer {name} hjem til {place} og må bli kjent med en familie som klarte seg selv.',
        'Efter fyrtio år till sjöss kommer {name} hem till {place} och måste lära känna en familj som klarat sig själv.',
        'Efter fyrre år til søs kommer {name} hjem til {place} og må lære en familie at kende, der klarede sig selv.',
        'Neljänkymmenen merivuoden jälkeen {name} palaa kotiin ja tutustuu perheeseen, joka pärjäsi omillaan.',
      ),
    ],
  },
  {
    name: 'Comedy',
    shownName: text('Comedy', 'Komedie', 'Komedi', 'Komedie', 'Komedia'),
    nouns: ['Bryllupet', 'Naboen', 'Hytta', 'Festen', 'Campingvogna', 'Revyen', 'Ferien', 'Dugnaden'],
    storylines: [
      text(
        '{name} has promised a wedding for two hundred in {place}. There are eleven chairs.',
        '{name} har lovet bryllup for to hundre i {place}. Det finnes elleve stoler.',
        '{name} har lovat bröllop för tvåhundra i {place}. Det finns elva stolar.',
        '{name} har lovet bryllup for to hundrede i {place}. Der er elleve stole.',
        '{name} on luvannut häät kahdellesadalle. Tuoleja on yksitoista.',
      ),
      text(
        'The village choir of {place} wins a trip abroad by mistake, and {name} has to teach them to sing.',
        'Bygdekoret i {place} vinner en utenlandstur ved en feil, og {name} må lære dem å synge.',
        'Bykören i {place} vinner en utlandsresa av misstag, och {name} måste lära dem att sjunga.',
        'Landsbykoret i {place} vinder en udlandsrejse ved en fejl, og {name} må lære dem at synge.',
        'Kyläkuoro voittaa vahingossa ulkomaanmatkan, ja {name} joutuu opettamaan sen laulamaan.',
      ),
      text(
        'A cabin, two families and one booking error: {name} makes the best of a wet week in {place}.',
        'Én hytte, to familier og en bookingfeil: {name} gjør det beste ut av en våt uke i {place}.',
        'En stuga, två familjer och en felbokning: {name} gör det bästa av en blöt vecka i {place}.',
        'Én hytte, to familier og en bookingfejl: {name} får det bedste ud af en våd uge i {place}.',
        'Yksi mökki, kaksi perhettä ja varausvirhe: {name} ottaa sateisesta viikosta kaiken irti.',
      ),
    ],
  },
  {
    name: 'Action',
    shownName: text('Action', 'Action', 'Action', 'Action', 'Toiminta'),
    nouns: ['Jakten', 'Stormen', 'Raset', 'Konvoien', 'Grensen', 'Flukten', 'Redningen', 'Isbryteren'],
    storylines: [
      text(
        'An avalanche cuts {place} off from the world. {name} takes the only way out: over the glacier.',
        'Et snøskred stenger {place} ute fra verden. {name} tar den eneste veien ut: over breen.',
        'En lavin skär av {place} från omvärlden. {name} tar den enda vägen ut: över glaciären.',
        'En lavine afskærer {place} fra omverdenen. {name} tager den eneste vej ud: over gletsjeren.',
        'Lumivyöry katkaisee tiet. {name} lähtee ainoaa jäljellä olevaa reittiä: jäätikön yli.',
      ),
      text(
        'A convoy vanishes near {place}, and {name} is sent in with half a map and a borrowed snowmobile.',
        'En konvoi forsvinner ved {place}, og {name} sendes inn med et halvt kart og en lånt snøscooter.',
        'En konvoj försvinner vid {place}, och {name} skickas in med en halv karta och en lånad snöskoter.',
        'En konvoj forsvinder ved {place}, og {name} sendes ind med et halvt kort og en lånt snescooter.',
        'Saattue katoaa, ja {name} lähetetään perään mukanaan puolikas kartta ja lainattu moottorikelkka.',
      ),
      text(
        'The storm of the century heads for {place}. {name} heads the other way to bring the last crew home.',
        'Århundrets storm har kurs for {place}. {name} drar motsatt vei for å hente det siste mannskapet hjem.',
        'Århundradets storm är på väg mot {place}. {name} åker åt andra hållet för att hämta hem den sista besättningen.',
        'Århundredets storm har kurs mod {place}. {name} tager den modsatte vej for at hente den sidste besætning hjem.',
        'Vuosisadan myrsky lähestyy. {name} suuntaa sitä kohti tuodakseen viimeisen miehistön kotiin.',
      ),
    ],
  },
  {
    name: 'Romance',
    shownName: text('Romance', 'Romantikk', 'Romantik', 'Romantik', 'Romantiikka'),
    nouns: ['Sommeren', 'Valsen', 'Postkortet', 'Fyret', 'Midnattssola', 'Kafeen', 'Toget', 'Melodien'],
    storylines: [
      text(
        '{name} answers a postcard that was meant for somebody else, and takes the train to {place}.',
        '{name} svarer på et postkort som var ment for en annen, og tar toget til {place}.',
        '{name} svarar på ett vykort som var menat för någon annan, och tar tåget till {place}.',
        '{name} svarer på et postkort, der var til en anden, og tager toget til {place}.',
        '{name} vastaa postikorttiin, joka oli tarkoitettu toiselle, ja nousee junaan.',
      ),
      text(
        'One summer, one lighthouse and one room: {name} and a stranger both have a key to the same house in {place}.',
        'En sommer, et fyr og ett rom: {name} og en fremmed har begge nøkkel til det samme huset i {place}.',
        'En sommar, en fyr och ett rum: {name} och en främling har båda nyckel till samma hus i {place}.',
        'En sommer, et fyrtårn og ét værelse: {name} og en fremmed har begge nøgle til det samme hus i {place}.',
        'Yksi kesä, yksi majakka ja yksi huone, johon on avain kahdella: {name} ei tiedä, kuka toinen on.',
      ),
      text(
        'The sun never sets over {place} in June, which gives {name} no time at all to think it over.',
        'Sola går aldri ned over {place} i juni, så {name} får ikke tid til å tenke seg om.',
        'Solen går aldrig ner över {place} i juni, så {name} hinner aldrig tänka sig för.',
        'Solen går aldrig ned over {place} i juni, så {name} når aldrig at tænke sig om.',
        'Kesäkuussa aurinko ei laske, joten {name} ei ehdi lainkaan harkita asiaa.',
      ),
    ],
  },
  {
    name: 'Sci-Fi',
    shownName: text('Sci-Fi', 'Sci-fi', 'Sci-fi', 'Sci-fi', 'Scifi'),
    nouns: ['Signalet', 'Stillheten', 'Kolonien', 'Nordlyset', 'Satellitten', 'Ekkoet', 'Stasjonen', 'Kometen'],
    storylines: [
      text(
        'A signal from beneath the ice at {place} repeats {name}’s own voice, recorded tomorrow.',
        'Et signal under isen ved {place} gjentar en kjent stemme. Det er {name}, tatt opp i morgen.',
        'En signal under isen vid {place} upprepar en bekant röst. Det är {name}, inspelad i morgon.',
        'Et signal under isen ved {place} gentager en kendt stemme. Det er {name}, optaget i morgen.',
        'Jään alta kuuluu tuttu ääni. Se on {name}, ja nauhoitus on tehty huomenna.',
      ),
      text(
        'In 2091 the last people of {place} vote on whether to wake the machine that built their town.',
        'I 2091 stemmer de siste i {place} over om de skal vekke maskinen som bygde byen deres.',
        'År 2091 röstar de sista i {place} om att väcka maskinen som byggde deras stad.',
        'I 2091 stemmer de sidste i {place} om at vække maskinen, der byggede deres by.',
        'Vuonna 2091 viimeiset asukkaat äänestävät, herätetäänkö kaupungin rakentanut kone.',
      ),
      text(
        '{name} keeps watch alone at the station in {place} until the northern lights begin to answer.',
        '{name} holder vakt alene på stasjonen i {place}, helt til nordlyset begynner å svare.',
        '{name} håller vakt ensam på stationen i {place}, tills norrskenet börjar svara.',
        '{name} holder vagt alene på stationen i {place}, indtil nordlyset begynder at svare.',
        '{name} päivystää asemalla yksin, kunnes revontulet alkavat vastata.',
      ),
    ],
  },
  {
    name: 'Documentary',
    shownName: text('Documentary', 'Dokumentar', 'Dokumentär', 'Dokumentar', 'Dokumentti'),
    nouns: ['Elven', 'Havet', 'Fjellet', 'Reinen', 'Håndverket', 'Isen', 'Skogen', 'Fiskerne'],
    storylines: [
      text(
        'A year among the people and animals of {place}, filmed from the first snow to the last.',
        'Et år blant folk og dyr i {place}, filmet fra den første snøen til den siste.',
        'Ett år bland människor och djur i {place}, filmat från den första snön till den sista.',
        'Et år blandt mennesker og dyr i {place}, filmet fra den første sne til den sidste.',
        'Vuosi ihmisten ja eläinten parissa, kuvattuna ensilumesta viimeiseen.',
      ),
      text(
        '{name} builds a boat in {place} the way it was done for a thousand years, and shows every step.',
        '{name} bygger båt i {place} slik det ble gjort i tusen år, og viser hvert steg.',
        '{name} bygger en båt i {place} så som man gjort i tusen år, och visar varje steg.',
        '{name} bygger en båd i {place}, som man har gjort det i tusind år, og viser hvert skridt.',
        '{name} rakentaa veneen tuhatvuotisella tavalla ja näyttää jokaisen vaiheen.',
      ),
      text(
        'What lives under the ice outside {place}? A diver and a biologist go down to see.',
        'Hva lever under isen utenfor {place}? En dykker og en biolog går ned for å se.',
        'Vad lever under isen utanför {place}? En dykare och en biolog går ner för att se.',
        'Hvad lever under isen ud for {place}? En dykker og en biolog går ned for at se.',
        'Mitä jään alla elää? Sukeltaja ja biologi lähtevät katsomaan.',
      ),
    ],
  },
  {
    name: 'Kids',
    shownName: text('Kids', 'Barn', 'Barn', 'Børn', 'Lapset'),
    nouns: ['Trollungen', 'Sjørøverne', 'Snøugla', 'Månehesten', 'Elgekalven', 'Nissene', 'Selungen', 'Dragebyen'],
    storylines: [
      text(
        '{name} finds a very small troll in the boathouse of {place}, and it is hungry.',
        '{name} finner et veldig lite troll i naustet i {place}, og det er sultent.',
        '{name} hittar ett väldigt litet troll i båthuset i {place}, och det är hungrigt.',
        '{name} finder en meget lille trold i bådehuset i {place}, og den er sulten.',
        '{name} löytää venevajasta hyvin pienen peikon, ja sillä on nälkä.',
      ),
      text(
        'Who took all the buns in {place}? {name} and the snow owl follow the crumbs.',
        'Hvem tok alle bollene i {place}? {name} og snøugla følger smulene.',
        'Vem tog alla bullarna i {place}? {name} och fjällugglan följer smulorna.',
        'Hvem tog alle bollerne i {place}? {name} og sneuglen følger krummerne.',
        'Kuka vei kaikki pullat? {name} ja tunturipöllö seuraavat muruja.',
      ),
      text(
        'The littlest seal of {place} wants to see the moon up close, and {name} has a plan.',
        'Den minste selen i {place} vil se månen på nært hold, og {name} har en plan.',
        'Den minsta sälen i {place} vill se månen på nära håll, och {name} har en plan.',
        'Den mindste sæl i {place} vil se månen tæt på, og {name} har en plan.',
        'Pikkuruinen hylje haluaa nähdä kuun läheltä, ja {name} keksii keinon.',
      ),
    ],
  },
];

const otherNames: Record<string, Texts> = {
  News: text('News', 'Nyheter', 'Nyheter', 'Nyheder', 'Uutiset'),
  Sport: text('Sport', 'Sport', 'Sport', 'Sport', 'Urheilu'),
  Lifestyle: text('Lifestyle', 'Livsstil', 'Livsstil', 'Livsstil', 'Elämäntapa'),
  Music: text('Music', 'Musikk', 'Musik', 'Musik', 'Musiikki'),
};

const shownNames = { ...otherNames, ...Object.fromEntries(genres.map(({ name, shownName }) => [name, shownName])) };

export const genreNames = (names: string[], language: keyof Texts) =>
  names.map((name) => shownNames[name]?.[language] ?? name);
