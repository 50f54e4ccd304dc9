// The sea at night: the colour of each place, with short bright strokes where it mirrors a light. The less solid a corner,
// the more it glitters.
queue 2100
vector _T 0 0 0 0
color _GlitterColor 1 0.82 0.55 1

[pass]
blend none
depth write

[vertex]
out vec4 waves;     // in rounds
out vec3 water;
out vec3 glitter;
void main() {
    placeAt(worldCorner());
    // Waves shrink less with the distance than everything else, so that far ones are still strokes.
    float away = max(worldPoint.z + 45, 4);
    vec2 at = vec2(worldPoint.x * 290 / (away + 50), -1000 * inversesqrt(away));
    waves = at.xyyx * vec4(0.143, 0.0955, 0.414, 0.111) + fract(_T.y * vec4(0.08, -0.056, -0.143, 0.032));
    water = color.rgb;
    glitter = vec3(0.03, 0.07, 0.11) + (1 - color.a) * _GlitterColor.rgb;
}

[fragment]
in vec4 waves;
in vec3 water;
in vec3 glitter;

// A sine by its number of rounds, close enough for water and much cheaper.
float wave(float rounds) {
    float at = 2 * fract(rounds) - 1;
    return 4 * at * (abs(at) - 1);
}

void main() {
    float swell = wave(waves.x + 0.27 * wave(waves.y)) * wave(waves.z + 0.223 * wave(waves.w));
    result = vec4(water + smoothstep(0.45, 0.85, swell) * glitter, 1);
}
