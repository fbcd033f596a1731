require 'fileutils'

# CocoaPods takes no source files from outside a pod's folder, so the reference code of Argon2 is copied in.
argon2 = File.join(__dir__, 'argon2')
FileUtils.rm_rf(argon2)
FileUtils.cp_r(File.join(__dir__, '../../../node_modules/argon2/argon2/src'), argon2)
FileUtils.cp(File.join(__dir__, '../../../node_modules/argon2/argon2/include/argon2.h'), argon2)

Pod::Spec.new do |s|
  s.name = 'QuondaDevice'
  s.version = '1.0.0'
  s.summary = 'What Quonda needs of an iPhone and no package gives.'
  s.author = 'Quonda'
  s.homepage = 'https://docs.expo.dev/modules/'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.dependency 'ExpoModulesCore'

  # In one pod with the Swift that calls it: a pod with a C module of its own no longer builds.
  s.source_files = '*.swift', 'argon2/**/*.{c,h}'
  s.exclude_files = 'argon2/opt.c' # needs a processor of Intel's
  s.public_header_files = 'argon2/argon2.h' # what Swift sees
  # Its blake2.h looks for argon2.h there.
  s.pod_target_xcconfig = {
    'DEFINES_MODULE' => 'YES',
    'HEADER_SEARCH_PATHS' => '"${PODS_TARGET_SRCROOT}/argon2"'
  }
end
