const NO_BREAK_SPACE = '\u00a0';

/** Such as "31 Dec 2026", "1er janv. 2027", "500 FCFA", "20 %" and "LT 482 CE": read in one piece. */
const FACT = /\b\d{1,2}(?:er)? \p{L}{3,}\.? \d{4}\b|\d (?:FCFA|%)|\b[A-Z]{2} \d{3} [A-Z]{2}\b/gu;

/** No line ends within a fact, or at the spaces that French sets before these marks and inside its quotes. */
export const holdTogether = (text: string): string =>
  text
    .replace(/ (?=[?!:;»·])/g, NO_BREAK_SPACE)
    .replace(/« /g, `«${NO_BREAK_SPACE}`)
    .replace(FACT, (fact) => fact.replaceAll(' ', NO_BREAK_SPACE));
