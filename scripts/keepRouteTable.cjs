/**
 * The router sorts its table of all routes anew at every look-up, which a small phone feels at each press. This
 * keeps the tables, by the groups that the person comes from: they alone decide their order. It can go once
 * expo-router's `getConfigResources` keeps them itself.
 */
module.exports = ({ template }) => ({
  name: 'keep-route-table',
  visitor: {
    Program(program, { filename }) {
      if (!/expo-router[\\/]build[\\/]fork[\\/]getStateFromPath\.js$/.test(filename ?? '')) return;
      const kept = template.statements.ast`
        const sortedTable = getConfigResources;
        const tables = new WeakMap();
        getConfigResources = (options, segments) => {
          if (!options) return sortedTable(options, segments);
          if (!tables.has(options)) tables.set(options, new Map());
          const ofOptions = tables.get(options);
          const from = segments.map((name) => (name.startsWith('(') ? name : '')).join('/').replace(/[/]+$/, '');
          if (!ofOptions.has(from)) ofOptions.set(from, sortedTable(options, segments));
          return ofOptions.get(from);
        };
      `;
      program.pushContainer('body', kept);
    },
  },
});
