// Three steps: a smaller copy, then a blur across and a blur down, both as wide as _DownSampleValue.
queue 3000
texture _MainTex white
float _DownSampleValue 1

[pass]
blend none
depth none

[fragment]
void main() { result = picture(); }

[pass]
blend none
depth none

[vertex]
// Each side is read between its two pixels, where one look gives both in the right shares.
out vec4 sides;
void main() {
    placeAt(worldCorner());
    vec2 away = vec2(1.1825 * _DownSampleValue / textureSize(_MainTex, 0).x, 0);
    sides = vec4(pictureAt + away, pictureAt - away);
}

[fragment]
in vec4 sides;
void main() { result = 0.4026 * picture() + 0.2987 * (texture(_MainTex, sides.xy) + texture(_MainTex, sides.zw)); }

[pass]
blend none
depth none

[vertex]
out vec4 sides;
void main() {
    placeAt(worldCorner());
    vec2 away = vec2(0, 1.1825 * _DownSampleValue / textureSize(_MainTex, 0).y);
    sides = vec4(pictureAt + away, pictureAt - away);
}

[fragment]
in vec4 sides;
void main() { result = 0.4026 * picture() + 0.2987 * (texture(_MainTex, sides.xy) + texture(_MainTex, sides.zw)); }
