queue 3000
texture _MainTex white
color _Color 1 1 1 1

[pass]
depth test

[vertex]
void main() {
    placeAt(worldCorner());
    tint *= multiplied(_Color);
}

[fragment]
void main() { result = greyed(picture() * tint); }
