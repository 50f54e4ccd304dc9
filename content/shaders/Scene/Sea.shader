// The sea at night: the colour of each place, with short bright strokes where it mirrors a light. The less solid a corner,
// the more it glitters.
queue 2100
vector _T 0 0 0 0
color _GlitterColor 1 0.82 0.55 1

[pass]
blend none
depth write

[fragment]
void main() {
    // Waves shrink less with the distance than everything else, so that far ones are still strokes.
    float away = max(worldPoint.z + 45, 4);
    vec2 at = vec2(worldPoint.x * 290 / (away + 50), -1000 * inversesqrt(away));
    float time = _T.y;
    float swell = sin(at.x * 0.9 + time * 0.5 + 1.7 * sin(at.y * 0.6 - time * 0.35)) * sin(at.y * 2.6 - time * 0.9 + 1.4 * sin(at.x * 0.7 + time * 0.2));
    float stroke = smoothstep(0.45, 0.85, swell);
    result = vec4(tint.rgb / tint.a + stroke * (vec3(0.03, 0.07, 0.11) + (1 - tint.a) * _GlitterColor.rgb), 1);
}
