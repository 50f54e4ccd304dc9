// See-through bodies: first only their distance, so that nothing shows of their inside, then their surface.
queue 3000
texture _MainTex white
color _MainColor 1 1 1 0.5

[pass]
blend over
depth write

[vertex]
void main() {
    vec3 at = worldCorner();
    placeAt(at + normalize(at - eye.xyz) * 0.003);
}

[fragment]
void main() { result = vec4(0); }

[pass]
blend over
depth test
faces front

[fragment]
void main() { result = vec4(picture().rgb * tint.rgb / tint.a, 1) * multiplied(_MainColor); }
