// The PDF library brings most of what old web views lack, but not these.
import 'core-js/stable/array/at'
import 'core-js/stable/array/find-last'
import 'core-js/stable/structured-clone'
import 'core-js/stable/typed-array/at'
