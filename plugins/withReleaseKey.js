const { CodeGenerator, withAppBuildGradle } = require('expo/config-plugins');

const insert = (gradle, tag, anchor, lines) =>
  CodeGenerator.mergeContents({
    src: gradle,
    newSrc: lines.join('\n'),
    tag,
    anchor,
    offset: 1,
    comment: '//',
  }).contents;

/**
 * A release is signed with the key that the environment names. The template signs it with its debug key, which is
 * public: anybody could write an "update" that phones take for the app.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (build) => {
    let gradle = build.modResults.contents.replace(
      /(buildTypes \{.*?release \{[^}]*?signingConfig signingConfigs\.)debug/s,
      '$1release',
    );
    gradle = insert(gradle, 'release-key', /signingConfigs \{/, [
      '        release {',
      "            def keystore = System.getenv('ANDROID_KEYSTORE')",
      '            if (keystore) storeFile rootDir.parentFile.toPath().resolve(keystore).toFile()',
      "            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')",
      "            keyAlias System.getenv('ANDROID_KEY_ALIAS')",
      "            keyPassword System.getenv('ANDROID_KEY_PASSWORD')",
      '        }',
    ]);
    build.modResults.contents = insert(gradle, 'no-release-without-key', /^def jscFlavor/, [
      "tasks.matching { it.name == 'preReleaseBuild' }.configureEach {",
      '    doFirst {',
      "        def missing = ['ANDROID_KEYSTORE', 'ANDROID_KEYSTORE_PASSWORD', 'ANDROID_KEY_ALIAS', 'ANDROID_KEY_PASSWORD'].findAll { !System.getenv(it) }",
      "        if (missing) throw new GradleException('A release is signed with your own key. Missing: ' + missing.join(', '))",
      '    }',
      '}',
    ]);
    return build;
  });
