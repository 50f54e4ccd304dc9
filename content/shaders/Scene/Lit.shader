// Scenery: soft light from the key light and the sky, a lightmap where there is one, fog.
queue 2000
texture _MainTex white
texture _Lightmap white
color _Color 1 1 1 1
color _EmissionColor 0 0 0 1
float _LightmapShare 0

[pass]
blend none
depth write
faces front

[fragment]
void main() {
    vec4 color = picture() * tint * multiplied(_Color);
    float towards = dot(normalize(worldNormal), -lightWay.xyz) * 0.5 + 0.5;
    vec3 light = mix(mix(vec3(0.35), vec3(1), towards * towards) * lightColor.rgb, texture(_Lightmap, uv0.zw).rgb, _LightmapShare);
    result = fogged(vec4(color.rgb * light + _EmissionColor.rgb, 1));
}
