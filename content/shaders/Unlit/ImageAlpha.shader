// Fades the four edges: each value is twice the share of the picture that its edge takes.
queue 3000
texture _MainTex white
color _Color 1 1 1 1
float _AlphaLX 0
float _AlphaRX 0
float _AlphaTY 0
float _AlphaBY 0
float _AlphaPower 1

[pass]
depth none

[fragment]
float fade(float fromEdge, float width) { return width > 0 ? clamp(fromEdge * 2 / width, 0, 1) : 1; }

void main() {
    vec2 at = uv0.xy;
    float share = fade(at.x, _AlphaLX) * fade(1 - at.x, _AlphaRX) * fade(1 - at.y, _AlphaTY) * fade(at.y, _AlphaBY);
    result = greyed(picture(at) * tint * multiplied(_Color)) * pow(share, _AlphaPower);
}
