// Figures: their shadow, laid flat on the ground, then the body in soft light with a rim where it turns away. The colour of
// _MainColor counts twice, so half grey changes nothing. With _BURNS the body burns away from 0 to 1. With _GLOWS it shines
// in that colour, most of all at its edges. _AlphaScale and the alpha of _Color fade it; then its distance comes first, so
// that nothing shows of its inside.
queue 2450
texture _MainTex white
color _BaseColor 1 1 1 1
color _Color 1 1 1 1
color _MainColor 0.5 0.5 0.5 1
float _AlphaScale 1
keyword _PICTURE when _MainTex
keyword _BURNS
keyword _GLOWS
float _BurnAmount 0
float _HitValue 0
float _RimLight 0
float _RimIntensity 0
float _ProjOffset 0
float _H 0
vector _ProjVec 0 0 0 0.5
vector _ShadowDir -0.35 1 -0.3 0
color _ShadowColor 0.02 0.04 0.1 1
float _ProjColorAlpha 1

[pass]
lod 151
rough
blend over
depth write
faces front

[vertex]
flat out float shade;
void main() {
    shade = _ProjVec.w * _ProjColorAlpha * _AlphaScale * _Color.a;
    // What is not seen must hide nothing: it would lie before all that stands in water.
    if (shade == 0) {
        gl_Position = vec4(0, 0, 2, 1);
        return;
    }
    vec3 at = worldCorner();
    vec3 way = dot(_ProjVec.xyz, _ProjVec.xyz) > 0 ? _ProjVec.xyz : _ShadowDir.xyz;
    float ground = _ProjOffset + _H + 0.02;
    at -= way * (at.y - ground) / way.y;
    at.y = ground;
    placeAt(at);
    // Each form lies a little farther from the eye than the one before, so that no point is darkened twice.
    gl_Position += toPicture * vec4(normalize(at - eye.xyz) * gl_VertexID * 8e-6, 0);
}

[fragment]
flat in float shade;
void main() {
    result = multiplied(vec4(_ShadowColor.rgb, shade));
#ifdef _BURNS
    result *= 1 - _BurnAmount;
#endif
}

[pass]
changed _AlphaScale _Color
blend over
depth write
faces front

[vertex]
void main() {
    vec3 at = worldCorner();
    placeAt(at + normalize(at - eye.xyz) * 0.003);
}

[fragment]
void main() { result = vec4(0); }

[pass]
blend over
depth write
faces front

[vertex]
// Light is soft and forms are small, so it is worked out at the corners: what a picture colours, and what lies over it.
out vec3 body;
out vec3 gleam;
void main() {
    vec3 at = worldCorner();
    placeAt(at);
    // Half solid corners shine by themselves.
    float shine = clamp(2 - 2 * tint.a, 0, 1);
    vec3 base = tint.rgb * (1 / tint.a) * _BaseColor.rgb;
#ifndef _GLOWS
    base *= _MainColor.rgb * 2;
#endif
    vec3 front = normalize(worldNormal);
    float towards = dot(front, -lightWay.xyz) * 0.5 + 0.5;
    vec3 light = mix(vec3(0.36, 0.4, 0.58), lightColor.rgb, smoothstep(0.15, 0.95, towards));
    float away = 1 - max(0, dot(front, normalize(eye.xyz - at)));
    float edge = away * away * away;
    body = base * mix(light, vec3(1.1), shine) * (1 - _HitValue);
    gleam = edge * (0.12 + _RimIntensity) * lightColor.rgb + vec3(_RimLight * edge);
#ifdef _GLOWS
    gleam += _MainColor.rgb * (0.07 + 0.5 * sqrt(edge));
#endif
    gleam = mix(gleam, vec3(1), _HitValue);
#if !defined(_PICTURE) && !defined(PICTURE_ARRAY)
    body += gleam;
#endif
}

[fragment]
in vec3 body;
in vec3 gleam;
#ifdef _BURNS
float chance(vec3 at) { return fract(sin(dot(at, vec3(12.99, 78.23, 37.72))) * 43758.5); }

// Soft spots between 0 and 1, all over the body.
float spots(vec3 at) {
    vec3 cell = floor(at), inside = smoothstep(0, 1, at - cell);
    vec4 low = vec4(chance(cell), chance(cell + vec3(1, 0, 0)), chance(cell + vec3(0, 1, 0)), chance(cell + vec3(1, 1, 0)));
    vec4 high = vec4(chance(cell + vec3(0, 0, 1)), chance(cell + vec3(1, 0, 1)), chance(cell + vec3(0, 1, 1)), chance(cell + vec3(1)));
    vec4 both = mix(low, high, inside.z);
    vec2 sides = mix(both.xz, both.yw, inside.x);
    return mix(sides.x, sides.y, inside.y);
}
#endif

void main() {
    vec3 color = body;
#if defined(_PICTURE) || defined(PICTURE_ARRAY)
    color = color * picture().rgb + gleam;
#endif
    result = multiplied(vec4(color, _AlphaScale * _Color.a));
#ifdef _BURNS
    float rest = 0.8 * spots(worldPoint * 6) + 0.2 * spots(worldPoint * 17) - mix(0, 0.95, _BurnAmount);
    if (rest < 0) discard;
    float glow = _BurnAmount > 0 ? 1 - smoothstep(0, 0.14, rest) : 0;
    result.rgb = mix(result.rgb, vec3(1.2, 0.55 + 0.6 * glow * glow, 0.25) * result.a, glow);
#endif
}
