// A panorama around the scene, turned about the upright axis by _Ratation degrees.
queue 1000
texture _Tex grey
float _Ratation 0

[pass]
blend none
depth none

[vertex]
out vec3 way;
void main() {
    placeAt(vec3(0));
    vec4 far = inverse(toPicture) * vec4(uv0.xy * 2 - 1, 1, 1);
    way = far.xyz / far.w - eye.xyz;
}

[fragment]
in vec3 way;
void main() {
    vec3 to = normalize(way);
    float around = atan(to.x, to.z) / 6.2831853 + 0.5 + _Ratation / 360;
    result = textureLod(_Tex, vec2(around, asin(to.y) / 3.1415927 + 0.5), 0);
}
