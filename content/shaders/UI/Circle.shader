// Cuts the largest ellipse out of a sprite. The second coordinates tell the sprite's place in its texture: the middle,
// half the width, and the width in heights.
queue 3000
texture _MainTex white

[pass]
depth none

[fragment]
void main() {
    vec2 halfSize = vec2(uv1.z, uv1.z / uv1.w);
    float distance = length((uv0.xy - uv1.xy) / halfSize);
    float share = clamp((1 - distance) / fwidth(distance), 0, 1);
    result = greyed(picture() * tint) * share;
}
