// Figures: their shadow, laid flat on the ground, then the body in soft light with a rim where it turns away.
queue 2450
texture _MainTex white
color _BaseColor 1 1 1 1
float _AlphaScale 1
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
blend over
depth write
faces front

[vertex]
void main() {
    vec3 at = worldCorner();
    vec3 way = dot(_ProjVec.xyz, _ProjVec.xyz) > 0 ? _ProjVec.xyz : _ShadowDir.xyz;
    at -= way * (at.y - _ProjOffset - _H - 0.02) / way.y;
    // Each form lies a little farther from the eye than the one before, so that no point is darkened twice.
    placeAt(at + normalize(at - eye.xyz) * gl_VertexID * 8e-6);
}

[fragment]
void main() { result = multiplied(vec4(_ShadowColor.rgb, _ProjVec.w * _ProjColorAlpha * _AlphaScale)); }

[pass]
blend over
depth write
faces front

[fragment]
void main() {
    // Half solid corners shine by themselves.
    float shine = clamp(2 - 2 * tint.a, 0, 1);
    vec3 base = picture(uv0.xy).rgb * tint.rgb / tint.a * _BaseColor.rgb;
    vec3 front = normalize(worldNormal);
    float towards = dot(front, -lightWay.xyz) * 0.5 + 0.5;
    vec3 light = mix(vec3(0.36, 0.4, 0.58), lightColor.rgb, smoothstep(0.15, 0.95, towards));
    float edge = pow(1 - max(0, dot(front, normalize(eye.xyz - worldPoint))), 3);
    vec3 color = base * mix(light, vec3(1.1), shine) + edge * (0.12 + _RimIntensity) * lightColor.rgb + vec3(_RimLight * edge);
    result = multiplied(vec4(mix(color, vec3(1), _HitValue), _AlphaScale));
}
