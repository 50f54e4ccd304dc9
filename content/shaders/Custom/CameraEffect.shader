// Covers the whole picture. Three passes: another picture fades in, a colour by its alpha, a colour that is already
// multiplied and may add light.
queue 3000
texture _MainTex clear
float _A 1
color _BlendColor 0 0 0 0
color _AddColor 0 0 0 0

[pass]
blend over
depth none

[fragment]
void main() { result = vec4(picture().rgb, 1) * _A; }

[pass]
blend over
depth none

[fragment]
void main() { result = multiplied(_BlendColor); }

[pass]
blend over
depth none

[fragment]
void main() { result = _AddColor; }
