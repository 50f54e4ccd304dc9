// Darkens the whole picture.
queue 3000
float _Brightness 1

[pass]
blend multiply
depth none

[fragment]
void main() { result = vec4(vec3(clamp(_Brightness, 0, 1)), 1); }
