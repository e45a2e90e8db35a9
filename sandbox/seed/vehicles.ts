/*
 * Turns plain text rows into a typed catalogue of makes, models, generations and engines when the
 * module loads. Generations are parsed first, then gathered under the make and model whose names
 * their rows repeat. The lookups compare through `codeOf`, as the stored codes are built.
 */
import { codeOf } from './codeOf';
import { generationRows, makeRows } from './vehicleRows';

export interface Engine {
  readonly code: string;
  readonly name: string;
  readonly specs: Readonly<Record<string, string | number | null>>;
}

export interface Generation {
  readonly code: string;
  readonly name: string;
  readonly year_from: number;
  readonly year_to: number | null;
  readonly body_type: string;
  readonly engines: readonly Engine[];
}

export interface Model {
  readonly code: string;
  readonly name: string;
  readonly generations: readonly Generation[];
}

export interface Make {
  readonly code: string;
  readonly name: string;
  readonly country: string;
  readonly aliases: readonly string[];
  readonly models: readonly Model[];
}

const generations = generationRows
  .trim()
  .split('\n')
  .map((line) => {
    const [make = '', model = '', body_type = '', name = '', years = '', engines = ''] = line.split(' | ');
    // A closed range such as 2014-2019 gives both years; 2019 with nothing after the dash leaves
    // `year_to` null.
    const [from, to] = years.split('-');
    const code = codeOf(make, model, name);
    return {
      make,
      model,
      code,
      name,
      body_type,
      year_from: Number(from),
      year_to: to ? Number(to) : null,
      engines: engines.split('; ').map((engine) => readEngine(engine, code)),
    };
  });

export const makes: readonly Make[] = makeRows.map(([name, country, ...aliases]) => {
  const own = generations.filter(({ make }) => make === name);
  // The set keeps each model once, in the order of its first row; a make without rows gets no
  // models.
  const models = [...new Set(own.map(({ model }) => model))].map((model) => ({
    code: codeOf(name, model),
    name: model,
    generations: own.filter((generation) => generation.model === model),
  }));
  return { code: codeOf(name), name, country, aliases, models };
});

/**
 * An alias finds its make just as the name or code does; without a match the result is undefined.
 */
export const findMake = (name: string) =>
  makes.find((make) =>
    [make.code, codeOf(make.name), ...make.aliases.map((a) => codeOf(a))].includes(codeOf(name)),
  );

export const findModel = (make: Make, name: string) =>
  make.models.find((model) => codeOf(model.name) === codeOf(name));

export const modelByCode = (code: string) =>
  makes.flatMap((make) => make.models).find((model) => model.code === code);

function readEngine(text: string, generation: string): Engine {
  const [name = '', power, displacement, fuel_type = '', transmission = '', drivetrain = ''] =
    text.split('/');
  // The transmission is part of the code, so one engine offered with two gearboxes in a generation
  // is not told apart by name alone.
  return {
    code: codeOf(generation, name, transmission),
    name,
    specs: {
      power_hp: Number(power),
      displacement_cc: displacement ? Number(displacement) : null,
      fuel_type,
      transmission,
      drivetrain,
    },
  };
}
