type Holding<Text extends string> = Text extends `${string}{${infer Name}}${infer Rest}`
  ? `${string}{${Name}}${Holding<Rest>}`
  : string;

/** The same keys in another language; each text keeps the original's placeholders, in their order. */
export type Translation<Texts extends Record<string, string>> = {
  readonly [Key in keyof Texts]: Holding<Texts[Key]>;
};
