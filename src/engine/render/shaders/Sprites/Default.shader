queue 3000
texture _MainTex white
color _Color 1 1 1 1

[pass]
depth test

[fragment]
void main() { result = greyed(picture(uv0.xy) * tint * multiplied(_Color)); }
