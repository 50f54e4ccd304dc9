// Two pictures that move over each other and add up.
queue 3000
texture _MainTex white
texture _TEX2 clear
color _TintColor 1 1 1 1
color _2Color 1 1 1 1

[pass]
blend over
depth test

[fragment]
void main() {
    vec4 second = texture(_TEX2, uv0.xy * _TEX2Place.xy + _TEX2Place.zw);
    result = (picture() * multiplied(_TintColor) + second * multiplied(_2Color)) * tint;
}
