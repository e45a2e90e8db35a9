// The library itself would make every test load React; this is the only part of it that is needed here.
const { configure } = require('@testing-library/react-native/build/config');
const { startToday } = require('./today.cjs');

startToday();

// The first drawing also compiles what it draws, which takes far longer than the library's one second.
configure({ asyncUtilTimeout: 30_000 });
