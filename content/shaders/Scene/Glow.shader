// Round soft spots, drawn without a picture: uv runs from -1 to 1. The second pair tells how solid a spot is (1 = a
// shadow, 0 = pure light) and how much it flickers. The alpha of _Color fades them all.
queue 3000
color _Color 1 1 1 1
vector _T 0 0 0 0

[pass]
blend over
depth test

[vertex]
void main() {
    placeAt(worldCorner());
    float flicker = 1 - uv0.w * (0.5 + 0.5 * sin(_T.y * 2 + dot(worldPoint, vec3(0.15, 0.2, 3))));
    tint = vec4(tint.rgb, tint.a * uv0.z) * flicker * _Color.a;
}

[fragment]
void main() {
    float soft = max(0, 1 - dot(uv0.xy, uv0.xy));
    result = tint * (soft * soft);
}
