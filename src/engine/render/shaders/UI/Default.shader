queue 3000
texture _MainTex white
vector _ClipRect 0 -1 -1 1

[pass]
depth none

[fragment]
void main() { result = greyed(picture() * tint); }
