// The sea at night: the colour of each place, with short bright strokes where it mirrors a light. The less solid a corner,
// the more it glitters.
queue 2100
vector _T 0 0 0 0
color _GlitterColor 1 0.82 0.55 1

[pass]
blend none
depth write

[fragment]
// A sine by its number of rounds, close enough for water and much cheaper.
float wave(float rounds) {
    float at = 2 * fract(rounds) - 1;
    return 4 * at * (abs(at) - 1);
}

void main() {
    // Waves shrink less with the distance than everything else, so that far ones are still strokes.
    float away = max(worldPoint.z + 45, 4);
    vec2 at = vec2(worldPoint.x * 290 / (away + 50), -1000 * inversesqrt(away));
    float time = _T.y;
    float swell = wave(at.x * 0.143 + time * 0.08 + 0.27 * wave(at.y * 0.0955 - time * 0.056)) * wave(at.y * 0.414 - time * 0.143 + 0.223 * wave(at.x * 0.111 + time * 0.032));
    float stroke = smoothstep(0.45, 0.85, swell);
    result = vec4(tint.rgb * (1 / tint.a) + stroke * (vec3(0.03, 0.07, 0.11) + (1 - tint.a) * _GlitterColor.rgb), 1);
}
