queue 3000
color _Color 1 1 1 1

[pass]
depth test

[fragment]
void main() { result = multiplied(_Color); }
