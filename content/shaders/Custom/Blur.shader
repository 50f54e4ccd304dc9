// Three steps: a smaller copy, then a blur across and a blur down, both as wide as _DownSampleValue.
queue 3000
texture _MainTex white
float _DownSampleValue 1

[pass]
blend none
depth none

[fragment]
void main() {
    vec2 away = _DownSampleValue / vec2(textureSize(_MainTex, 0));
    result = 0.25 * (picture(uv0.xy + away) + picture(uv0.xy - away) + picture(uv0.xy + vec2(away.x, -away.y)) + picture(uv0.xy + vec2(-away.x, away.y)));
}

[pass]
blend none
depth none

[fragment]
void main() {
    vec2 away = vec2(_DownSampleValue / textureSize(_MainTex, 0).x, 0);
    result = 0.4026 * picture() + 0.2442 * (picture(uv0.xy + away) + picture(uv0.xy - away))
        + 0.0545 * (picture(uv0.xy + 2 * away) + picture(uv0.xy - 2 * away));
}

[pass]
blend none
depth none

[fragment]
void main() {
    vec2 away = vec2(0, _DownSampleValue / textureSize(_MainTex, 0).y);
    result = 0.4026 * picture() + 0.2442 * (picture(uv0.xy + away) + picture(uv0.xy - away))
        + 0.0545 * (picture(uv0.xy + 2 * away) + picture(uv0.xy - 2 * away));
}
