// The floors of the house, lowest first: a floor uses only those below it.
const floors = ['common', 'api', 'store', 'platform', 'navigation', 'kit', 'areas', 'app']

const restrict = (files, patterns) => ({
  files: [files],
  rules: { 'no-restricted-imports': ['error', { patterns }] },
})

function patternsOf(floor) {
  const above = floors.slice(floors.indexOf(floor) + 1)
  const patterns = above.map(name => ({
    group: [`@/${name}/**`, `@/${name}`, `**/${name}/**`],
    message: `${floor} lies below ${name}: hand it over at start instead.`,
  }))
  patterns.push({
    group: ['../*/../**', ...floors.map(name => `../**/${name}/**`)],
    message: 'Cross a floor with @/, stay on it with a relative path.',
  })
  if (floor === 'areas') {
    patterns.push({
      group: ['@/areas/*/**'],
      message: 'Use another area through its index, your own by a relative path.',
    })
  }
  return patterns
}

// So every file may use the index of any area, both ways, and no circle arises.
const onlyTypes = {
  group: ['@/areas/*'],
  allowTypeImports: true,
  message: 'An index takes nothing but types from other areas: load the component with defineAsyncComponent.',
}

export default {
  plugins: ['typescript', 'unicorn', 'oxc', 'import', 'vue', 'promise'],
  categories: { correctness: 'error', suspicious: 'error' },
  env: { browser: true, es2022: true },
  rules: {
    'import/no-cycle': 'error',
    'import/no-unassigned-import': 'off',
    'import/no-named-as-default-member': 'off',
    'no-shadow': 'off',
    // Old web views know neither of the copying forms.
    'unicorn/no-array-sort': 'off',
    'unicorn/no-array-reverse': 'off',
    'unicorn/consistent-function-scoping': 'off',
    'typescript/no-explicit-any': 'error',
    'typescript/no-non-null-assertion': 'error',
    'typescript/consistent-type-imports': 'error',
    'no-console': ['error', { allow: ['warn', 'error', 'info'] }],
    eqeqeq: ['error', 'always', { null: 'ignore' }],
  },
  ignorePatterns: ['dist', '.cache'],
  overrides: [
    ...floors.map(floor => restrict(`src/${floor}/**`, patternsOf(floor))),
    restrict('src/areas/*/index.ts', [...patternsOf('areas'), onlyTypes]),
    // Documents of one area post to others and back.
    { files: ['backend/**'], rules: { 'import/no-cycle': 'off', 'unicorn/no-empty-file': 'off' } },
  ],
}
