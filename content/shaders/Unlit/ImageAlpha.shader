// Fades the four edges. Each half of the picture counts from 0 to 1: the left and the lower edge end at their values, the
// right and the upper one begin there. _AlphaArea is the part of the texture that is shown: its corner and its size.
queue 3000
texture _MainTex white
color _Color 1 1 1 1
vector _AlphaArea 0 0 1 1
float _AlphaLX 0
float _AlphaRX 1
float _AlphaTY 1
float _AlphaBY 0
float _AlphaPower 1

[pass]
depth none

[fragment]
float fade(float fromEdge, float width) { return width > 0 ? clamp(fromEdge * 2 / width, 0, 1) : 1; }

void main() {
    vec2 at = (uv0.xy - _AlphaArea.xy) / _AlphaArea.zw;
    float share = fade(at.x, _AlphaLX) * fade(1 - at.x, 1 - _AlphaRX) * fade(1 - at.y, 1 - _AlphaTY) * fade(at.y, _AlphaBY);
    result = greyed(picture() * tint * multiplied(_Color)) * pow(max(share, 1e-5), _AlphaPower);
}
