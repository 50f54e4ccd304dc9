// Scenery whose light never changes: the colours of its corners are final.
queue 2000

[pass]
blend none
depth write
faces front

[fragment]
void main() { result = vec4(tint.rgb, 1); }
