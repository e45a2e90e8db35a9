import type { ComponentType } from 'react';
import { Art } from './pages/Art';
import { Buttons } from './pages/Buttons';
import { Cards } from './pages/Cards';
import { Chips } from './pages/Chips';
import { Choices } from './pages/Choices';
import { Documents } from './pages/Documents';
import { Earnings } from './pages/Earnings';
import { Entrance } from './pages/Entrance';
import { Fields } from './pages/Fields';
import { Filters } from './pages/Filters';
import { Forms } from './pages/Forms';
import { Headers } from './pages/Headers';
import { Heroes } from './pages/Heroes';
import { Lists } from './pages/Lists';
import { Marks } from './pages/Marks';
import { Portals } from './pages/Portals';
import { Progress } from './pages/Progress';
import { Questions } from './pages/Questions';
import { Rows } from './pages/Rows';
import { Runtime } from './pages/Runtime';
import { States } from './pages/States';
import { Texts } from './pages/Texts';
import { Tiles } from './pages/Tiles';

/** The pages by the names they have in the address. */
export const pages: Record<string, ComponentType> = {
  texts: Texts,
  buttons: Buttons,
  fields: Fields,
  chips: Chips,
  cards: Cards,
  headers: Headers,
  heroes: Heroes,
  tiles: Tiles,
  rows: Rows,
  choices: Choices,
  questions: Questions,
  forms: Forms,
  lists: Lists,
  progress: Progress,
  states: States,
  filters: Filters,
  marks: Marks,
  runtime: Runtime,
  portals: Portals,
  earnings: Earnings,
  documents: Documents,
  entrance: Entrance,
  art: Art,
};
