// The four corners of the whole picture, without any vertex data.
void placeAt(vec3 world) {
    vec2 at = vec2((gl_VertexID + 1) >> 1 & 1, gl_VertexID >> 1);
    worldPoint = vec3(at, 0);
    worldNormal = vec3(0, 0, -1);
    uv0 = vec4(at, at);
    pictureAt = at * _MainTexPlace.xy + _MainTexPlace.zw;
    uv1 = uv2 = vec4(0);
    tint = vec4(1);
    grey = layer = 0;
    area = vec4(0, 0, 1, 1);
    gl_Position = vec4(at * 2 - 1, 0, 1);
}

vec3 worldCorner() { return vec3(0); }
